using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A trigger inside which characters fall another way.</summary>
internal sealed class GravityZone : Component
{
    internal Vector3 m_Gravity; // in the zone's own axes

    private readonly Dictionary<ITolvCharacterVariableGravity, Vector3> m_GravityOutside = [];

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Get<ITolvCharacterVariableGravity>() is { } character && m_GravityOutside.TryAdd(character, character.gravity))
            character.gravity = Transform.DirectionToWorld(m_Gravity);
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other.Get<ITolvCharacterVariableGravity>() is { } character && m_GravityOutside.Remove(character, out var outside))
            character.gravity = outside;
    }
}
