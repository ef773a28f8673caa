namespace Vantrel.App;

/// <summary>
/// Gives a screen of widgets a black ground. There is no scaling to choose: every canvas fits by <see cref="Ui.Scale"/>.
/// </summary>
public sealed class CanvasScaleMode : Component
{
    protected override void OnCreated() => BlackenGround();

    protected override void OnFirstFrame() => BlackenGround(); // the camera may have been created later

    private static void BlackenGround() => Camera.Main?.Background = Color.Black;
}
