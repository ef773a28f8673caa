/*
 * Turns the step count of the MotionController into a rocking rotation. OnStep eases
 * m_CurrentStrength towards the wanted strength, and Advance scales the swing by it. Once the
 * steps stop, the last swing stays in m_Euler and fades, timed by m_FadeTime.
 */
namespace Vantrel.Shooter;

/// <summary>Rocks a weapon with each step, and less while it is aimed.</summary>
public class RotationBob() : StepBob(maxLerpSpeed: 2f), ITolvSerializableComponent
{
    private const float k_FadeDuration = 1f;

    private static readonly TolvSerializationKey k_FadeKey = new("fade");

    internal Vector3 m_RotationRange = new(1f, 0.5f, 1f); // degrees from end to end
    internal Curve m_BobCurve = BobCurves.Wave;
    internal float m_AimingMultiplier = 0.25f;

    private IModularFirearm? m_Firearm;
    private Vector3 m_Euler;
    private float m_FadeTime;
    private float m_CurrentStrength;

    public float strength { get; set; } = 1f;

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_FadeKey, m_FadeTime);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) => reader.Read(k_FadeKey, ref m_FadeTime);

    protected override void Validate() => m_BobCurve = BobCurves.Loop(m_BobCurve.Keys);

    protected override bool Connect()
    {
        m_Firearm = GetInParents<IModularFirearm>();
        m_CurrentStrength = 0f;
        return base.Connect();
    }

    protected override void OnStep(float dt)
    {
        // Without a firearm the pattern fails and the bob keeps its full size.
        var size = m_Firearm is { aimer.isAiming: true } ? m_AimingMultiplier : 1f;
        m_CurrentStrength = Follow(m_CurrentStrength, strength * size, dt);
    }

    protected override void Advance(float dt)
    {
        if (IsStepping)
        {
            var steps = Controller.stepCounter;
            var swing = new Vector3(
                m_BobCurve.Evaluate(2f * steps), m_BobCurve.Evaluate(steps), m_BobCurve.Evaluate(2f * steps + 0.5f));
            // Half the range goes to either side. With limits of 0.5 and 2, a step rate of 1.25
            // gives (1.25 - 0.5) / 1.5 = 0.5, so half the swing.
            m_Euler = swing * m_RotationRange / 2f * MathF.Min(1f, Between(Controller.smoothedStepRate));
            m_FadeTime = 0f;
        }
        else
        {
            m_FadeTime += dt;
            // At 60 frames a second, 1 - dt leaves about 37% of the swing after one second; past
            // k_FadeDuration the factor is 0.
            m_Euler *= m_FadeTime > k_FadeDuration ? 0f : 1f - dt;
        }
        rotation = Quaternion.FromAngles(m_Euler * m_CurrentStrength);
    }
}
