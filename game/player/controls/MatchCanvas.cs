namespace Vantrel.Player;

/// <summary>Makes a rectangle as large as its canvas, or a share of that, at the start.</summary>
public sealed class MatchCanvas : Component
{
    internal UiRect canvasT = null!;
    internal bool useMultiplier;
    internal float _widthMultiplier = 1f;
    internal float _heightMultiplier = 1f;

    protected override void OnFirstFrame()
    {
        var self = Object.UiRect;
        Log.Info($"Width and Height : {self.Size}");
        self.Size = useMultiplier ? canvasT.Size * new Vector2(_widthMultiplier, _heightMultiplier) : canvasT.Size;
        Log.Info($"Width and Height 2 : {self.Size}");
    }
}
