/*
 * Checks how the capsule moves through solid surroundings: floors, steps, slopes, walls and
 * ceilings, being pushed out of overlaps, and the casts made from it. Walkers are either driven at
 * a fixed velocity, which makes the end position plain arithmetic, or walk by input through their
 * normal states. Several cases run on both plain and triangle ground, because both must give the
 * same outcome. The numbers rest on a 0.02 s step, a radius of 0.4 and a height of 1.8.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class CapsuleSweepTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void CrossesAFlatFloorWithoutLosingSpeed(bool triangles)
    {
        Ground.Floor(triangles);
        var walker = new TestWalker().Drive(new(3, 0, 3)); // along the triangles' seams and over their corners

        for (var step = 1; step <= 100; step++)
        {
            // Velocity and grounding are checked after each step, since a snag on a seam that
            // lasts one step would hardly show in the end position.
            m_World.RunSteps();
            AssertNear(new(3, 0, 3), walker.Capsule.velocity, 0.01f);
            Assert.True(walker.Capsule.isGrounded);
        }
        AssertNear(new(6, 0, 6), walker.Position, 0.002f);
    }

    /// <summary>
    /// The limit lies between 0.29 and 0.35. A step that is too high must leave him on the floor
    /// before it, still in the Walk state.
    /// </summary>
    [Theory]
    [InlineData(0.2f, false, true)]
    [InlineData(0.2f, true, true)]
    [InlineData(0.29f, false, true)]
    [InlineData(0.29f, true, true)]
    [InlineData(0.35f, false, false)]
    [InlineData(0.35f, true, false)]
    public void ClimbsStepsUpToItsLimit(float height, bool triangles, bool climbs)
    {
        Ground.Floor(triangles);
        Ground.Ledge(height, triangles);
        var walker = new TestWalker();

        walker.Walk(forward: 1);
        m_World.RunSteps(75);

        Assert.Equal(climbs ? height : 0, walker.Position.Y, 0.002f);
        Assert.Equal(climbs, walker.Position.Z > 4.5f);
        Assert.Equal("Walk", walker.State);
    }

    [Fact]
    public void ClimbingAStepIsNoPartOfTheVelocity()
    {
        Ground.Floor();
        Ground.Ledge(0.2f);
        var walker = new TestWalker().Drive(new(0, 0, 4));

        // Stopping at the first step that lifts him catches the climb in the raw velocity: a rise
        // of over 0.01 within 0.02 s is more than 0.5 m/s.
        m_World.RunUntil(() => walker.Position.Y > 0.01f);

        Assert.True(walker.Capsule.rawVelocity.Y > 0.5f);
        AssertNear(new(0, 0, 4), walker.Capsule.velocity, 0.25f);
    }

    [Theory]
    [InlineData(0.3f, false, true)]
    [InlineData(0.3f, true, true)]
    [InlineData(0.02f, false, false)]
    public void SnappingKeepsItOnTheGroundDownAStep(float snapHeight, bool triangles, bool staysGrounded)
    {
        Ground.Floor(triangles);
        Ground.Ledge(0.2f, triangles);
        var walker = new TestWalker(new(0, 0.2f, 2)).Drive(new(0, 0, -4));
        walker.Capsule.groundSnapHeight = snapHeight;

        var grounded = true;
        for (var step = 0; step < 30; step++)
        {
            m_World.RunSteps();
            // One airborne step is enough to clear the flag for good, so a short hop over the edge
            // is not hidden by a later landing.
            grounded &= walker.Capsule.isGrounded;
        }

        Assert.Equal(staysGrounded, grounded);
    }

    [Theory]
    [InlineData(30, true)]
    [InlineData(50, false)]
    [InlineData(70, false)]
    public void WalksUpSlopesBelowItsLimit(float degrees, bool climbs)
    {
        Ground.Floor();
        Ground.Slope(degrees);
        var walker = new TestWalker();

        walker.Walk(forward: 1);
        m_World.RunSteps(100);

        Assert.InRange(walker.Position.Y, climbs ? 2f : -0.002f, climbs ? 4f : 0.05f);
        Assert.True(walker.Capsule.isGrounded);
        // The angle is checked just for the slope he climbs, because on the steeper ones he stays
        // at the foot.
        if (climbs)
            Assert.Equal(degrees, Vector3.Angle(walker.Capsule.groundSurfaceNormal, Vector3.Up), 0.01f);
    }

    [Theory]
    [InlineData(30, 1, false)]
    [InlineData(50, 1, false)]
    [InlineData(50, 0, true)]
    public void FrictionDecidesWhetherItSlipsDownASlope(float degrees, float friction, bool slips)
    {
        Ground.Slope(degrees);
        // The slope's surface is at 10 * tan(degrees) here. On 50 degrees a resting capsule has
        // its feet 0.4 / cos(50) - 0.4 = 0.22 above the surface below them, so 0.3 starts him
        // clear of it.
        var walker = new TestWalker(new(0, 10 * MathF.Tan(degrees * Maths.DegreesToRadians) + 0.3f, 11));
        walker.Capsule.slopeFriction = friction;
        // He drops and settles first, so that the landing is not taken for slipping.
        m_World.RunSteps(40);
        var before = walker.Position;

        m_World.RunSteps(50);

        Assert.Equal(slips, Vector3.Distance(before, walker.Position) > 0.02f);
    }

    [Theory]
    [InlineData(0, TolvCharacterCollisionFlags.Front)]
    [InlineData(90, TolvCharacterCollisionFlags.Left)]
    [InlineData(180, TolvCharacterCollisionFlags.Back)]
    [InlineData(270, TolvCharacterCollisionFlags.Right)]
    public void SlidesAlongAWallAndTellsWhichSideTouched(float yaw, TolvCharacterCollisionFlags side)
    {
        Ground.Floor();
        Ground.Box(new(0, 2, 1.5f), new(40, 4, 1));
        var walker = new TestWalker().Drive(new(2, 0, 2));
        walker.Capsule.AddYawOffset(yaw);

        m_World.RunSteps(50);

        // One second at 2 m/s along x is kept in full, while z stops where the skin meets the
        // wall's face at 1.
        AssertNear(new(2, 0, 1 - Walker.Radius), walker.Position, 0.003f);
        // Exact equality also rules out extra sides. At yaw 90 he faces +x, which puts the wall at
        // +z on his left.
        Assert.Equal(side | TolvCharacterCollisionFlags.Below, walker.Capsule.collisionFlags);
    }

    [Fact]
    public void AFlatCeilingTakesOnlyTheUpwardPartOfAMove()
    {
        Ground.Box(new(0, 2.5f, 0), new(40, 1, 40));
        var walker = new TestWalker().Drive(new(0, 3, 2), gravity: false);

        m_World.RunSteps(10);

        // His head has 0.2 to rise before the underside at 2, while the forward part goes on for
        // ten steps of 0.04.
        AssertNear(new(0, 2 - Walker.Height, 0.4f), walker.Position, 0.002f);
        Assert.Equal(TolvCharacterCollisionFlags.Above, walker.Capsule.collisionFlags);
    }

    /// <summary>
    /// At 200 m/s a step covers 4 m, far more than the wall's 0.01, so checking just the end of a
    /// move would miss it. Without collisions, five steps reach 20.
    /// </summary>
    [Theory]
    [InlineData(true, 0.6f)]
    [InlineData(false, 20f)]
    public void AThinWallStopsAnySpeedUnlessCollisionsAreOff(bool collides, float reached)
    {
        Ground.Box(new(0, 1, 1.005f), new(4, 4, 0.01f));
        var walker = new TestWalker().Drive(new(0, 0, 200), gravity: false);
        walker.Capsule.collisionsEnabled = collides;

        m_World.RunSteps(5);

        Assert.Equal(reached, walker.Position.Z, 0.002f);
    }

    [Theory]
    [InlineData(float.NaN)]
    [InlineData(float.PositiveInfinity)]
    public void AMoveThatIsNotFiniteIsRefused(float speed)
    {
        var walker = new TestWalker().Drive(new(speed, 0, 0));

        m_World.RunSteps(2);

        // Refusing the whole move keeps the position finite; a NaN once added to it would stay
        // there.
        Assert.Equal(Vector3.Zero, walker.Position);
    }

    [Fact]
    public void EachPassOutOfAWallAddsThePushesBeforeIt()
    {
        Ground.Box(new(0, 1, 0.65f), new(4, 4, 1)); // 0.25 into the capsule
        var walker = new TestWalker().Drive(Vector3.Zero, gravity: false);

        m_World.RunSteps();

        // The sum fits a first push of 0.1 and a second of 0.2 that includes the first. One push
        // falls short of the 0.25 overlap, and two end 0.05 beyond it.
        Assert.Equal(-(0.1f + 0.2f), walker.Position.Z, 0.001f);
        AssertNear(Vector3.Zero, walker.Capsule.velocity);
    }

    [Fact]
    public void CastsStartFromTheCapsuleAndMeasureFromItsSurface()
    {
        Ground.Box(new(2.5f, 0.5f, 0), new(1, 1, 4)); // a low wall 2 m to the right
        var capsule = new TestWalker().Drive(Vector3.Zero, gravity: false).Capsule;
        capsule.AddYawOffset(90);
        m_World.RunSteps(2);
        var ahead = Vector3.Forward * 3;

        // The height is a fraction of the capsule's: 0.5 is 0.9 m, below the wall's top at 1, and
        // 0.6 is 1.08 m, above it.
        Assert.True(capsule.RayCast(0.5f, ahead, CastSpace.Self, -1));
        Assert.False(capsule.RayCast(0.6f, ahead, CastSpace.Self, -1));
        // In world space the same vector points along +z, past the wall.
        Assert.False(capsule.RayCast(0.5f, ahead, CastSpace.World, -1));
        Assert.False(capsule.SphereCast(1, ahead, CastSpace.Self, -1));
        Assert.False(capsule.CapsuleCast(Vector3.Zero, CastSpace.Self, -1));
        Assert.True(capsule.SphereCast(0, ahead, CastSpace.Self, out var sphere, -1, TriggerMode.Never));
        Assert.True(capsule.CapsuleCast(ahead, CastSpace.Self, out var whole, -1, TriggerMode.Never));
        // The wall's face is 2 from the axis, less the radius of 0.4.
        Assert.Equal(1.6f, sphere.Distance, 0.001f);
        Assert.Equal(1.6f, whole.Distance, 0.001f);
    }
}
