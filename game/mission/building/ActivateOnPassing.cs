using Vantrel.Player;

namespace Vantrel.Mission;

/// <summary>A volume that switches objects on when the player passes through it.</summary>
public sealed class ActivateOnPassing : Component
{
    internal SceneObject[] m_Objects = [];

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Tag == PlayerTemplate.Tag)
            Array.ForEach(m_Objects, thing => thing.Active = true);
    }
}
