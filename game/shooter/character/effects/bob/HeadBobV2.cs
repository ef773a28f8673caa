/*
 * Derives a head offset and roll from the controller's step counter, scaled by a weight that
 * follows walking speed and by the player's head bob setting. Advance picks the target weight and
 * OnStep eases the real weight towards it, so the bob swells and fades instead of jumping. With
 * aim compensation on, a ray finds how far away the aimed point is, and the head turns against its
 * own offset by the matching angle.
 */
namespace Vantrel.Shooter;

/// <summary>Bobs the head with each step, and turns it back so that the point under the crosshair stays there.</summary>
public class HeadBobV2() : StepBob(maxLerpSpeed: 4f)
{
    private const float k_WeakestSetting = 0.01f;

    internal float m_HorizontalDistance = 0.075f;
    internal float m_VerticalDistance = 0.1f;
    internal float m_RollAngle = 0.25f;
    internal Curve m_HorizontalCurve = BobCurves.HeadSideways;
    internal Curve m_VerticalCurve = BobCurves.HeadDip;
    internal Curve m_RollCurve = BobCurves.HeadRoll;
    internal bool m_UseAimCompensation = true;
    internal Transform? m_AimTransform; // none: its own
    internal PhysicsFilter m_AimLayers = PhysicsFilter.Masks.BulletBlockers;
    internal float m_MinDistance = 2.5f;
    internal float m_MaxDistance = 200f;
    internal float m_Damping = 0.25f; // 0 to 1, of the distance to that point

    private float m_SettingsStrength = 1f;
    private float m_Weight = 1f;
    private float m_TargetWeight;
    private float m_CompensationDistance;
    private float m_CompenstationSpeed;

    protected override void OnCreated()
    {
        base.OnCreated();
        FpsSettings.gameplay.onHeadBobChanged += ApplySetting;
        ApplySetting(FpsSettings.gameplay.headBob);
    }

    protected override void OnDestroyed() => FpsSettings.gameplay.onHeadBobChanged -= ApplySetting;

    protected override bool Connect()
    {
        (m_CompensationDistance, m_CompenstationSpeed) = (m_MaxDistance, 0f);
        return base.Connect();
    }

    /// <summary>
    /// Moves by the same share at each call and does not use dt, so the pace of the fade depends on
    /// how often this runs.
    /// </summary>
    protected override void OnStep(float dt) => m_Weight = float.Lerp(m_Weight, m_TargetWeight, k_FadeLerp);

    protected override void Advance(float dt)
    {
        m_TargetWeight = IsStepping ? Between(Controller.characterController.velocity.Length()) : 0f;
        // The target has to be set before this return, or a weight that had faded out could never
        // rise again.
        if (m_Weight <= k_NoWeight)
        {
            Rest();
            return;
        }

        var (steps, weight) = (Controller.stepCounter, Maths.Clamp01(m_Weight));
        var bob = weight * new Vector3(
            m_HorizontalCurve.Evaluate(steps) * m_HorizontalDistance, m_VerticalCurve.Evaluate(steps) * m_VerticalDistance, 0f);
        var turn = Roll(m_RollCurve.Evaluate(steps) * m_RollAngle * weight);
        // A nearer point needs a larger turn: an offset of 0.075 takes about 1.7 degrees at 2.5 m,
        // but 0.02 at 200 m.
        if (m_UseAimCompensation)
            turn *= Quaternion.Looking(new(-bob.X, -bob.Y, FollowAimDistance(dt)));

        position = bob * m_SettingsStrength;
        rotation = Quaternion.SlerpClamped(Quaternion.Identity, turn, m_SettingsStrength);
    }

    private void ApplySetting(float headBob)
    {
        m_SettingsStrength = headBob;
        // The subscription lasts until destruction, so a later change of the setting can enable
        // the component again.
        Enabled = headBob >= k_WeakestSetting;
    }

    private float FollowAimDistance(float dt)
    {
        var aim = m_AimTransform ?? Transform;
        var hits = Physics.CastRay(
            aim.Position, aim.Forward, out var hit, m_MaxDistance, m_AimLayers, TriggerMode.Never, aim.Root);
        var distance = hits ? Maths.Clamp(hit.Distance, m_MinDistance, m_MaxDistance) : m_MaxDistance;
        // The default damping of 0.25 gives 0.05 + 0.25 * 0.95, about 0.29 s.
        var smoothTime = Maths.LerpClamped(0.05f, 1f, m_Damping);
        return m_CompensationDistance =
            Maths.SmoothDamp(m_CompensationDistance, distance, ref m_CompenstationSpeed, smoothTime, float.PositiveInfinity, dt);
    }
}
