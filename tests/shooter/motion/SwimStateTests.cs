/*
 * Checks swimming on and under the surface by stepping states by hand in a sea whose height,
 * normal and flow are the same everywhere. The constructor adds the sea after the base class has
 * added the player, and InSea gives its zone to a state before entering it. The player stays in
 * place, so the tests change the sea around him, some of them between steps. An m_Acceleration of
 * 0 lets the target speed come in a single step, where a test can read it directly.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class SwimStateTests : StateTest
{
    private readonly Sea m_Sea;
    private readonly TransformParameter m_Zone;

    public SwimStateTests()
    {
        // With the surface 0.35 m below his full height the swimmer is level with it and is drawn
        // neither up nor down.
        m_Sea = m_World.Add(new Sea { Height = Walker.Height - 0.35f });
        m_Zone = new() { value = m_Sea.Transform };
    }

    [Theory]
    [InlineData(0, 1, 0, 5)]
    [InlineData(1, 0, 3.75f, 0)]
    [InlineData(0, -0.5f, 0, -1.25f)]
    [InlineData(0, 0.01f, 0, 0)]
    public void ASwimmerReachesTheSpeedOfHisInputOnTopOfTheFlow(float right, float forward, float x, float z)
    {
        m_Sea.Flow = Vector3.Right;
        Steer(right, forward);

        // 300 steps are 6 s, time enough to settle. Half input backwards gives 1.25, a quarter of
        // the full 5 forwards, and an input of 0.01 counts as none. The flow adds its 1 to x in
        // each row.
        AssertNear(new(x + 1, 0, z), Step(InSea(new SwimSmoothSurfaceState()), 300), 0.01f);
        AssertNear(new(x + 1, 0, z), Step(InSea(new SwimSmoothUnderwaterState()), 300), 0.01f);
    }

    [Fact]
    public void ASwimmerAtHisTargetSpeedKeepsIt()
    {
        Steer(0, 1);

        // A state that began its smoothing from rest, and not from the velocity at entry, would
        // fall short of 5 in this single step.
        AssertNear(new(0, 0, 5), Step(InSea(new SwimSmoothSurfaceState(), new(0, 0, 5))));
        AssertNear(new(0, 0, 5), Step(InSea(new SwimSmoothUnderwaterState(), new(0, 0, 5))));
    }

    [Fact]
    public void TheSurfaceDrawsHimToItsHeightAndCarriesHimWithItUntilItIsDestroyed()
    {
        m_Sea.Height += 0.4f;
        var swim = InSea(new SwimSmoothSurfaceState { m_Acceleration = 0 });
        // The first step covers 0.4 * 0.15 * 0.25 = 0.015 m of the gap. Multiplying by the length
        // of a step turns the velocity back into metres.
        Assert.Equal(0.4f * 0.15f * 0.25f, Step(swim).Y * TestWalker.Step, 0.0001f);

        // The state goes on with the zone it already has, though the parameter is now empty. It
        // follows the next rise of 0.2 m in full within one step.
        m_Zone.value = null;
        m_Sea.Height += 0.2f;
        Assert.Equal(0.2f, Step(swim).Y * TestWalker.Step, 0.0001f);

        m_Sea.Object.DestroyNow();
        AssertNear(default, Step(swim));
    }

    [Fact]
    public void HeSwimsAlongAWave()
    {
        // The surface rises ahead by 30 degrees, so 5 m/s along it is 5 * 0.5 = 2.5 up and 5 *
        // 0.866 = 4.33 forward.
        m_Sea.Normal = new(0, Maths.Cos(30), -0.5f);
        Steer(0, 1);

        AssertNear(new(0, 2.5f, 4.3301f), Step(InSea(new SwimSmoothSurfaceState { m_Acceleration = 0 })), 0.001f);
    }

    [Theory]
    [InlineData(0, 0, true, false, 1, 0)]
    [InlineData(0, 0, true, true, 0, 0)]
    [InlineData(1, -30, false, false, -2.5f, 4.3301f)]
    [InlineData(1, -30, false, true, -3.5f, 4.3301f)]
    public void UnderWaterHeSwimsWhereHeLooksAndRisesOrSinks(float forward, float pitch, bool jump, bool crouch, float y, float z)
    {
        Steer(0, forward);
        LookUp(pitch);
        var dive = new SwimSmoothUnderwaterState { m_JumpHold = new() { on = jump }, m_CrouchHold = new() { on = crouch } };

        // Looking down by 30 degrees splits 5 m/s into 2.5 down and 4.33 forward. Jump adds 1 up
        // and crouch 1 down, so together they cancel out.
        AssertNear(new(0, y, z), Step(InSea(dive), 200), 0.001f);
    }

    // A pull lasts a quarter of the cycle of one second. At a tenth of the input, that runs at 0.325.
    [Theory]
    [InlineData(1, 12, 5)]
    [InlineData(1, 13, 2.5f)]
    [InlineData(1, 52, 5)]
    [InlineData(0.1f, 38, 0.5f)]
    [InlineData(0.1f, 39, 0.25f)]
    public void StrokesAlternateWithRecovery(float forward, int steps, float speed)
    {
        // A cycle is 50 steps and its pull ends at 12.5: step 12 still has full speed, step 13
        // half of it, and step 52 is in the next pull. At the rate of 0.325 the pull ends at 12.5
        // / 0.325, about 38.5.
        Steer(0, forward);

        Assert.Equal(speed, Step(InSea(new SwimStrokeSurfaceState { m_Acceleration = 0 }), steps).Z, 0.001f);
        Assert.Equal(speed, Step(InSea(new SwimStrokeUnderwaterState { m_Acceleration = 0 }), steps).Z, 0.001f);
    }

    [Theory]
    [InlineData(false, 2.5f)]
    [InlineData(true, 5)]
    public void OnlyUnderWaterDoTheStrokesRestWithoutInput(bool under, float speed)
    {
        SwimState swim = under ? new SwimStrokeUnderwaterState() : new SwimStrokeSurfaceState();
        swim.m_Acceleration = 0;
        Steer(0, 1);
        // Begins a pull. On the surface the cycle runs on without input and ends up in recovery,
        // at half speed; under water the next stroke is still a pull.
        Step(InSea(swim));
        Steer(0, 0);
        Step(swim, 300); // a cycle and a half

        Steer(0, 1);

        Assert.Equal(speed, Step(swim).Z, 0.001f);
    }

    private SwimState InSea(SwimState swim, Vector3 velocity = default)
    {
        // Has to be set before Enter, which validates, initialises and enters the state.
        swim.m_WaterZoneParameter = m_Zone;
        return Enter(swim, velocity);
    }

    private sealed class Sea : Component, IWaterZone
    {
        public float Height;
        public Vector3 Normal = Vector3.Up;
        public Vector3 Flow;

        public Vector3 FlowAtPosition(Vector3 position) => Flow;

        public WaterSurfaceInfo SurfaceInfoAtPosition(Vector3 position) => new(Normal, Height);
    }
}
