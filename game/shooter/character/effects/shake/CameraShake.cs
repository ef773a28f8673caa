/*
 * Adds up two strengths, a blast that rises and dies away and a tremor that follows its target,
 * and turns the sum into noisy offsets for the handler's stack. ShakeHandler delivers the input:
 * its Shake calls DoShake once for a blast, while TickShakeHandler fetches the tremor level in
 * each update. UpdateTransform then advances both strengths and sets position and rotation. It is
 * registered for blasts and on the stack only while it is enabled.
 */
namespace Vantrel.Shooter;

/// <summary>Shakes the head with a steady tremor plus the strongest recent blast.</summary>
public class CameraShake : ShakeHandler, IAdditiveTransform
{
    private const float k_MinDampingMultiplier = 2f;
    private const float k_MaxDampingMultiplier = 20f;
    private const float k_Still = 0.0001f;

    internal Vector3 m_ShakeDistance = new(0.002f, 0.002f, 0f); // metres at strength 1
    internal Vector3 m_ShakeTwist = new(1f, 1f, 5f); // degrees at strength 1
    internal float m_ContinuousDamping = 0.1f; // 0 to 1; higher follows faster
    internal float m_ConcussionLeadIn = 0.1f;
    internal bool m_ContinuousOnlyGrounded = true;

    private IAdditiveTransformHandler m_Handler = null!;
    private ITolvCharacterController? m_CharacterController;
    private ShakeNoise m_PositionNoise;
    private ShakeNoise m_RotationNoise;
    private float m_ConcussionStrength;
    private float m_ConcussionStart;
    private float m_ConcussionTarget;
    private float m_ConcussionDuration;
    private float m_ConcussionLerp; // up to 1 while it rises, then down again
    private bool m_ConcussionIn;
    private float m_ContinuousTarget;
    private float m_ContinuousStrength;
    private float m_CurrentUserStrength;

    public float strength { get; set; } = 1f;

    public bool bypassPositionMultiplier => false;
    public bool bypassRotationMultiplier => false;
    public Vector3 position { get; private set; }
    public Quaternion rotation { get; private set; } = Quaternion.Identity;

    private bool IsAirborne => m_CharacterController is { isGrounded: false };

    /// <summary>
    /// A blast weaker than what is left of the last one is dropped. So is one that requires
    /// grounding while the character is airborne; without a character controller, nothing counts as
    /// airborne. With a lead-in, the rise starts from the current strength, so a second blast
    /// causes no dip.
    /// </summary>
    public override void DoShake(float strength, float duration, bool requiresGrounding)
    {
        if (strength < m_ConcussionStrength || (requiresGrounding && IsAirborne))
            return;
        (m_ConcussionStart, m_ConcussionTarget, m_ConcussionDuration) = (m_ConcussionStrength, strength, duration);
        // Without a lead-in the blast starts at its peak, as 1 is the top of the fall.
        m_ConcussionIn = m_ConcussionLeadIn > 0f;
        m_ConcussionLerp = m_ConcussionIn ? 0f : 1f;
    }

    public void UpdateTransform()
    {
        var dt = Clock.FrameTime;
        // Has to run before AdvanceContinuous, because it sets the m_ContinuousTarget that is read
        // there.
        TickShakeHandler();
        m_CurrentUserStrength = AdditiveEffect.Follow(m_CurrentUserStrength, strength, dt);
        AdvanceConcussion(dt);
        AdvanceContinuous(dt);

        // A tremor of 1 and a blast of 2 at user strength 1 give 3: up to 6 mm on x and y, and 15
        // degrees about z.
        var amount = (m_ContinuousStrength + m_ConcussionStrength) * m_CurrentUserStrength;
        (position, rotation) = amount > k_Still
            ? (m_PositionNoise.At(Clock.Time) * m_ShakeDistance * amount,
                Quaternion.FromAngles(m_RotationNoise.At(Clock.Time) * m_ShakeTwist * amount))
            : (Vector3.Zero, Quaternion.Identity);
    }

    protected override void DoShakeContinuous(float strength) => m_ContinuousTarget = strength;

    protected override void OnCreated()
    {
        m_Handler = Require<IAdditiveTransformHandler>();
        m_CharacterController = GetInParents<ITolvCharacterController>();
        (m_PositionNoise, m_RotationNoise) = (ShakeNoise.Draw(), ShakeNoise.Draw());
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_Handler.ApplyAdditiveEffect(this);
    }

    protected override void OnDisabled()
    {
        m_Handler.RemoveAdditiveEffect(this);
        base.OnDisabled();
    }

    private void AdvanceConcussion(float dt)
    {
        if (m_ConcussionIn)
        {
            // With a lead-in of 0.1 and frames of 0.025 s, four updates use 0, 0.25, 0.5 and 0.75;
            // the fifth takes the other branch and gives the full target.
            var risen = EasingFunctions.EaseOutQuadratic(m_ConcussionLerp);
            m_ConcussionStrength = float.Lerp(m_ConcussionStart, m_ConcussionTarget, risen);
            m_ConcussionLerp = MathF.Min(1f, m_ConcussionLerp + Maths.Share(dt, m_ConcussionLeadIn));
            m_ConcussionIn = m_ConcussionLerp < 1f;
        }
        else
        {
            m_ConcussionStrength = m_ConcussionTarget * EasingFunctions.EaseInOutQuadratic(m_ConcussionLerp);
            m_ConcussionLerp = MathF.Max(0f, m_ConcussionLerp - Maths.Share(dt, m_ConcussionDuration));
        }
    }

    private void AdvanceContinuous(float dt)
    {
        var target = m_ContinuousOnlyGrounded && IsAirborne ? 0f : m_ContinuousTarget;
        // The default damping of 0.1 gives 2 + 18 * 0.1 = 3.8, so a frame of 0.02 s closes 7.6 %
        // of the gap.
        var rate = Maths.LerpClamped(k_MinDampingMultiplier, k_MaxDampingMultiplier, m_ContinuousDamping);
        m_ContinuousStrength = Maths.LerpClamped(m_ContinuousStrength, target, dt * rate);
        // The lerp alone only creeps nearer; the snap lets a tremor really end at 0.
        if (MathF.Abs(target - m_ContinuousStrength) < 0.001f)
            m_ContinuousStrength = target;
    }
}
