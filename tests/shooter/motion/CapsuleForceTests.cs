/*
 * Checks what changes a character capsule's velocity from outside its own drive: forces, a
 * teleport, turned gravity, and contacts with bodies and other characters. Each test sets up a
 * walker and its surroundings in the TestWorld held by the instance, runs a fixed number of 0.02 s
 * physics steps, then reads velocity, position or a log of calls. xUnit builds a new instance for
 * each case and disposes it afterwards, so the cases share no world. Gaps are small enough that
 * contact falls within the steps that are run.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class CapsuleForceTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// The speeds follow from 500 upward, a mass of 80 and a 0.02 s step: Force gives 500 / 80 *
    /// 0.02 = 0.125, Impulse 500 / 80 = 6.25, Acceleration 500 * 0.02 = 10, and VelocityChange the
    /// full 500.
    /// </summary>
    [Theory]
    [InlineData(ForceKind.Force, false, 0.125f)]
    [InlineData(ForceKind.Impulse, false, 6.25f)]
    [InlineData(ForceKind.Acceleration, false, 10f)]
    [InlineData(ForceKind.VelocityChange, false, 500f)]
    [InlineData(ForceKind.Impulse, true, 0f)]
    public void AForceChangesTheVelocityOfOneStep(ForceKind kind, bool ignored, float speed)
    {
        var capsule = new TestWalker().Drive(Vector3.Zero, gravity: false).Capsule;
        capsule.ignoreExternalForces = ignored;

        capsule.AddForce(new(0, 500, 0), kind);
        m_World.RunSteps();
        Assert.Equal(speed, capsule.velocity.Y, 0.001f);

        // Clearing the flag before the second step shows that an ignored force is dropped, not
        // kept for later; in the other rows this step shows that a force lasts one step.
        capsule.ignoreExternalForces = false;
        m_World.RunSteps();
        Assert.Equal(Vector3.Zero, capsule.velocity);
    }

    [Fact]
    public void ATeleportTurnsTheVelocityAndIsNoMotionItself()
    {
        Ground.Box(new(10, 1, 0.85f), new(4, 4, 1)); // 0.05 into the capsule on arrival
        var walker = new TestWalker(graph: TestWalker.GraphOf(new FallingState()));
        walker.Capsule.gravity = Vector3.Zero;
        walker.Capsule.SetVelocity(new(0, 0, 3));
        m_World.RunSteps(2);

        walker.Capsule.Teleport(new(10, 0, 0), Quaternion.FromAngles(0, 180, 0), relativeRotation: false);
        m_World.RunSteps();

        // Counted as motion, a 10 m jump within one step would read as 500 m/s.
        AssertNear(new(0, 0, -3), walker.Capsule.velocity, 0.001f);
        // The sum is 0.05 pushed out of the box plus 0.06 travelled in one step at 3 m/s.
        AssertNear(new(10, 0, -0.05f - 0.06f), walker.Position, 0.001f);
        AssertNear(Vector3.Back, walker.Capsule.forward);
    }

    [Fact]
    public void NewGravityTurnsItAboutItsMiddleOnceTheLockIsOff()
    {
        var walker = new TestWalker().Drive(Vector3.Zero, gravity: false);
        m_World.RunSteps();
        walker.Capsule.upSmoothing = 1;
        walker.Capsule.lockUpVector = true;
        walker.Capsule.gravity = new(9.8f, 0, 0);
        m_World.RunSteps(10);
        AssertNear(Vector3.Up, walker.Object.Transform.Up);

        walker.Capsule.lockUpVector = false;
        m_World.RunSteps(26); // a quarter turn takes half of the smoothing time

        AssertNear(Vector3.Left, walker.Object.Require<Body>().Rotation * Vector3.Up, 0.001f);
        // The middle stays at (0, 0.9, 0); with up now along -x, the feet end 0.9 to its +x side.
        AssertNear(new(0.9f, 0.9f, 0), walker.Position, 0.001f);
    }

    /// <summary>
    /// The rows fit a push of 20 up to mass 10 that fades evenly to zero at the limit: 105 lies
    /// halfway between 10 and 200, so it gets 10.
    /// </summary>
    [Theory]
    [InlineData(5, 200, 20)]
    [InlineData(105, 200, 10)]
    [InlineData(250, 200, 0)]
    [InlineData(10, 10, 20)]
    [InlineData(11, 10, 0)]
    public void PushesBodiesLessTheHeavierTheyAre(float mass, float massLimit, float acceleration)
    {
        var crate = Put(new Body { Mass = mass, UsesGravity = false, FreezesRotation = true },
            new BoxCollider(), new(0, 0.9f, 0.95f));
        var walker = new TestWalker().Drive(new(0, 0, 4), gravity: false);
        walker.Capsule.m_MaxRigidbodyPushMass = massLimit;

        m_World.RunSteps();

        Assert.True(walker.Capsule.collisionFlags.HasFlag(TolvCharacterCollisionFlags.Front));
        Assert.Equal(acceleration * TestWalker.Step, crate.Velocity.Z, 0.01f);
    }

    [Theory]
    [InlineData(80, 2.5f * TestWalker.Step)]
    [InlineData(81, 0)]
    public void PushesCharactersThatAreNoHeavier(float mass, float speed)
    {
        new TestWalker().Drive(new(0, 0, 4), gravity: false);
        // Two radii of 0.4 leave a gap of 0.05, which the first walker's 0.08 per step closes at
        // once.
        var other = new TestWalker(new(0, 0, 0.85f)).Drive(Vector3.Zero, gravity: false).Capsule;
        other.mass = mass;

        m_World.RunSteps();

        Assert.Equal(speed, other.velocity.Z, 0.001f);
    }

    /// <summary>
    /// The ball's momentum, 10 * 3, acts as a force for one step: 30 * 0.02 / 80 = 0.0075 m/s.
    /// </summary>
    [Theory]
    [InlineData(10, 10 * 3 * TestWalker.Step / Walker.Mass)]
    [InlineData(4, 0)]
    public void OnlyAHeavyBodyKnocksItBack(float mass, float knock)
    {
        var capsule = new TestWalker().Drive(Vector3.Zero, gravity: false).Capsule;
        var ball = new Body { Mass = mass, UsesGravity = false, Velocity = new(0, 0, 3) };
        Put(ball, new SphereCollider { Radius = 0.3f }, new(0, 0.9f, -1), PhysicsFilter.LayerIndex.DynamicProps);

        // The knock lasts one step and the ball needs about five to cross its 0.3 gap, so the peak
        // is kept rather than the last value.
        var fastest = 0f;
        for (var step = 0; step < 10; step++)
        {
            m_World.RunSteps();
            fastest = MathF.Max(fastest, capsule.velocity.Z);
        }

        Assert.Equal(knock, fastest, 0.0005f);
        Assert.Equal(0, capsule.Transform.Position.Z, 0.001f);
    }

    [Fact]
    public void AContactReachesOwnHandlersThenTheOtherSideThenTheEvent()
    {
        var heard = new List<string>();
        var wall = Ground.Box(new(0, 1, 0.95f), new(4, 4, 1));
        wall.Object.With(new Listener("wall", heard), new Listener("disabled", heard) { Enabled = false });
        var walker = new TestWalker(extras: [new Listener("own", heard)]).Drive(new(0, 0, 4), gravity: false);
        walker.Capsule.onControllerHit += hit => heard.Add(hit.collider == wall ? "event" : "wrong collider");

        m_World.RunSteps();

        Assert.Equal(["own", "wall", "event"], heard);
    }

    private sealed class Listener(string name, List<string> heard) : Component, ITolvCharacterControllerHitHandler
    {
        public void OnTolvCharacterControllerHit(TolvCharacterControllerHit hit) => heard.Add(name);
    }
}
