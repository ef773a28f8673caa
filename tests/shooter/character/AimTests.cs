/*
 * Checks how an aim controller turns requested rotation into yaw and pitch, within limits, scaled
 * by settings and smoothed. Aimer builds a small hierarchy of yaw, view and pitch transforms
 * without a player, and Turn queues a rotation and runs the one frame that applies it. Expected
 * values therefore describe a single frame, so a change of frame time or an extra frame shifts the
 * easing results.
 */
using Vantrel.App;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class AimTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Theory] // a range of 90 about straight ahead; a frame pulls back 5.75 / 60 of the excess
    [InlineData(0f, 20f, 20f)]
    [InlineData(0f, 100f, 45f)]
    [InlineData(40f, 4f, 42f)] // half as fast, 5 degrees from the limit
    [InlineData(40f, -4f, 36f)]
    [InlineData(45.2f, 0f, 45f)]
    [InlineData(-55f, -20f, -54.04f)]
    [InlineData(55f, -30f, 25f)] // the player may come back faster
    [InlineData(55f, -170f, -45f)]
    public void YawKeepsToItsRange(float from, float turn, float expected)
    {
        var aim = Aimer();
        // The starting yaw is set before the range exists, which is how a case can begin outside
        // it. From -55 the excess is 10, so one frame returns 0.96 and gives -54.04, and the
        // outward turn of -20 is lost. An excess as small as 0.2 is closed at once.
        Turn(aim, from, 0f);
        aim.SetYawConstraints(Vector3.Forward, 90f);

        Turn(aim, turn, 0f);

        Assert.Equal(expected, YawOf(aim.heading), 0.01f);
    }

    [Fact]
    public void PitchKeepsToItsLimitsAndEasesIntoNarrowerOnes()
    {
        var aim = Aimer();
        // A negative amount raises the pitch in AddRotation, so -200 runs into the upper limit of
        // 89.
        Turn(aim, 0f, -200f);
        Assert.Equal(89f, aim.pitch, 0.05f);

        aim.SetPitchConstraints(-30f, 60f);
        m_World.RunFrames();
        Assert.Equal(89f - 29f * 5.75f / 60f, aim.pitch, 0.05f);

        Turn(aim, 0f, 200f);
        Assert.Equal(-30f, aim.pitch, 0.05f);

        var loaded = Aimer();
        SaveData.Copy(aim, loaded);
        Turn(loaded, 0f, 10f);
        // The copied limits must hold here: without them the turn of 10 would lower the pitch to
        // -40.
        Assert.Equal(-30f, loaded.pitch, 0.05f);
    }

    /// <summary>
    /// The view takes the whole 20 degrees at once, and the body's share is not in proportion to
    /// the rate: at 0.5 it gets an eighth, 2.5 degrees.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f)]
    [InlineData(0.5f, 2.5f)]
    [InlineData(1f, 20f)]
    public void TheBodyFollowsALeadingViewAtTheSteeringRate(float rate, float bodyYaw)
    {
        var aim = Aimer(leads: true);
        aim.steeringRate = rate;

        Turn(aim, 20f, 0f);

        Assert.Equal(bodyYaw, YawOf(aim.heading), 0.05f);
        Assert.Equal(20f, YawOf(aim.aimHeading), 0.01f);
    }

    [Fact]
    public void TurnsAreScaledAndThoseOfADisabledOrBrokenKindAreLost()
    {
        var aim = Aimer();
        aim.turnRateMultiplier = 0.5f;
        aim.AddRotation(float.NaN, float.PositiveInfinity);
        aim.Enabled = false;
        aim.AddYaw(50f);
        aim.Enabled = true;

        Turn(aim, 10f, 0f);

        // Only the last 10 degrees count, halved to 5. Had the 50 from the disabled time been
        // kept, the result would be 30.
        Assert.Equal(5f, YawOf(aim.forward), 0.01f);
    }

    /// <summary>
    /// Plain input turns 2.625 degrees a unit, and upward movement raises the pitch. The 10.77 is
    /// the length of (10, 4), so acceleration scales both axes by the same 4.55.
    /// </summary>
    [Theory]
    [InlineData(false, false, 26.25f, 10.5f)]
    [InlineData(true, false, 26.25f, -10.5f)]
    [InlineData(false, true, 119.54f, 47.82f)] // 1 + 10.77 * 60 * 0.0055 times as far
    public void APointerTurnsByTheSettings(bool inverted, bool accelerated, float yaw, float pitch)
    {
        var aim = Aimer();
        (FpsSettings.input.invertMouse, GameVar.mouseAccelration) = (inverted, accelerated);

        aim.HandleMouseInput(10f, 4f);
        m_World.RunFrames();

        Assert.Equal(yaw, YawOf(aim.heading), 0.02f);
        Assert.Equal(pitch, aim.pitch, 0.02f);
    }

    [Fact]
    public void SmoothingBlendsMovementsAndFrozenTimeLeavesNothingInIt()
    {
        var aim = Aimer();
        Assert.Equal(10f, aim.GetSmoothedMouseInput(10f, 0f, 1f).X, 0.001f);

        Clock.Scale = 0f;
        m_World.RunFrames();
        Assert.Equal(new(3f, 0f), aim.GetSmoothedMouseInput(3f, 0f, 1f));
        Assert.Equal(new(3f, 0f), aim.GetAcceleratedMouseInput(3f, 0f, 1f));

        Clock.Scale = 1f;
        m_World.RunFrames();
        // The 10 is still the previous movement, at half weight, which gives 6. The 3 from frozen
        // time must not have entered the history.
        Assert.Equal((4f + 0.5f * 10f) / 1.5f, aim.GetSmoothedMouseInput(4f, 0f, 1f).X, 0.001f);
    }

    private static float YawOf(Vector3 direction) => Vector3.SignedAngle(Vector3.Forward, direction with { Y = 0f }, Vector3.Up);

    private void Turn(AimController aim, float yaw, float pitch)
    {
        aim.AddRotation(yaw, pitch);
        m_World.RunFrames();
    }

    private MouseAndGamepadAimController Aimer(bool leads = false)
    {
        var pitch = new SceneObject("Pitch");
        var view = new SceneObject("View", children: [pitch]);
        var yaw = new SceneObject("Yaw", children: [view]);
        var aim = new MouseAndGamepadAimController
        {
            m_YawTransform = yaw.Transform,
            m_AimYawTransform = leads ? view.Transform : null,
            m_PitchTransform = pitch.Transform,
        };
        m_World.Add(new SceneObject("Aimer", components: [aim], children: [yaw]));
        m_World.RunFrames();
        return aim;
    }
}
