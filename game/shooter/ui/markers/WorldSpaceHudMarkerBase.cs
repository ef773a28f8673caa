namespace Vantrel.Shooter;

/// <summary>
/// A widget as large as the view that keeps markers over their points of the world. They are copies of the one below it.
/// </summary>
[RunOrder(2000)] // after the camera and the marked things have taken their last poses
public abstract class WorldSpaceHudMarkerBase : SelectionHudBase
{
    internal int m_MaxMarkers = 8; // to begin with
    internal int m_ExpandAmount = 8; // more whenever all are in use

    private readonly List<WorldSpaceHudMarkerItemBase> m_InactiveMarkers = [];
    private readonly List<WorldSpaceHudMarkerItemBase> m_ActiveMarkers = [];
    private Camera? m_Camera;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_Camera = (character?.fpCamera as FirstPersonCamera)?.camera;
        base.OnPlayerCharacterChanged(character);
    }

    /// <summary>None when all are in use and there may be no more.</summary>
    protected WorldSpaceHudMarkerItemBase? GetMarker()
    {
        if (m_InactiveMarkers.Count == 0 && m_ActiveMarkers.Count > 0)
            AddCopies(m_ActiveMarkers[0], m_ExpandAmount);
        if (m_InactiveMarkers is not [.., var marker])
            return null;

        m_InactiveMarkers.RemoveAt(m_InactiveMarkers.Count - 1);
        m_ActiveMarkers.Add(marker);
        marker.Object.Active = true;
        return marker;
    }

    protected void ReleaseMarker(WorldSpaceHudMarkerItemBase marker)
    {
        if (m_ActiveMarkers.Remove(marker))
            Store(marker);
    }

    protected void ClearMarkers()
    {
        m_ActiveMarkers.ForEach(Store);
        m_ActiveMarkers.Clear();
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        if (GetInChildren<WorldSpaceHudMarkerItemBase>(includeInactive: true) is not { } prototype)
        {
            Log.Error($"No marker item found in world space HUD markers setup: {Object.Name}");
            Object.Active = false;
            return;
        }

        var rect = prototype.localTransform;
        rect.Place = rect.Place with { AnchorMin = Anchor.BottomLeft, AnchorMax = Anchor.BottomLeft };
        Store(prototype);
        AddCopies(prototype, m_MaxMarkers - 1);
    }

    protected override void OnLate(float dt)
    {
        if (!m_Camera.Exists())
            return;

        foreach (var marker in m_ActiveMarkers)
        {
            var seen = m_Camera.WorldToViewport(marker.GetWorldPosition());
            marker.Object.Active = seen is { X: >= 0f and <= 1f, Y: >= 0f and <= 1f, Z: >= 0f };
            marker.localTransform.AnchoredPosition = seen.XY * UiRect.Size;
        }
    }

    private void AddCopies(WorldSpaceHudMarkerItemBase of, int count)
    {
        for (var i = 0; i < count; i++)
            Store(of.Object.Spawn(of.Transform.Parent).Require<WorldSpaceHudMarkerItemBase>());
    }

    private void Store(WorldSpaceHudMarkerItemBase marker)
    {
        marker.Object.Active = false;
        m_InactiveMarkers.Add(marker);
    }
}
