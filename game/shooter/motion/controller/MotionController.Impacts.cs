namespace Vantrel.Shooter;

// Turning the contacts of a move into impacts: vectors along the surface's normal, as long as the speed into it.
public sealed partial class MotionController
{
    internal WiredEvent<Vector3> m_OnGroundImpact = new();
    internal WiredEvent<Vector3> m_OnHeadImpact = new();
    internal WiredEvent<Vector3> m_OnBodyImpact = new();

    private Vector3 m_PreviousVelocity;
    private TolvCharacterCollisionFlags m_PreviousCollisionFlags;
    private Vector3 m_HeadHitNormal; // sums over this move's contacts
    private Vector3 m_BodyHitNormal;

    public event Action<Vector3> onGroundImpact
    {
        add => m_OnGroundImpact.Add(value);
        remove => m_OnGroundImpact.Remove(value);
    }

    public event Action<Vector3> onHeadImpact
    {
        add => m_OnHeadImpact.Add(value);
        remove => m_OnHeadImpact.Remove(value);
    }

    public event Action<Vector3> onBodyImpact
    {
        add => m_OnBodyImpact.Add(value);
        remove => m_OnBodyImpact.Remove(value);
    }

    private void NoteContact(TolvCharacterControllerHit hit)
    {
        if (hit.collisionFlags == TolvCharacterCollisionFlags.Above)
            m_HeadHitNormal += hit.normal * -Vector3.Dot(hit.normal, characterController.up); // the flatter, the more it counts
        else if ((hit.collisionFlags & TolvCharacterCollisionFlags.Sides) != 0)
            m_BodyHitNormal += hit.normal;
    }

    /// <summary>A side that was already touching in the move before has no impact.</summary>
    private void ReportImpacts()
    {
        var begun = characterController.collisionFlags & ~m_PreviousCollisionFlags;
        if ((begun & TolvCharacterCollisionFlags.Below) != 0)
            m_OnGroundImpact.Raise(ImpactAlong(characterController.groundNormal));
        if ((begun & TolvCharacterCollisionFlags.Above) != 0)
            m_OnHeadImpact.Raise(ImpactAlong(m_HeadHitNormal.Normalized));
        if ((begun & TolvCharacterCollisionFlags.Sides) != 0)
            m_OnBodyImpact.Raise(ImpactAlong(m_BodyHitNormal.Normalized));

        m_HeadHitNormal = m_BodyHitNormal = Vector3.Zero;
        m_PreviousVelocity = characterController.velocity;
        m_PreviousCollisionFlags = characterController.collisionFlags;
    }

    private Vector3 ImpactAlong(Vector3 normal) => normal * -Vector3.Dot(m_PreviousVelocity, normal);
}
