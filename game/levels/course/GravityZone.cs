using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A trigger inside which characters fall another way.</summary>
internal sealed class GravityZone : Component
{
    internal Vector3 m_Gravity; // in the zone's own axes

    // Not what the character came in with: one that is loaded inside has the zone's already.
    internal Vector3 m_GravityOutside = Vector3.Down * 9.8f;

    protected override void OnTriggerEntered(Collider other) =>
        other.Get<ITolvCharacterVariableGravity>()?.gravity = Transform.DirectionToWorld(m_Gravity);

    protected override void OnTriggerLeft(Collider other) =>
        other.Get<ITolvCharacterVariableGravity>()?.gravity = m_GravityOutside;
}
