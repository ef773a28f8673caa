namespace Vantrel.Shooter;

/// <summary>A box of water with a level surface. It puts itself into the motion graph of each character inside it.</summary>
public sealed class BasicWaterZone : Component, IWaterZone
{
    internal string m_ParameterKey = "waterZone";
    internal Vector3 m_Flow; // metres a second along the zone's own axes

    private BoxCollider m_Collider = null!;

    public Vector3 FlowAtPosition(Vector3 position) => Transform.DirectionToWorld(m_Flow);

    /// <summary>Neither the zone's rotation nor its scale moves the surface.</summary>
    public WaterSurfaceInfo SurfaceInfoAtPosition(Vector3 position) =>
        new(Vector3.Up, Transform.Position.Y + m_Collider.Center.Y + m_Collider.Size.Y / 2f);

    protected override void OnCreated()
    {
        m_Collider = Require<BoxCollider>();
        m_Collider.IsTrigger = true;
    }

    protected override void OnTriggerEntered(Collider other) => ParameterOf(other)?.value = Transform;

    // A character that has meanwhile entered other water stays in that.
    protected override void OnTriggerLeft(Collider other)
    {
        if (ParameterOf(other) is { } parameter && parameter.value == Transform)
            parameter.value = null;
    }

    private TransformParameter? ParameterOf(Collider other) => other.Object.Layer == PhysicsFilter.LayerIndex.CharacterControllers
        ? other.Get<IMotionController>()?.motionGraph.GetTransformProperty(m_ParameterKey)
        : null;
}
