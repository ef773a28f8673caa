/*
 * Counts the colliders in the volume, opens the door when the first comes in and closes it when
 * the last has gone.
 */
namespace Vantrel.Shooter;

/// <summary>Holds a door open while somebody is in its trigger volume.</summary>
public sealed class DoorTrigger : Component
{
    internal DoorBase? m_Door;
    internal bool m_CharactersOnly = true;

    private int m_Count;

    protected override void OnTriggerEntered(Collider other)
    {
        if (Counts(other) && ++m_Count == 1)
            m_Door.OrNone()?.Open();
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (Counts(other) && --m_Count == 0)
            m_Door.OrNone()?.Close();
    }

    /// <summary>
    /// Must answer alike when a collider enters and when it leaves, or the count drifts.
    /// </summary>
    private bool Counts(Collider other) => !m_CharactersOnly || other.Object.Tag == PlayerColliders.Tag;
}
