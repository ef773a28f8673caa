/*
 * Checks the stack that combines additive effects into one local position and rotation, the
 * effects that feed it, and the shakes that reach a handler from blasts and zones. Add puts an
 * effect on the stack's own object, where the order of enabling decides the order of combining.
 * Time moves in frames of 0.01 s, and AssertAt runs the world before it compares, so successive
 * calls add up: 0.1 and then 0.25 looks at 0.35 s. Fixed holds a constant offset, and Receiver
 * records what a shake delivers.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class EffectStackTests : IDisposable
{
    private static readonly Quaternion s_RightToUp = Quaternion.AroundAxis(Vector3.Forward, 90f);

    private readonly TestWorld m_World = new() { FrameTime = 0.01f };
    private readonly AdditiveTransformHandler m_Stack;

    public EffectStackTests() => m_Stack = m_World.Add(new AdditiveTransformHandler());

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void EachEffectActsInTheFrameThatThoseBeforeItLeave()
    {
        // The turn comes first, so the later shift to the right is carried round to point up. Once
        // the turn is last, the shift is no longer rotated.
        var (turn, shift) = (Add(new Fixed { rotation = s_RightToUp }), Add(new Fixed { position = Vector3.Right }));
        AssertAt(Vector3.Up, after: 0.01f);
        Assert.Same(turn, m_Stack.GetAdditiveTransform<Fixed>());
        // Lookup goes by the exact type, so asking for the base class finds nothing.
        Assert.Empty(m_Stack.GetAdditiveTransforms<AdditiveEffect>());

        turn.Enabled = false;
        turn.Enabled = true; // now the last
        AssertAt(Vector3.Right, after: 0.01f);

        shift.Enabled = false;
        m_Stack.m_PivotOffset = Vector3.Down;
        // Turning about a pivot p moves the origin by p minus the rotated p: (0, -1, 0) minus (1,
        // 0, 0) is (-1, -1, 0).
        AssertAt(new(-1f, -1f, 0f), after: 0.01f);
    }

    [Fact]
    public void TheSpringMultipliersSpareWhatBypassesThem()
    {
        Add(new Fixed { position = Vector3.Right });
        Add(new Fixed { position = Vector3.Forward, bypassPositionMultiplier = true, rotation = s_RightToUp });
        (m_Stack.springPositionMultiplier, m_Stack.springRotationMultiplier) = (0.25f, 0.5f);

        // The first shift is cut to a quarter and the bypassing one stays whole, but its rotation
        // is still halved from 90 to 45.
        AssertAt(new(0.25f, 0f, 1f), after: 0.01f);
        Assert.Equal(45f, m_Stack.Transform.Angles.Z, 0.01f);
    }

    [Fact]
    public void AStackThatRunsInStepsIsShownBetweenThem()
    {
        m_Stack.m_UpdateWhen = AdditiveTransformHandler.UpdateType.FixedAndLerp;
        Add(new Fixed { position = Vector3.Right });

        // At 0.03 s the display is half way between two steps, so half of the shift shows.
        AssertAt(Vector3.Right / 2f, after: 0.03f);
    }

    [Fact]
    public void AKickLeadsInReturnsAndAddsToTheLast()
    {
        // A lead-in of 0.095 ends between the ninth and tenth frame, so rounding in the summed
        // time cannot move the peak away from 0.1 s.
        var kicker = Add(new AdditiveKicker { m_LeadIn = 0.095f });
        kicker.KickPosition(Vector3.Back, duration: 0.5f);
        AssertAt(Vector3.Back, after: 0.1f);
        AssertAt(Vector3.Back / 2f, after: 0.25f);

        kicker.KickPosition(Vector3.Up, duration: 0.01f);
        Assert.Equal(["Additive.KickPosition duration too small"], m_World.TakeErrors());
        kicker.KickPosition(Vector3.Back, duration: 0.5f);
        // The new kick starts from the half that is left of the first and adds a whole one, which
        // makes 1.5. The rejected kick has contributed nothing.
        AssertAt(Vector3.Back * 1.5f, after: 0.1f);

        var loaded = Add(new AdditiveKicker());
        SaveData.Copy(kicker, loaded);
        // Both kickers now carry the same kick, so the first must go off or the two would add up.
        kicker.Enabled = false;
        AssertAt(Vector3.Back * 0.75f, after: 0.25f);
        AssertAt(Vector3.Zero, after: 0.3f);
    }

    /// <summary>
    /// In proportion, four times the force would give 0.75 metres and 30 degrees; both are capped
    /// at half of that. The lead-in is shorter than a frame, so the peak shows in the first one.
    /// </summary>
    [Theory]
    [InlineData(37.5f, 0.1875f, 7.5f)]
    [InlineData(150f, 0.375f, 15f)]
    public void AnImpactKicksAlongItsForceUpToALimit(float force, float metres, float degrees)
    {
        var trigger = Add(new ImpactHandlerKickTrigger { m_Kicker = Add(new AdditiveKicker { m_LeadIn = 0.005f }) });

        trigger.HandlePointImpact(Vector3.Zero, Vector3.Forward * force);

        AssertAt(Vector3.Forward * metres, after: 0.01f);
        Assert.Equal(degrees, m_Stack.Transform.Angles.X, 0.01f);
    }

    [Fact]
    public void AJigglePeaksAndSettles()
    {
        Add(new AdditiveJiggle { m_LeadIn = 0.095f }).Jiggle(2f);
        m_World.Run(0.1f);
        Assert.Equal(10f, Twist, 0.01f);
        m_World.Run(0.55f);
        Assert.Equal(0f, Twist);
    }

    [Fact]
    public void AMatchBlendsAndGoesOnAfterItsObjectWasOff()
    {
        var reference = m_World.Add(new SceneObject("Reference", angles: new(0f, 90f, 0f))).Transform;
        var target = m_World.Add(new SceneObject("Target", new Vector3(2f, 0f, 0f), new Vector3(0f, 90f, 0f))).Transform;
        // The target lies 2 to the right in the world, which is 2 forward in the reference's frame
        // as that is turned by 90 degrees. Weight halves it to 1, and half the blend time halves
        // it again.
        Add(new TransformMatcher { m_BlendDuration = 0.2f }).SetTargetTransforms(target, reference, weight: 0.5f);
        AssertAt(Vector3.Forward / 2f, after: 0.1f);

        m_Stack.Object.Active = false;
        m_World.Run(0.2f);
        m_Stack.Object.Active = true;
        // The blend resumes where it stopped: 0.1 s before and 0.11 s after cover its 0.2 s. Begun
        // again, it would be little more than half way.
        AssertAt(Vector3.Forward, after: 0.11f);
    }

    /// <summary>
    /// At 7.5, half way through the falloff, strength drops to 0.5 but duration only to 0.625. At
    /// 10 both are 0, which is also what Blast holds when no shake arrives.
    /// </summary>
    [Theory]
    [InlineData(3f, 1f, 1f)]
    [InlineData(7.5f, 0.5f, 0.625f)]
    [InlineData(10f, 0f, 0f)]
    public void ABlastIsWeakerAndShorterFurtherAway(float distance, float strength, float duration)
    {
        var receiver = m_World.Add(new Receiver(), at: Vector3.Right * distance);

        ShakeHandler.Shake(Vector3.Zero, innerRadius: 5f, falloffDistance: 5f, strength: 1f, duration: 1f);

        Assert.Equal((strength, duration), receiver.Blast);
    }

    [Fact]
    public void TheStrongestTremorWins()
    {
        var receiver = m_World.Add(new Receiver { continuousShake = 0.3f });
        m_World.Add(new SphereShakeZone { m_Strength = 9f }, at: new(0f, 10f, 0f));
        Assert.Equal(0.3f, receiver.Tremor());

        m_World.Add(new CircleShakeZone(), at: new(7.5f, 50f, 0f));
        // The circle lies 50 up and still counts, as it ignores height, while the sphere 10 up
        // does not reach. The result is the larger value, not the sum of 0.3 and 0.5.
        Assert.Equal(0.5f, receiver.Tremor());

        var box = m_World.Add(new BoxShakeZone { m_Strength = 4f }, at: new(3f, 3f, 0f));
        Assert.Equal(1f, receiver.Tremor());
        box.Enabled = false;
        m_World.Add(new BoxShakeZone2D { m_Strength = 2f, m_FalloffDistance = 0f }, at: new(0.4f, 9f, 0f));
        Assert.Equal(2f, receiver.Tremor());
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(0f)]
    public void ABlastShakesTheHeadAndLeavesItStill(float duration)
    {
        var shake = Add(new CameraShake());
        m_World.Run(1f);
        shake.DoShake(1f, duration, requiresGrounding: true);
        m_World.Run(0.1f);
        Assert.InRange(Twist, 0.1f, 5.5f);

        m_World.Run(0.6f);
        Assert.Equal(0f, Twist);
    }

    [Fact]
    public void BreathingNodsOnceInEachBreath()
    {
        m_Stack.Object.With(new SimpleBreathHandler { m_BreathStrength = 1f }, new BreathingEffect());
        m_World.Run(2.1f);
        Assert.Equal(0.5f, m_Stack.Transform.Angles.X, 0.01f);
        m_World.Run(2f);
        // 359.5 is -0.5 on the scale from 0 to 360, so the nod has swung to its other end.
        Assert.Equal(359.5f, m_Stack.Transform.Angles.X, 0.01f);
    }

    private float Twist => Quaternion.Angle(Quaternion.Identity, m_Stack.Transform.Rotation);

    private T Add<T>(T component) where T : Component => m_Stack.Object.Add(component);

    private void AssertAt(Vector3 expected, float after)
    {
        m_World.Run(after);
        Assert.True(Vector3.Distance(expected, m_Stack.Transform.Position) < 0.001f,
            $"{m_Stack.Transform.Position}, not {expected}");
    }

    private sealed class Fixed : AdditiveEffect
    {
        protected override void Advance(float dt) { }
    }

    private sealed class Receiver : ShakeHandler
    {
        private float m_Tremor;

        public (float, float) Blast { get; private set; }

        public float Tremor()
        {
            // Ticks directly, without a frame, so a zone added just before is already counted.
            TickShakeHandler();
            return m_Tremor;
        }

        public override void DoShake(float strength, float duration, bool requiresGrounding) => Blast = (strength, duration);

        protected override void DoShakeContinuous(float strength) => m_Tremor = strength;
    }
}
