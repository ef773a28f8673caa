/*
 * Checks hinge and ball joints by letting a TestWorld run for some seconds and reading angles,
 * speeds and positions afterwards. Bodies come from Things and get their joint added after they
 * are placed. A joint without ConnectedTo holds its body to a fixed place in the world.
 */
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class JointTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void AMotorWakesItsDoorAndTurnsItToLimitsThatChange()
    {
        // The box is shifted by half its depth, so the object's position lies on the door's edge
        // and serves as the hinge line.
        var door = Put(new Body { Mass = 20 }, new BoxCollider { Size = new(0.05f, 2, 1), Center = new(0, 0, 0.5f) },
            at: new(3, 1, 0));
        var hinge = door.Object.Add(new HingeJoint { Limits = (0, 90) });
        m_World.Run(3);
        Assert.True(door.IsAsleep);

        hinge.Motor = new(Speed: 60, Strength: 50);
        m_World.Run(1);
        Assert.Equal(60f, hinge.Speed, 1f);
        m_World.Run(3);
        Assert.Equal(90f, hinge.Angle, 3f);
        // A quarter turn carries the local centre (0, 0, 0.5) to (0.5, 0, 0), seen from the hinge
        // at (3, 1, 0).
        AssertNear(new(3.5f, 1, 0), door.CenterOfMass, 0.04f);

        // Switched off and on, it still counts from the closed door.
        hinge.Enabled = false;
        hinge.Enabled = true;
        (hinge.Limits, hinge.Motor) = ((-30, 0), new(-120, 50));
        m_World.Run(3);
        Assert.Equal(-30f, hinge.Angle, 3f);
    }

    [Fact]
    public void AnArmOnABallJointDroopsToItsCone()
    {
        // The capsule's centre lies 1 ahead of the joint, so gravity swings it down. The drag lets
        // it settle within the three seconds.
        var arm = Put(new Body { AngularDrag = 3 },
            new CapsuleCollider { Radius = 0.1f, Axis = Vector3.Forward, Center = Vector3.Forward });
        arm.Object.Add(new BallJoint { Axis = Vector3.Forward, MaxSwing = 40 });

        m_World.Run(3);

        Assert.Equal(40f, Vector3.Angle(Vector3.Forward, arm.Transform.Forward), 3f);
        AssertNear(default, arm.Position, 0.01f);
    }

    [Fact]
    public void JoinedBodiesOverlapInPeaceAndPartWhenOneIsDestroyed()
    {
        var holder = Put(new Body { IsKinematic = true }, new BoxCollider());
        var held = Put(new Body(), new BoxCollider(), at: new(0.5f, 0, 0));
        // The unit boxes overlap by half, and without the joint the contact would push them apart.
        held.Object.Add(new HingeJoint { ConnectedTo = holder });
        m_World.Run(1);
        AssertNear(new(0.5f, 0, 0), held.Position, 0.01f);

        holder.Object.Destroy();
        m_World.Run(1);

        Assert.True(held.Position.Y < -3);
    }
}
