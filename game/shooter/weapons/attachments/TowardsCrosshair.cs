namespace Vantrel.Shooter;

/// <summary>
/// Turns a lamp or a laser on something that is held, so that its beam meets the wielder's line of sight. It turns only so far
/// from its rest: when the thing is swung aside, the beam goes with it.
/// </summary>
[RunOrder(900)] // after the frame's last pose
public sealed class TowardsCrosshair : Component
{
    internal float m_Distance = 15f; // at which they meet
    internal float m_MostDegrees = 15f;

    private Quaternion m_Rest;
    private IWieldable? m_Held;

    protected override void OnCreated() => m_Rest = Transform.LocalRotation;

    protected override void OnEnabled() => m_Held = GetInParents<IWieldable>();

    protected override void OnLate(float dt)
    {
        if (m_Held?.wielder?.fpCamera is not { } eyes)
            return;

        Transform.LocalRotation = m_Rest;
        var way = eyes.GetAimRay().At(m_Distance) - m_Held.AsSeen(Transform.Position);
        Transform.Rotation = Quaternion.Looking(Vector3.RotateTowards(Transform.Forward, way, m_MostDegrees), Transform.Up);
    }
}
