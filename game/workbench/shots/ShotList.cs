namespace Vantrel.Workbench;

/// <summary>All pictures that <c>--shots</c> draws. Whoever changes a screen adds its shot, and looks at it.</summary>
internal static class ShotList
{
    public static readonly Shot[] All =
    [
    ];
}
