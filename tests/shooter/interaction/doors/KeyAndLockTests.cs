/*
 * Checks how keys, locks and key pickups work together. Carrying gives a player a KeyRing, and the
 * locks compare the codes on it with their own ids when he uses them or stands in their zone.
 * Tests read the outcome from the door, the tooltip, the sounds and whether an object can still be
 * used. The last ones cover the ring itself: how pickups add to it and what a save restores.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class KeyAndLockTests : DoorStage
{
    /// <summary>
    /// The single id and the list both count, and one match is enough. Codes are case-sensitive, so
    /// "A" does not open "a". The last row shows that "demo_lock", which opens a lock left at its
    /// defaults, is no use once other ids are set.
    /// </summary>
    [Theory]
    [InlineData("", "b,a", "a", true)]
    [InlineData("", "b,a", "A", false)]
    [InlineData("", "a", null, false)]
    [InlineData("old", "a", "old", true)]
    [InlineData("", "a", "demo_lock", false)]
    public void EveryKindOfLockWantsOneOfItsKeys(string single, string ids, string? held, bool opens)
    {
        var player = held == null ? Carrying() : Carrying(Ring(held));
        var (door, gate, used) = (Put(Template("hinged")), World.Add(new SlidingDoor()), false);
        var lever = World.Add(new LockedInteractiveObject { m_LockID = single, m_LockIds = ids.Split(',') });
        var opener = World.Add(new LockedDoorInteractiveObject { m_Door = door, m_LockID = single, m_LockIds = ids.Split(',') });
        // The zone is laid over the player, so he is inside it without walking. Moving it away
        // later counts as his leaving and must close the gate.
        var zone = World.Add(new LockedDoorTrigger { m_Door = gate, m_LockID = single, m_LockIds = ids.Split(',') },
            player.Transform.Position).Object.With(new BoxCollider { IsTrigger = true });
        lever.onUsed += () => used = true;

        lever.Interact(player);
        opener.Interact(player);
        World.Run(2f);

        Assert.Equal((opens, opens, opens), (used, !door.isLocked, gate.state == DoorState.Open));
        zone.Transform.Position = Vector3.Up * 9f;
        World.Run(2f);
        Assert.Equal(DoorState.Closed, gate.state);
    }

    [Theory]
    [InlineData(false, DoorState.Closed)]
    [InlineData(true, DoorState.Opening)]
    public void AKeyUnlocksAndBringsTheAuthoredActionBack(bool opensOnUnlock, DoorState state)
    {
        var door = Put(Template("hinged"));
        var opener = World.Add(
            new LockedDoorInteractiveObject { m_Door = door, m_TooltipAction = "Open", m_OpenOnUnlock = opensOnUnlock });
        // Adding the opener has locked the door and replaced the authored "Open". Unlocking brings
        // that text back, and the door itself moves in the second row alone.
        Assert.Equal("Unlock", opener.tooltipAction);

        opener.Interact(Carrying(Ring("demo_lock")));

        Assert.Equal((state, "Open"), (door.state, opener.tooltipAction));
    }

    /// <summary>
    /// A blank lock id, a missing door and a keypad that does not start locked each switch their
    /// object off. The opener with a blank id but a door keeps its authored tooltip and answers
    /// "door-locked", even to a ring with the same blank code.
    /// </summary>
    [Fact]
    public void LocksThatCannotWorkSaySoFromTheStart()
    {
        var lever = World.Add(new LockedInteractiveObject { m_LockID = " " });
        var doorless = World.Add(new LockedDoorInteractiveObject());
        var keypad = World.Add(new KeypadInteractiveObject { m_Door = World.Add(new SlidingDoor()), m_StartLocked = false });
        var keyless = World.Add(
            new LockedDoorInteractiveObject { m_Door = Put(Template("hinged")), m_LockID = " ", m_TooltipAction = "Open" });

        keyless.Interact(Carrying(Ring(" ")));

        Assert.Equal((false, false, false), (lever.interactable, doorless.interactable, keypad.interactable));
        Assert.Equal(("Open", "door-locked"), (keyless.tooltipAction, Heard));
        Assert.Contains(World.Logged,
            line => line.Contains("LockedInteractiveObject has invalid lock ID. Disabling interaction."));
    }

    /// <summary>
    /// The template's "gift" is merged in all rows, but what makes the pickup disappear is a new
    /// ring or a new code of its own. A player who already has "red" gains "gift" and the pickup
    /// stays.
    /// </summary>
    [Theory]
    [InlineData(null, "gift red", false)]
    [InlineData("blue", "blue gift red", false)]
    [InlineData("red", "gift red", true)]
    public void APickupIsTakenWhenItBringsARingOrOneOfItsOwnKeys(string? held, string after, bool stays)
    {
        var player = held == null ? Carrying() : Carrying(Ring(held));
        var pickup = World.Add(new KeyRingPickup { m_KeyRingPrefab = Ring("gift"), m_KeyCodes = ["red"] });

        pickup.Trigger(player);
        World.RunFrames();

        // Sorted, because the order in which codes were added is not part of the rule.
        Assert.Equal((after, stays), (string.Join(' ', player.inventory!.GetKeyRing()!.GetKeys().Order()), pickup.Exists()));
    }

    [Fact]
    public void APickupWithoutATemplateComplainsAndDoesNothing()
    {
        var pickup = World.Add(new KeyRingPickup());
        var player = Carrying(Ring());

        pickup.Trigger(player);

        Assert.Contains("Key ring pickup requires a keyring prefab", Assert.Single(World.TakeErrors()));
        Assert.Empty(player.inventory!.GetKeyRing()!.GetKeys());
    }

    [Fact]
    public void ALoadedRingHoldsExactlyTheSavedKeys()
    {
        var (saved, loaded) = (Ring("a", "b"), Ring("c"));
        // Removing a starting key before saving shows that the current keys are stored, not the
        // starting ones. Loading replaces "c" and does not merge with it.
        saved.RemoveKey("a");

        SaveData.Copy(saved, loaded);

        Assert.Equal(["b"], loaded.GetKeys());
    }
}
