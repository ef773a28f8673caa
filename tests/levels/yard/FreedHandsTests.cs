/*
 * Locks the quick slots to nothing for a second, frees them and expects the earlier choice back in
 * hand; in the Pistol case the save comes right after the unlock, before any time has run.
 */
using Vantrel.Levels;

namespace Vantrel.Tests;

public sealed class FreedHandsTests
{
    [Theory]
    [InlineData(Key.Digit2, true, "Pistol")]
    [InlineData(Key.H, false, "Hands")]
    public void WhatHeHeldBeforeALockComesBackAlsoWhenHeSavesAsItEnds(Key choice, bool saves, string held)
    {
        using var world = new TestWorld();
        world.Load(YardScene.Name);
        world.AwaitPlayer();
        world.Tap(choice);
        world.Player.quickSlots!.LockSelectionToNothing(this, silent: true);
        world.Run(1f);

        world.Player.quickSlots.UnlockSelection(this);
        if (saves)
            world.SaveAndLoad();
        world.Run(0.2f);

        Assert.Equal(held, world.Player.quickSlots!.selected?.Object.Name);
    }
}
