namespace Vantrel.Engine;

/// <summary>
/// Bakes the ground that agents walk on from the scene's static colliders while the scene loads. One to a scene.
/// </summary>
[RunOrder(-1000)]
public sealed class WalkableArea : Component
{
    [Transient]
    private NavigationMesh? m_Mesh;

    /// <summary>The mask of the layers whose colliders are ground and obstacles. Triggers and bodies never are.</summary>
    public int Layers { get; init; } = Physics.AllLayers;

    /// <summary>
    /// For scenery that has come or gone; agents step out of it and find their ways anew. It takes as long as the first time,
    /// so it is for rare changes to a small scene.
    /// </summary>
    public void Rebake()
    {
        Navigation.Mesh = m_Mesh = Bake();
        Navigation.Agents.ForEach(agent => agent.Snap(aside: WalkerSize.Height));
    }

    protected override void OnEnabled() => Navigation.Mesh = m_Mesh ??= Bake();

    protected override void OnDisabled()
    {
        if (Navigation.Mesh == m_Mesh)
            Navigation.Mesh = null;
    }

    private NavigationMesh Bake() => NavigationMesh.Bake(Scenes.FindAll<Collider>([]).FindAll(IsScenery));

    private bool IsScenery(Collider collider) =>
        collider is { Enabled: true, IsTrigger: false } && (Layers >> collider.Object.Layer & 1) != 0
            && collider.GetInParents<Body>() is null;
}
