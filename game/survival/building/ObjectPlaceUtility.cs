namespace Vantrel.Survival;

/// <summary>Tells whether a building stands just above ground that may be built on.</summary>
public sealed class ObjectPlaceUtility : Component
{
    private const float k_Reach = 0.2f;

    public string tagForObjectPlace = "Terrain";
    public bool canPlaceObject;

    protected override void OnFrame(float dt) =>
        canPlaceObject = Physics.CastRay(Transform.Position, -Transform.Up, out var hit, k_Reach, triggers: TriggerMode.Never)
            && hit.Collider.Object.Tag == tagForObjectPlace;
}
