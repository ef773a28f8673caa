/*
 * Checks hinged, sliding and physics doors through their state, opening fraction and sounds.
 * Templates come from DoorStage and enter the world through Put, and settings that a door needs at
 * its start are changed before that. Most timings sit just before and just after an expected
 * change, so altering a door's speed or time limits means working them out again. Further tests
 * cover the handle, the trigger that works a door, and damaged saves.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.DoorState;

namespace Vantrel.Tests;

public sealed class DoorTests : DoorStage
{
    /// <summary>
    /// Steps run from left to right, and "wait" lasts 1.5 s. A hinged or physics door sounds
    /// "door-close" when it latches, not when it is told to close, and reopening it before that
    /// adds no second "door-open". Sliding doors sound at each call shown. Locking uses the
    /// "unlock" sound too, and repeating a lock or unlocking an unlocked door is silent. A lock put
    /// on an open door does not stop it from reopening before it has latched.
    /// </summary>
    [Theory]
    [InlineData("hinged", "open", Opening, "door-open")]
    [InlineData("hinged", "open wait", Open, "door-open")]
    [InlineData("hinged", "open wait close", Closing, "door-open")]
    [InlineData("hinged", "open wait close wait", Closed, "door-open door-close")]
    [InlineData("hinged", "close", Closed, "")]
    [InlineData("hinged", "lock lock open wait", Closed, "unlock door-locked")]
    [InlineData("hinged", "open wait lock close open wait", Open, "door-open unlock")]
    [InlineData("hinged", "unlock lock unlock open", Opening, "unlock unlock door-open")]
    [InlineData("hinged", "open hide wait show wait", Open, "door-open")]
    [InlineData("sliding", "open open wait", Open, "sliding-door sliding-door")]
    [InlineData("sliding", "open wait close", Closing, "sliding-door sliding-door")]
    [InlineData("sliding", "open close wait", Closed, "sliding-door sliding-door")]
    [InlineData("physical", "open wait", Open, "door-open")]
    [InlineData("physical", "open wait wait wait", Open, "door-open")]
    [InlineData("physical", "open wait close wait", Closed, "door-open door-close")]
    [InlineData("physical", "open wait close wait wait wait wait", Closed, "door-open door-close")]
    [InlineData("physical", "open wait close open wait", Open, "door-open")]
    [InlineData("physical", "lock open wait", Closed, "unlock door-locked")]
    public void ADoorGoesThroughItsStates(string kind, string steps, DoorState state, string sounds)
    {
        var door = Put(Template(kind));
        Dictionary<string, Action> actions = new()
        {
            ["open"] = () => door.Open(),
            ["close"] = door.Close,
            ["lock"] = door.Lock,
            ["unlock"] = door.Unlock,
            ["hide"] = () => door.Object.Active = false,
            ["show"] = () => door.Object.Active = true,
            ["wait"] = () => World.Run(1.5f),
        };

        foreach (var step in steps.Split(' '))
        {
            actions[step]();
            World.RunFrames(2);
        }

        Assert.Equal((state, sounds), (door.state, Heard));
        // The fraction is known at the two ends, so the rows that stop in mid-swing are checked by
        // state and sound alone.
        if (state is Open or Closed)
            Assert.Equal(state == Open ? 1f : 0f, door.normalisedOpen, 0.1f);
    }

    /// <summary>
    /// With both swings present, a user at -2 sends the leaf towards +Z and one at 2 sends it
    /// towards -Z. In the last two rows the swing away from the user is missing, so the door takes
    /// the other one, towards him.
    /// </summary>
    [Theory]
    [InlineData(-2f, true, true, 1f)]
    [InlineData(2f, true, true, -1f)]
    [InlineData(-2f, true, false, -1f)]
    [InlineData(2f, false, true, 1f)]
    public void AHingedDoorOpensAwayFromItsUserIfItCan(float userZ, bool hasPositive, bool hasNegative, float leafZ)
    {
        var door = (KinematicHingeDoor)Template("hinged");
        door.m_PositiveRotationTransform = hasPositive ? door.m_PositiveRotationTransform : null;
        door.m_NegativeRotationTransform = hasNegative ? door.m_NegativeRotationTransform : null;

        Put(door).OpenOrCloseFor(World.SpawnPlayer(Vector3.Forward * userZ));
        World.Run(1f);

        Assert.Equal(leafZ, door.RequireChild("Leaf").Transform.Right.Z, 0.01f);
    }

    [Fact]
    public void AReversedSwingPassesTheFrameAtTheSameRate()
    {
        var door = Put(Template("hinged"));
        door.Open(reverse: true);
        World.Run(0.45f);

        door.Open();
        // Of these 0.9 s, the first half undoes the reverse swing and the second carries the leaf
        // equally far to the other side, about half open. Passing the frame must not latch, or a
        // second "door-open" would be heard.
        World.Run(0.9f);

        Assert.Equal((Opening, "door-open"), (door.state, Heard));
        Assert.Equal(0.5f, door.normalisedOpen, 0.03f);
    }

    /// <summary>
    /// A duration of zero must not upset the progress, and the section without a transform is
    /// passed over. The offset is added to the leaf's own place: (0, 1, 0) plus (1, 0, 0) gives (1,
    /// 1, 0).
    /// </summary>
    [Fact]
    public void ASlidingDoorWithoutDurationIsOpenAfterAFrameAndSkipsMissingSections()
    {
        var leaf = World.Add(new SceneObject("Leaf", Vector3.Up)).Transform;
        var door = World.Add(
            new SlidingDoor { m_OpenDuration = 0f, m_Sections = [new(null, Vector3.One), new(leaf, Vector3.Right)] });

        door.Open();
        World.RunFrames();

        Assert.Equal((Open, new Vector3(1f, 1f, 0f)), (door.state, leaf.LocalPosition));
    }

    [Fact]
    public void ABlockedPhysicsDoorGivesUpAndLatchesWhenItIsPushedShut()
    {
        var door = (PhysicsHingeDoor)Put(Template("physical"));
        door.Open();
        World.Run(2f);
        var wedge = Ground.Box(new(0.3f, 0.5f, 0.4f), new(0.4f));

        door.Close();
        // The two runs bracket a limit of about 5 s: at 4.9 s the door still tries to close, at
        // 5.1 s it has gone back to Open and let go of its motor.
        World.Run(4.9f);
        Assert.Equal(Closing, door.state);
        World.Run(0.2f);
        Assert.Equal((Open, null), (door.state, door.m_Hinge.Motor));

        wedge.Object.DestroyNow();
        // With the motor gone, this push alone moves the leaf. It must latch and sound although
        // nobody called Close again.
        door.m_Hinge.Require<Body>().AngularVelocity = Vector3.Up * 6f;
        World.Run(1.5f);
        Assert.Equal((Closed, "door-open door-close"), (door.state, Heard));
    }

    [Fact]
    public void APhysicsDoorThatCannotLeaveItsFrameLatchesOnceAndStaysClosed()
    {
        var door = Put(Template("physical"));
        // The box begins at z = 0.03, right in front of the leaf, so the door can hardly leave its
        // frame.
        Ground.Box(new(0.4f, 1f, 0.23f), new(0.4f));

        door.Open();
        World.Run(0.45f);
        Assert.Equal(Opening, door.state);
        // Long enough for a second latch or a new attempt to show up in the sounds.
        World.Run(6f);

        Assert.Equal((Closed, "door-open door-close"), (door.state, Heard));
    }

    /// <summary>
    /// An unlocked handle turns by 40 degrees and a locked one rattles by 6. Four frames catch it
    /// near its furthest point, and a second later it must be back at rest.
    /// </summary>
    [Theory]
    [InlineData(false, 40f)]
    [InlineData(true, 6f)]
    public void TheHandleIsPressedOrRattlesAndComesBack(bool locked, float degrees)
    {
        var door = Put(Template("hinged"));
        var handle = door.RequireChild("Handle").Transform;
        if (locked)
            door.LockSilent();

        door.Open();
        World.RunFrames(4);
        Assert.Equal(degrees, handle.LocalAngles.Z, 2f);

        World.Run(1f);
        Assert.Equal(0f, Quaternion.Angle(Quaternion.Identity, handle.LocalRotation), 0.1f);
    }

    [Fact]
    public void ATriggerHoldsItsDoorUntilTheLastPlayerHasLeft()
    {
        // Without a duration the door reaches its end within the 0.1 s that Note waits, so the
        // states show the trigger's decisions and not the travel.
        var door = World.Add(new SlidingDoor { m_OpenDuration = 0f });
        World.Add(new SceneObject("Sensor", Vector3.Up * 5f,
            components: [new BoxCollider { IsTrigger = true }, new DoorTrigger { m_Door = door }]));
        List<DoorState> states = [];
        SceneObject Visitor(string tag) => World.Add(new SceneObject("Visitor", Vector3.Up * 5f,
            components: [new SphereCollider(), new Body { IsKinematic = true }])
        { Tag = tag });

        void Note()
        {
            World.Run(0.1f);
            states.Add(door.state);
        }

        Visitor("Crate");
        Note();
        SceneObject[] players = [Visitor("Player"), Visitor("Player")];
        Note();
        foreach (var player in players)
        {
            // Deactivating a visitor has to count as leaving. The door stays open after the first
            // player goes and closes after the second, so the trigger keeps track of both.
            player.Active = false;
            Note();
        }

        Assert.Equal([Closed, Open, Open, Closed], states);
    }

    [Fact]
    public void ADamagedSaveLeavesStateAndLockAsTheyAre()
    {
        var door = Put(Template("hinged"));
        door.LockSilent();

        // State 17 is rejected and no lock entry is written, so both values must stay as they were
        // before loading.
        door.ReadProperties(SaveData.Write(writer => writer.WriteValue("state", 17)), door.Require<TolvSerializedGameObject>());

        Assert.Equal((Closed, true), (door.state, door.isLocked));
    }
}
