/*
 * Checks the conditions of a motion graph one at a time, with no transition around them. A case
 * arranges the ground, the walker or a parameter, builds a condition and hands it to Holds, which
 * binds it to the shared walker and asks it against that walker's current state; the pitch test
 * does the same by hand for a player. Where physics matters, world steps run before the question
 * is put. xUnit builds a new instance for each case, so world and walker start fresh and Dispose
 * ends the world afterwards.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.ComparisonType;

namespace Vantrel.Tests;

using Direction = Vantrel.Shooter.DirectionCondition.ComparisonType;
using Filter = Vantrel.Shooter.CollisionFlagsCondition.FilterType;
using HeightMode = Vantrel.Shooter.CharacterHeightCondition.HeightMode;
using Measure = Vantrel.Shooter.VectorCondition.VectorComponent;
using Sides = Vantrel.Shooter.TolvCharacterCollisionFlags;
using Velocity = Vantrel.Shooter.VelocityCondition.VelocityType;

public sealed class MotionConditionTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in textual order, so the world exists before the walker is built.
    /// </summary>
    private readonly TestWorld m_World = new();
    private readonly TestWalker m_Walker = new();

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// The equality rows need a tolerance that grows with the values: 0.0005 off 1000 still counts
    /// as equal and 0.002 does not, while 0.000001 already differs from 0.
    /// </summary>
    [Theory]
    [InlineData(1000.0005f, EqualTo, 1000, true)]
    [InlineData(1000.002f, EqualTo, 1000, false)]
    [InlineData(0.000001f, NotEqualTo, 0, true)]
    [InlineData(2f, GreaterThan, 2, false)]
    [InlineData(2f, GreaterOrEqual, 2, true)]
    [InlineData(1f, LessThan, 2, true)]
    [InlineData(3f, LessOrEqual, 2, false)]
    [InlineData(null, NotEqualTo, 2, false)]
    public void ComparesAParameterWithAConstant(float? value, ComparisonType comparison, float constant, bool holds)
    {
        // A null row leaves the condition without a parameter. It must then answer false even to
        // NotEqualTo, which a missing value might seem to satisfy.
        var parameter = value == null ? null : new FloatParameter { m_StartingValue = value.Value };

        Assert.Equal(holds, Holds(new FloatCondition
        {
            m_Property = parameter,
            m_ComparisonType = comparison,
            m_CompareValue = constant,
        }));
    }

    [Theory]
    [InlineData(3, GreaterThan, true)]
    [InlineData(2, GreaterThan, false)]
    [InlineData(null, NotEqualTo, false)]
    public void ComparesACountWithTwo(int? count, ComparisonType comparison, bool holds)
    {
        var parameter = count == null ? null : new IntParameter { m_StartingValue = count.Value };

        Assert.Equal(holds,
            Holds(new IntCondition { m_Property = parameter, m_ComparisonType = comparison, m_CompareValue = 2 }));
    }

    /// <summary>
    /// The velocity (3, -12, -4) gives whole numbers: its length is 13, its horizontal part is 5,
    /// and on a flat floor the speed along the ground is that same 5. The walker faces along z, so
    /// the yaw component keeps its sign at -4.
    /// </summary>
    [Theory]
    [InlineData(Velocity.CharacterSpeed, 13)]
    [InlineData(Velocity.HorizontalSpeed, 5)]
    [InlineData(Velocity.VerticalVelocity, -12)]
    [InlineData(Velocity.GroundSpeed, 5)]
    [InlineData(Velocity.YawVelocity, -4)]
    public void MeasuresTheVelocity(Velocity measure, float expected)
    {
        // The step comes before SetVelocity and none follows it, so the condition reads the
        // velocity exactly as set.
        Ground.Floor();
        m_World.RunSteps();
        m_Walker.Capsule.SetVelocity(new(3, -12, -4));

        Assert.True(Holds(
            new VelocityCondition { m_VelocityType = measure, m_ComparisonType = EqualTo, m_CompareValue = expected }));
    }

    [Theory]
    [InlineData(Direction.YawVsVector, 1, false)]
    [InlineData(Direction.YawVsHorizontal, 1, true)]
    [InlineData(Direction.YawVsHorizontal, 0.004f, false)] // too short to have a direction
    [InlineData(Direction.VelocityVsHorizontal, 1, false)] // standing still
    [InlineData(Direction.InputVsHorizontal, -1, true)]
    public void ComparesDirections(Direction comparison, float length, bool holds)
    {
        m_Walker.Walk(forward: -1);
        // At length 1 this vector rises about 63 degrees from straight ahead, too far for
        // YawVsVector, but flattened it is (0, 0, 1) and matches the yaw. At length -1 it flattens
        // to (0, 0, -1), which matches the backward input. No step runs, so that input has not yet
        // become a velocity.
        var steep = new VectorParameter { m_StartingValue = new Vector3(0, 2, 1) * length };

        Assert.Equal(holds, Holds(new DirectionCondition { m_VectorParameter = steep, m_Comparison = comparison }));
    }

    /// <summary>
    /// The default slope limit has to lie between 40 and 50 degrees for the first two rows to
    /// differ. The third row starts 30 m up: thirty steps of 0.02 s are a fall of less than 2 m, so
    /// the walker is still in the air over the same steep ground.
    /// </summary>
    [Theory]
    [InlineData(40, 0.3f, false)]
    [InlineData(50, 0.3f, true)]
    [InlineData(50, 30f, false)]
    public void SteepGroundOnlyCountsWhileStandingOnIt(float degrees, float above, bool holds)
    {
        Ground.Slope(degrees);
        m_Walker.Capsule.Teleport(new(0, 5 * MathF.Tan(degrees * Maths.DegreesToRadians) + above, 6), Quaternion.Identity, false);
        m_World.RunSteps(30);

        // On an even slope the normal at the contact and the normal of the surface agree, so both
        // conditions must give the same answer. The ledge test below covers the place where they
        // part.
        Assert.Equal((holds, holds), (Holds(new GroundNormalCondition()), Holds(new GroundSurfaceNormalCondition())));
    }

    [Theory]
    [InlineData(Sides.Front | Sides.Below, Filter.Include, true)]
    [InlineData(Sides.Left, Filter.Include, false)]
    [InlineData(Sides.Left, Filter.Exclude, false)] // it shares the side flag with the front
    [InlineData(Sides.Above, Filter.Exclude, true)]
    public void AsksWhatAWalkerAtAWallTouches(Sides sides, Filter filter, bool holds)
    {
        Ground.Floor();
        Ground.Ledge(3);
        // Forty steps give the walker time to reach the wall and stay pressed against it, so that
        // he touches something in front and something below at once.
        m_Walker.Walk(forward: 1);
        m_World.RunSteps(40);

        Assert.Equal(holds, Holds(new CollisionFlagsCondition { m_Filter = sides, m_FilterType = filter }));
    }

    [Theory]
    [InlineData(Measure.magnitude, -13)] // lengths are compared squared
    [InlineData(Measure.characterHorizontal, 5)]
    [InlineData(Measure.characterUp, -12)]
    [InlineData(Measure.z, 4)]
    public void MeasuresAVector(Measure measure, float expected)
    {
        // The length is 13, the horizontal part 5, the upward part -12. The comparison type is
        // left at its default here, so these rows rely on it.
        var vector = new VectorParameter { m_StartingValue = new(3, -12, 4) };

        Assert.True(Holds(new VectorCondition { m_Property = vector, m_What = measure, m_CompareValue = expected }));
    }

    [Fact]
    public void TheFirstParameterAndTheTimeSinceAStampStandOnTheLeft()
    {
        FloatParameter half = new() { m_StartingValue = 0.5f }, two = new() { m_StartingValue = 2 };
        IntParameter zero = new(), one = new() { m_StartingValue = 1 };
        SwitchParameter off = new(), on = new() { m_StartingValue = true };
        // After one second the stamp of 0.5 lies 0.5 s in the past. The default comparison
        // therefore holds against 0.4 and fails against 0.6.
        m_World.Run(1);

        Assert.True(Holds(new CompareFloatsCondition { m_PropertyA = half, m_PropertyB = two, m_Comparison = LessThan }));
        Assert.True(Holds(new CompareIntsCondition { m_PropertyA = one, m_PropertyB = zero, m_Comparison = GreaterThan }));
        Assert.True(Holds(new CompareSwitchesCondition { m_PropertyA = on, m_PropertyB = off, m_Comparison = NotEqualTo }));
        Assert.True(Holds(new CompareTimeCondition { m_TimeValue = half, m_CompareValue = 0.4f }));
        Assert.False(Holds(new CompareTimeCondition { m_TimeValue = half, m_CompareValue = 0.6f }));
    }

    [Fact]
    public void TheEdgeOfALedgeIsASlopeToTheContactButNotToTheSurface()
    {
        Ground.Ledge(1);
        // The walker is set down at the brink, so the round end of the capsule comes to rest on
        // the edge. There the contact normal tilts by more than 10 degrees, while the surface
        // normal still belongs to the level top.
        m_Walker.Capsule.Teleport(new(0, 1.05f, 0.85f), Quaternion.Identity, false);
        m_World.RunUntil(() => m_Walker.Capsule.isGrounded);

        Assert.True(Holds(new GroundNormalCondition { m_SlopeAngle = 10 }));
        Assert.False(Holds(new GroundSurfaceNormalCondition { m_SlopeAngle = 10 }));
    }

    [Fact]
    public void AWalkerAtAWallWantsAVelocityThatHeDoesNotHave()
    {
        Ground.Floor();
        Ground.Ledge(3);
        m_Walker.Walk(forward: 1);
        m_World.RunSteps(40);

        // The blocked walker keeps asking for forward speed, so the target exceeds 0.1 while the
        // velocity he really has does not. Both conditions use their default comparison.
        Assert.True(Holds(new TargetVelocityCondition { m_VelocityType = Velocity.YawVelocity, m_CompareValue = 0.1f }));
        Assert.False(Holds(new VelocityCondition { m_VelocityType = Velocity.YawVelocity, m_CompareValue = 0.1f }));
    }

    [Theory]
    [InlineData(HeightMode.Multiplier, 0.75f)]
    [InlineData(HeightMode.ActualHeight, 0.75f * Walker.Height)]
    public void MeasuresTheHeight(HeightMode mode, float expected)
    {
        var condition = new CharacterHeightCondition { m_HeightMode = mode, m_ComparisonType = EqualTo, m_CompareTo = expected };
        Ground.Floor();
        m_World.RunSteps(2);
        // Asking first at full height proves that the later true answer comes from the change of
        // height. The same condition object is asked again after Holds has bound it anew.
        Assert.False(Holds(condition));

        m_Walker.Motion.SetHeightMultiplier(0.75f, 0f);
        m_World.RunSteps(5);

        Assert.True(Holds(condition));
    }

    [Theory]
    [InlineData(30, true)]
    [InlineData(10, false)]
    [InlineData(-30, false)]
    public void AsksHowFarThePlayerLooksUp(float degreesUp, bool holds)
    {
        // The limit is 20 degrees upwards: 30 passes, 10 falls short, and looking 30 down counts
        // as -30.
        var condition = new PitchCondition { m_ComparisonType = GreaterThan, m_CompareValue = 20 };
        Assert.False(Holds(condition)); // a walker has no aim
        var motion = m_World.Add(TestWalker.Player()).Require<MotionController>();
        // The step comes before the aim controller and the current state are used, and both are
        // dereferenced without a null check.
        m_World.RunSteps();

        // The aim takes a negative pitch for looking up, whereas the condition counts up as
        // positive, hence the changed sign.
        motion.aimController!.AddRotation(0, -degreesUp);
        m_World.RunSteps();

        // Holds has bound the condition to the walker, so it has to be bound to the player before
        // it can read that aim.
        condition.Initialise(motion);
        Assert.Equal(holds, condition.CheckCondition(motion.currentState!));
    }

    /// <summary>
    /// Initialise must come before CheckCondition, because it tells the condition which controller
    /// to read. It runs on each call, so a condition may be asked repeatedly.
    /// </summary>
    private bool Holds(MotionGraphCondition condition)
    {
        condition.Initialise(m_Walker.Motion);
        return condition.CheckCondition(m_Walker.Motion.currentState!);
    }
}
