/*
 * Checks that motion restored from a save goes on as the saved one would have. The first test
 * steps two instances of a state on the same player, one after the other, so the steps of the
 * saved one are recorded before the loaded one is entered. The second copies the save of a whole
 * walker, caught in mid-change, onto another walker.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class StateSavingTests : StateTest
{
    // The states that no level saves in, each with something in its memory that shapes its next steps.
    private static readonly Func<MotionGraphState>[] s_States =
    [
        () => new DashState { m_FrameOfReference = DashState.DashDirection.MoveRelative, m_DashDistance = 6 },
        () => new AnimCurveDashState { m_DashOutTime = 0.2f },
        () => new AnimCurveWallDashState { m_DashOutTime = 0.2f },
        () => new ConstantMoveState { m_MoveDirection = Vector(1, 0, 0) },
        () => new SteepSlideState(),
        () => new SwimStrokeSurfaceState(),
        () => new SwimStrokeUnderwaterState(),
    ];

    public static TheoryData<int> States => [.. Enumerable.Range(0, s_States.Length)];

    [Theory]
    [MemberData(nameof(States))]
    public void ALoadedStateGoesOnAsTheSavedOneWould(int number)
    {
        StandOnSlope(10);
        Steer(0.6f, 0.8f);
        var saved = Enter(s_States[number](), new(1, 0, -3));
        // Six steps are 0.12 s, inside the dash-out time of 0.2 s. The 15 compared steps run on to
        // 0.42 s, past its end.
        var velocity = Step(saved, 6);
        // Has to be written before NextSteps, which moves the state on.
        var save = SaveData.Write(saved.WriteProperties);
        var expected = NextSteps(saved);

        var loaded = Enter(s_States[number](), velocity);
        // Comes after Enter, because that initialises and enters the state anew.
        loaded.ReadProperties(save);

        foreach (var (step, wanted) in NextSteps(loaded).Zip(expected))
        {
            AssertNear(wanted.Velocity, step.Velocity, 0.02f);
            Assert.Equal(wanted.Completed, step.Completed);
        }
    }

    [Fact]
    public void ASaveBetweenStandingUpAndGrowingLoadsWithTheFullCapsule()
    {
        Ground.Floor();
        var (saved, loaded) = (new TestWalker(new(5, 0, 0)), new TestWalker(new(9, 0, 0)));
        saved.Graph.SetSwitch("crouch", true);
        m_World.Run(0.5f);
        saved.Graph.SetSwitch("crouch", false);
        // One step is enough to reach Walk but not to grow back. The second walker has never
        // crouched, so it can learn of the unfinished growth from the save alone.
        m_World.RunSteps();
        Assert.Equal(("Walk", true), (saved.State, saved.Capsule.height < Walker.Height));

        SaveData.CopyTree(saved.Object, loaded.Object);
        saved.Object.DestroyNow();
        m_World.Run(1);

        Assert.Equal((Walker.Height, Walker.Height), (loaded.Capsule.height, loaded.Motion.currentHeight));
    }

    private (Vector3 Velocity, bool Completed)[] NextSteps(MotionGraphState state) =>
        [.. Enumerable.Range(0, 15).Select(_ => (Step(state), state.completed))];
}
