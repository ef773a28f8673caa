/*
 * Runs small scenes in a TestWorld and checks which contact hooks fire and how bodies react. The
 * tests place colliders through Things, hang a ContactLog on objects whose news counts, step the
 * world, then compare what was logged or where a body ended up. The world has to exist before
 * anything is placed, which the field initialiser ensures, and Dispose ends it after each case.
 */
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class ContactTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData("moves out")]
    [InlineData("is switched off")]
    [InlineData("is deactivated")]
    [InlineData("is destroyed")]
    [InlineData("loses the trigger")]
    public void AKinematicVisitorEntersStaysAndLeavesWhenIt(string leaves)
    {
        var zone = Put(new BoxCollider { IsTrigger = true }, at: new(5, 0, 0)).Object.Add(new ContactLog());
        Put(new BoxCollider(), at: new(5, 0, 0)); // static in static is no news
        var visitor = Put(new Body { IsKinematic = true }, new CapsuleCollider());
        var heard = visitor.Object.Add(new ContactLog());

        visitor.MoveTo(new(5, 0, 0));
        // The first step brings entered and the second stayed. After the switch, two more steps
        // must bring left just once.
        m_World.RunSteps(2);
        switch (leaves)
        {
            case "moves out": visitor.Position = default; break;
            case "is switched off": visitor.Require<Collider>().Enabled = false; break;
            case "is deactivated": visitor.Object.Active = false; break;
            case "is destroyed": visitor.Object.DestroyNow(); break;
            default: zone.Object.Active = false; break;
        }
        m_World.RunSteps(2);

        Assert.Equal(["entered", "stayed", "left"], zone.Lines);
        // A destroyed visitor hears no left itself, so its log stops at two lines while the zone
        // still gets three.
        Assert.Equal(zone.Lines.Take(visitor.Exists() ? 3 : 2), heard.Lines);
    }

    [Fact]
    public void AListenerMayRemoveVisitorsAndThoseWhoNeverEnteredDoNotLeave()
    {
        Body[] visitors = [.. Enumerable.Range(0, 3).Select(_ => Put(new Body { IsKinematic = true }, new SphereCollider()))];
        var zone = Put(new BoxCollider { IsTrigger = true }).Object.Add(new ContactLog());
        // The first entry destroys all three visitors, so the two not yet announced must cause
        // neither entered nor left.
        zone.Entered = _ => Array.ForEach(visitors, visitor => visitor.Object.DestroyNow());

        m_World.RunSteps(3);

        Assert.Equal(["entered", "left"], zone.Lines);
    }

    [Fact]
    public void ALandingOnManyTrianglesIsOneCollisionWithTheSpeedOfImpact()
    {
        var floor = Put(new MeshCollider { Mesh = Grid(40, 0.5f, (_, _) => 0f), Friction = 0 }).Object.Add(new ContactLog());
        var crate = Put(new Body { Velocity = new(3, 0, 0) }, new BoxCollider(), at: new(-6, 1, 0)).Object.Add(new ContactLog());

        m_World.RunSteps(100);

        var landing = Assert.Single(crate.Collisions);
        AssertNear(Vector3.Up, landing.Normal, 1e-2f);
        // The crate's underside drops 0.5, so it lands at about 3.13. The velocity is the floor's
        // as seen from the crate, hence -3 along X and a positive Y.
        AssertNear(new(-3, MathF.Sqrt(2 * 9.81f * 0.5f), 0), landing.RelativeVelocity, 0.25f);
        Assert.Equal(-landing.Normal, Assert.Single(floor.Collisions).Normal);
        Assert.Equal(0f, crate.Transform.Position.X, 0.3f);
    }

    [Fact]
    public void ABouncingBallCollidesAgainAndAgain()
    {
        Named("floor");
        var ball = Put(new Body(), new SphereCollider { Bounce = 0.8f }, at: new(0, 2.5f, 0));
        var log = ball.Object.Add(new ContactLog());

        // Velocity is also negative in the first fall, so the count is needed to stop just past
        // the top of the rebound. A drop of 2 with 0.8 of the speed kept rises 2 * 0.64 = 1.28,
        // which puts the centre near 1.78.
        m_World.RunUntil(() => log.Collisions.Count == 1 && ball.Velocity.Y < 0);
        Assert.Equal(0.5f + 2 * 0.8f * 0.8f, ball.Position.Y, 0.15f);
        m_World.RunUntil(() => log.Collisions.Count == 2, seconds: 1);
    }

    [Theory]
    [InlineData("nothing", false)]
    [InlineData("matrix", true)]
    [InlineData("layer", true)]
    [InlineData("ignored", true)]
    [InlineData("trigger", true)]
    [InlineData("switched off", true)]
    [InlineData("moved", true)]
    public void ASleeperFallsWhenItsSupportNoLongerMeetsIt(string change, bool falls)
    {
        // Layers 12 and 5 are kept apart from the start, so the layer case only has to move the
        // floor from 0 to 5.
        Physics.SetLayersMeet(12, 5, false);
        var floor = Named("floor");
        var crate = Put(new Body(), new BoxCollider(), at: new(0, 0.5f, 0), layer: 12);
        m_World.RunSteps(5);
        m_World.RunUntil(() => crate.IsAsleep);

        switch (change)
        {
            case "matrix": Physics.SetLayersMeet(0, 12, false); break;
            case "layer": floor.Object.Layer = 5; break;
            case "ignored": floor.Ignore(crate.Require<Collider>()); break;
            case "trigger": floor.IsTrigger = true; break;
            case "switched off": floor.Enabled = false; break;
            case "moved": floor.Transform.Position = new(20, 0, 0); break;
        }
        m_World.Run(1);

        // At rest the centre is at 0.5, and a second of free fall takes it about 4.9 lower, so -1
        // separates the outcomes.
        Assert.Equal(falls, crate.Position.Y < -1);
    }
}
