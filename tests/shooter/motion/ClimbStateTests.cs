/*
 * Checks the movement states for ladders, wall runs, mantling and grappling by the velocity they
 * return. A test places the character and its wall, ladder or grapple point, enters the state with
 * a starting velocity, and steps it; the parameters have to be filled before the state is entered.
 * Single steps show the rule applied on entry, and longer runs show the speed that a state settles
 * at or when it completes.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

using Style = Vantrel.Shooter.ContactLadderState.MovementStyle;
using Horizontal = Vantrel.Shooter.WallRunState.HorizontalSpeed;
using Start = Vantrel.Shooter.WallRunState.VerticalStartSpeed;

public sealed class ClimbStateTests : StateTest
{
    /// <summary>
    /// The speed that normal gravity adds in one step: 9.8 * 0.02 = 0.196.
    /// </summary>
    private const float k_Fall = 9.8f * TestWalker.Step;

    /// <summary>
    /// Shared by the helpers: AtLadder fills it and OnLadder hands it to the state, so AtLadder has
    /// to run first.
    /// </summary>
    private readonly TransformParameter m_Ladder = new();

    // The climb speed is 2, and the input 0.6 to the right and 0.8 forward.
    [Theory]
    [InlineData(Style.IgnoreAimer, -30, 0, 0.9f, 1.6f)]
    [InlineData(Style.AimerAbsolute, 30, 0, 1.2f, 1.6f)]
    [InlineData(Style.AimerAbsolute, 0, 0, 1.2f, -1.6f)]
    [InlineData(Style.AimerAbsolute, 30, 180, -1.2f, 1.6f)]
    [InlineData(Style.AimerSmooth, 7.5f, 60, 0.6f, 0.8f)]
    [InlineData(Style.AimerHeading, 0, 90, 1.6f, -1.2f)]
    [InlineData(Style.AimerAllAxes, -30, 0, 0.75f, -1.6f)]
    public void TheAimSteersOnAContactLadder(Style style, float pitch, float yaw, float x, float y)
    {
        AtLadder(height: 1, yaw);
        LookUp(pitch);
        Steer(0.6f, 0.8f);
        // With zero acceleration the first step already shows the full speed. Two examples:
        // AimerSmooth at yaw 60 halves the sideways 1.2 to 0.6, and AimerHeading at yaw 90 turns
        // (1.2, 1.6) into (1.6, -1.2).
        var climb = new ContactLadderState { m_UseAimerV = style, m_UseAimerH = style, m_Acceleration = 0 };

        AssertNear(new(x, y, 0), Step(OnLadder(climb)), 0.002f);
    }

    [Theory]
    [InlineData(Style.AimerAbsolute, 15, -14, 2)]
    [InlineData(Style.AimerAbsolute, 15, -16, -2)]
    [InlineData(Style.AimerAbsolute, 0, -1, -2)]
    [InlineData(Style.AimerSmooth, 0, -1, -2)]
    public void TheClimbReversesOnlyPastTheCentreZone(Style style, float zone, float pitch, float rise)
    {
        AtLadder(height: 1);
        // Entering while looking up sets the direction that is kept inside the zone: with 15, a
        // pitch of -14 still climbs and -16 reverses.
        LookUp(5);
        Steer(0, 1);
        var climb = OnLadder(new ContactLadderState { m_UseAimerV = style, m_CenterZone = zone, m_Acceleration = 0 });

        LookUp(pitch);

        Assert.Equal(rise, Step(climb).Y, 0.002f);
    }

    [Theory]
    [InlineData(InteractiveLadderState.VerticalMode.IgnoreAimer, 2)]
    [InlineData(InteractiveLadderState.VerticalMode.AimerUpDown, -2)]
    [InlineData(InteractiveLadderState.VerticalMode.AimerSmooth, -1)]
    public void AUsedLadderAllowsNoStepAsideAndLocksTheUpWhileItIsHeld(InteractiveLadderState.VerticalMode mode, float rise)
    {
        AtLadder(height: 1);
        LookUp(-7.5f);
        Steer(0, 1);
        var climb = OnLadder(new InteractiveLadderState { m_UseAimerV = mode });

        AssertNear(new(0, rise, 0), Step(climb, 10), 0.002f);
        Assert.True(Capsule.characterGravity.lockUpVector);
        // Pure sideways input brings him to rest instead of moving him off the ladder.
        Steer(1, 0);
        AssertNear(default, Step(climb, 10), 0.002f);
        climb.OnExit();
        Assert.Equal((false, true), (Capsule.characterGravity.lockUpVector, climb.completed));
    }

    [Fact]
    public void AThingThatIsNoLadderIsNotClimbed()
    {
        // His own transform carries no ladder, so the state completes on entry and leaves the up
        // vector unlocked.
        m_Ladder.value = m_Motion.Transform;

        Assert.Equal((true, false), (OnLadder(new ContactLadderState()).completed, Capsule.characterGravity.lockUpVector));
    }

    [Theory]
    [InlineData(Start.VerticalBoost, 1, 3)]
    [InlineData(Start.CappedBoost, 0, 2)]
    [InlineData(Start.CappedBoost, 2, 3)]
    [InlineData(Start.CappedBoost, 4, 4)]
    [InlineData(Start.Minimum, -4, 3)]
    [InlineData(Start.Minimum, 4, 4)]
    [InlineData(Start.MaintainExisting, 1, 1)]
    [InlineData(Start.FixedSpeed, 4, 3)]
    public void AWallRunBeginsByItsRule(Start rule, float before, float after)
    {
        // The target is 3 and the rows fit a boost of 2: CappedBoost takes 0 to 2, and 2 to 3
        // instead of 4, but does not slow a 4. Minimum only raises, and FixedSpeed replaces.
        var run = new WallRunState { m_WallNormal = Wall(), m_VerticalMode = rule, m_VerticalTarget = 3 };

        // The first step has no gravity in it yet, or each result would be 0.196 lower.
        AssertNear(new(0, after, 7), Step(Enter(run, new(0, before, 7))), 0.001f);
    }

    [Theory]
    [InlineData(2, 0.25f, 2 - k_Fall)]
    [InlineData(-2, 0.25f, -2 - k_Fall / 4)]
    [InlineData(-2, 0, 0)]
    [InlineData(-21, 0.25f, -20)]
    public void AWallRunFallsMoreSlowlyThanItRises(float before, float fall, float after)
    {
        // Without a boost the run keeps its speed on entry, and of the two steps only the second
        // adds gravity: in full while rising, times the multiplier while falling. A multiplier of
        // zero stops the fall altogether.
        var run = new WallRunState { m_WallNormal = Wall(), m_VerticalBoost = 0, m_FallGravityMultiplier = fall };
        run.m_CapFallSpeed = true;

        AssertNear(new(0, after, 7), Step(Enter(run, new(0, before, 7)), 2), 0.001f);
    }

    /// <summary>
    /// The drive follows the direction he already moves in, so -7 grows to -10 and a standing start
    /// stays at 0.
    /// </summary>
    [Theory]
    [InlineData(Horizontal.TargetSpeed, 12, 10)]
    [InlineData(Horizontal.TargetSpeed, 0, 0)]
    [InlineData(Horizontal.MinimumSpeed, 12, 12)]
    [InlineData(Horizontal.MinimumSpeed, -7, -10)]
    public void AWallRunCanBeDriven(Horizontal mode, float before, float after)
    {
        var run = Enter(new WallRunState { m_WallNormal = Wall(), m_HorizontalMode = mode }, new(0, 0, before));

        Assert.Equal(after, Step(run, 75).Z, 0.01f);
    }

    /// <summary>
    /// A proper normal with no wall there ends both states silently, while one of length 0.4 is
    /// reported, once for the two together. In both cases the velocity must pass through unchanged.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0.4f, 1)]
    public void WithoutAWallARunAndAMantleLetGo(float normalLength, int errors)
    {
        var normal = Vector(normalLength, 0, 0);
        CompletingState[] states = [new WallRunState { m_WallNormal = normal }, new MantleState { m_WallNormal = normal }];
        foreach (var state in states)
        {
            AssertNear(new(1, 2, 3), Step(Enter(state, new(1, 2, 3)), 3), 0.001f);
            Assert.True(state.completed);
        }

        Assert.Equal(errors, m_World.TakeErrors().Count(error => error.StartsWith("Zero wall normal. ID: ")));
    }

    [Theory]
    [InlineData(1, 4)]
    [InlineData(9, 10)]
    [InlineData(12, 10)]
    public void ARunUpAWallIsBoostedOnceAndEndsAtItsPeak(float before, float after)
    {
        var run = Enter(new VerticalWallRunState { m_WallNormal = Wall() }, new(2, before, 2));

        // The sideways 2s are dropped. The rows fit a boost of 3 capped at 10, which also brings
        // 12 down.
        AssertNear(Vector3.Up * after, Step(run), 0.001f);
        // Half of normal gravity takes 0.098 per step: from 4 that is 40.8 steps, so the rise ends
        // in the 41st.
        Assert.Equal((int)(after / (k_Fall / 2)) + 1, StepsToComplete(run));
    }

    [Fact]
    public void AMantleSpeedsUpAndLeansIntoTheWall()
    {
        var mantle = Enter(new MantleState { m_WallNormal = Wall() });

        // The wall is on his right, so the 0.1 along +x presses him against it while the climb
        // builds up towards 5.
        AssertNear(new(0.1f, 1.29f, 0), Step(mantle), 0.02f);
        Assert.False(mantle.applyGravity);
        AssertNear(new(0.1f, 5, 0), Step(mantle, 75), 0.01f);
        Assert.True(mantle.applyGravity && mantle.applyGroundingForce);
    }

    // The point is straight above his head: first at one distance, then at another.
    [Theory]
    [InlineData(10, 9.5f, 0, 30 * 0.02f)]
    [InlineData(10, 12, 0, 40 * 0.02f)]
    [InlineData(10, 9.5f, -4, -3 + 30 * 0.02f)]
    [InlineData(10, 5, -4, -3)]
    [InlineData(10, 5, 4, 4)]
    [InlineData(10, 1.5f, 4, 3 - 7.5f * 0.02f)]
    [InlineData(2.4f, 2.2f, 0, 3 * 0.02f)]
    public void AGrapplePullsByItsStretch(float atFirst, float distance, float rise, float after)
    {
        var point = Vector(0, Walker.Height + atFirst, 0);
        // The length on entry is the measure for the stretch, so the point is moved only
        // afterwards. At 5 of 10 the rope is slack and a rise of 4 is kept, yet a fall of 4 still
        // loses 1; at 1.5 he is pushed away.
        var swing = Enter(new GrappleSwingState { m_GrapplePoint = point }, new(1, rise, 0));
        point.value = Vector3.Up * (Walker.Height + distance);

        AssertNear(new(1, after, 0), Step(swing), 0.001f);
        // A changed frame of reference ends the swing and bars a new start.
        swing.ChangeFrameOfReference(Vector3.One, Quaternion.Identity);
        Assert.True(swing.completed && !swing.CheckCanEnter());
    }

    /// <summary>On his right.</summary>
    private static VectorParameter Wall()
    {
        // The face is at 0.45, just 0.05 from his skin, and the normal returned points back at
        // him.
        Ground.Box(new(0.95f, 0, 0), new(1, 9, 9));
        return Vector(-1, 0, 0);
    }

    private void AtLadder(float height, float yaw = 0)
    {
        var ladder = new ContactLadder { m_Top = Vector3.Up * 4 };
        // The half turn makes the ladder face him, 0.45 ahead of the origin.
        m_World.Add(new SceneObject("Ladder", Vector3.Forward * 0.45f, Vector3.Up * 180, components: [ladder]));
        m_Ladder.value = ladder.Transform;
        Place(Vector3.Up * height, yaw);
    }

    private LadderState OnLadder(LadderState climb)
    {
        climb.m_TransformParameter = m_Ladder;
        return Enter(climb);
    }
}
