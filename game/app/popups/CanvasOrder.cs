namespace Vantrel.App;

/// <summary>The drawing order of what lies above a scene's own canvas.</summary>
public static class CanvasOrder
{
    public const int k_Dialog = 500;
    public const int k_Balance = 600; // it stays lit while a panel or dialog dims the rest
    public const int k_Toast = 700;
    public const int k_FullScreen = 2000; // loading screen and ads
}
