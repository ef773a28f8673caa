/*
 * Builds one target velocity from the move input and the two hold switches, and eases the whole
 * measured velocity towards it, vertical part included. The pitch mode decides which of the two
 * directions the view tilts before they are added.
 */
namespace Vantrel.Shooter;

/// <summary>Free flight without gravity: the move input steers, jump and crouch rise and sink.</summary>
public sealed class FlyState : SteeredState
{
    internal SwitchParameter? m_CrouchHold;
    internal SwitchParameter? m_JumpHold;
    internal FloatDataReference m_UpDownMultiplier = 0.25f;
    internal FloatDataReference m_Acceleration = 50f;
    internal PitchMode m_PitchMode;

    /// <summary>What looking up or down tilts: the forward direction only, rising and sinking too, or nothing.</summary>
    public enum PitchMode { UpDownIgnores, AffectsAllAxes, Ignore }

    public override bool applyGravity => false;
    public override bool applyGroundingForce => false;

    public override void Validate()
    {
        base.Validate();
        m_UpDownMultiplier.ClampValue(0f, 2f);
        m_Acceleration.ClampValue(0f, 1000f);
    }

    public override void Update()
    {
        base.Update();
        var pitch = m_PitchMode == PitchMode.Ignore ? 0f : controller.aimController?.pitch ?? 0f;
        var tilt = Quaternion.AroundAxis(characterController.right, -pitch);
        var up = m_PitchMode == PitchMode.AffectsAllAxes ? tilt * characterController.up : characterController.up;
        // Both switches together cancel out, and a missing one counts as not held.
        var rise = (m_JumpHold is { on: true } ? 1f : 0f) - (m_CrouchHold is { on: true } ? 1f : 0f);

        var factor = AirDirectionFactor;
        var ahead = tilt * characterController.ToWorld(controller.inputMoveDirection);
        // The direction factor slows only the input's share: at a top speed of 5 and a multiplier
        // of 0.25, rising adds 1.25 whatever the factor.
        var target = (ahead * factor + up * (rise * m_UpDownMultiplier.value)) * m_TopSpeed.value;
        m_OutVelocity = EaseOrCoast(characterController.velocity, target, m_OutVelocity, m_Acceleration.value, factor);
    }
}
