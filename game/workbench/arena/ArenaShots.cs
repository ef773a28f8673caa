namespace Vantrel.Workbench;

/// <summary>The gravity loop.</summary>
internal static class ArenaShots
{
    public static readonly Shot[] All =
    [
        new("minimal-start", MinimalScene.Name, d => d.Run(0.5f)),
    ];
}
