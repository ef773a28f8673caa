/*
 * Fires a position kick and a rotation kick of equal duration at the head's AdditiveKicker, from
 * Apply or a direct call to Kick.
 */
namespace Vantrel.Shooter;

/// <summary>Knocks the view aside, from where it springs back.</summary>
public sealed class CameraKickSpringBehaviour : HeadSpringBehaviour<AdditiveKicker>
{
    internal Vector3 m_PositionKick;
    internal Vector3 m_RotationKick; // degrees
    internal float m_KickDuration = 0.5f;

    public override void Validate() => m_KickDuration = Math.Clamp(m_KickDuration, 0.1f, 10f);

    public void Kick()
    {
        // Asked once for both kicks, because asking uses up the trigger.
        var kicker = EffectToFire();
        kicker?.KickPosition(m_PositionKick, m_KickDuration);
        kicker?.KickRotation(Quaternion.FromAngles(m_RotationKick), m_KickDuration);
    }

    protected override void Apply() => Kick();
}
