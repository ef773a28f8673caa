namespace Vantrel.Levels;

/// <summary>Lets only the camera's storey cast shadows: floors cast none, so those from above would fall through.</summary>
internal sealed class StoreyShadows : Component
{
    private MeshView[] m_Casters = [];
    private int m_Storey = -1;

    protected override void OnFirstFrame() =>
        m_Casters = [.. Scenes.FindAll<MeshView>([], includeInactive: true)
            .Where(view => view.CastsShadow && view.GetInParents<InHand>() == null)];

    protected override void OnLate(float dt)
    {
        var storey = Storey.At(Camera.Main?.Transform.Position.Y ?? 0f);
        if (storey == m_Storey)
            return;
        m_Storey = storey;
        foreach (var view in m_Casters)
            view.CastsShadow = view.Exists() && Storey.At(view.Bounds.Max.Y) == storey;
    }
}
