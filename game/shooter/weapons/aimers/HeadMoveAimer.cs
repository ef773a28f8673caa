/*
 * Moves the camera, not the weapon, to a pose worked out once at creation. The inherited
 * transition calls OnRaising or OnLowering, which start the camera's own timed move, and counts
 * m_Lerp alongside it to know when the aim arrives. Loading and disabling bypass that transition,
 * so both put the eyes right themselves.
 */
namespace Vantrel.Shooter;

/// <summary>Brings the eyes to the sights; the weapon stays where it is. Each way takes the whole aim time.</summary>
public class HeadMoveAimer() : ZoomingAimer(zoom: 0.75f)
{
    internal Transform? m_AimOffset; // where the eye belongs; without it the next two count
    internal Vector3 m_AimPositionOffset;
    internal Vector3 m_AimRotationOffset;
    internal float m_InputMultiplier;

    private Vector3 m_PosePosition;
    private Quaternion m_PoseRotation = Quaternion.Identity;

    protected override float InputMultiplier => m_InputMultiplier;

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        if (isAiming)
        {
            MoveEyes(0f);
            return;
        }

        // The inherited loading sets the view only for an aimed weapon, so the hip case has to
        // undo it here.
        Eyes?.ResetOffset(0f);
        Eyes?.ResetFov(0f);
    }

    protected override void OnRaising()
    {
        base.OnRaising();
        // The transition counts on from m_Lerp after this call. Starting at 0 makes it last all of
        // m_AimTime, as long as the camera's move, even when a lowering was cut off.
        m_Lerp = 0f;
        MoveEyes(m_AimTime);
    }

    protected override void OnLowering(bool instant)
    {
        m_Lerp = 1f;
        Eyes?.ResetOffset(m_AimTime);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        (m_PosePosition, m_PoseRotation) = m_AimOffset != null && firearm?.Transform is { } root
            ? (root.PointToLocal(m_AimOffset.Position), root.Rotation.Inverted * m_AimOffset.Rotation)
            : (m_AimPositionOffset, Quaternion.FromAngles(m_AimRotationOffset));
    }

    protected override void OnDisabled()
    {
        // Otherwise the eyes would stay at the sights of a weapon that is no longer aimed.
        StopAimInstant();
        base.OnDisabled();
    }

    private void MoveEyes(float seconds) =>
        Eyes?.SetOffset(m_PosePosition * (firearm?.Transform ?? Transform).Scale, m_PoseRotation, seconds);
}
