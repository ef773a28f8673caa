namespace Vantrel.Mission;

/// <summary>A place beside something that a soldier can hide behind.</summary>
public sealed class Cover : Component
{
    public bool occupied;

    public Collider m_collider = null!;

    /// <summary>The name must be unique: it is how a ray that has reached this cover is told from one that was stopped.</summary>
    public static SceneObject Create(string name, Vector3 position) =>
        new(name, position, components: [new SphereCollider { Radius = 0.1f, IsTrigger = true }, new Cover()])
        {
            Layer = Shooter.PhysicsFilter.LayerIndex.Cover,
        };

    /// <summary>Whether something stands between a point and this cover. He who seeks it is no screen for himself.</summary>
    public bool IsScreenedFrom(Vector3 point, Transform? seeker) =>
        Physics.CastRay(point, Transform.Position - point, out var hit, triggers: TriggerMode.Always, ignore: seeker)
        && hit.Collider.Object.Name != m_collider.Object.Name;

    protected override void OnCreated() => m_collider = Require<Collider>();
}
