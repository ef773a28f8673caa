/*
 * Plays the lockpicking popup with mouse and keys and checks when it opens, wears out picks or is
 * cancelled. Begin puts the popup into the world, equips a player and calls Show, which starts an
 * attempt by id with callbacks that write to m_Results. An attempt is meant to end in one
 * "unlocked" or one "cancelled", so tests compare the whole list. Other tests cover the turn limit
 * on its own, the door that offers picking, and errors over ids.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class LockPickingTests : DoorStage
{
    private readonly LockpickPopup3D m_Lock = LockpickLayout.Create().Require<LockpickPopup3D>();
    private readonly List<string> m_Results = [];

    public LockPickingTests()
    {
        // One frame per physics step keeps the hold times below exact enough to check within a few
        // hundredths of a second.
        World.FrameTime = Clock.StepTime;
        World.Add(MenuWidgets.Root(new MainMenu { m_StartingNavControls = new MenuNavControls() }, []));
    }

    /// <summary>
    /// The limits fit 2 + 88 * (1 - miss / falloff)², held between 2 and 90 degrees. A miss of 10
    /// with a falloff of 30 leaves 2/3, squared 0.444, which gives 41.1. A miss of zero or less
    /// turns fully, and a falloff of zero must not cause a division by zero.
    /// </summary>
    [Theory]
    [InlineData(-3f, 30f, 90f)]
    [InlineData(0f, 0f, 90f)]
    [InlineData(10f, 30f, 41.1f)]
    [InlineData(5f, 10f, 24f)]
    [InlineData(45f, 30f, 2f)]
    [InlineData(0.1f, 0f, 2f)]
    public void TheBarrelTurnsTheFurtherTheNearerThePickIs(float miss, float falloff, float limit) =>
        Assert.Equal(limit, LockpickPopup3D.TurnLimit(miss, falloff), 0.05f);

    /// <summary>
    /// Difficulty times five is rounded up and capped at 5: 0.41 gives 2.05 and so shows 3.
    /// </summary>
    [Theory]
    [InlineData(0f, "0")]
    [InlineData(0.2f, "1")]
    [InlineData(0.4f, "2")]
    [InlineData(0.41f, "3")]
    [InlineData(7f, "5")]
    public void TheOverlayShowsTheDifficultyAndNoCountWithoutPicks(float difficulty, string shown)
    {
        Begin(picks: 0, difficulty);

        Assert.Equal(($"Difficulty: {shown}/5", false), (World.TextOf("Difficulty"), World.IsShown("Picks")));
    }

    [Fact]
    public void InTheSafeRangeItOpensAfterASecondAndClosesHalfASecondLaterEveryTime()
    {
        m_Lock.m_MaxSafeRange = 60f; // so wide that it always holds the upright pick
        var player = Begin(picks: 1, difficulty: 0f);
        // The second round uses the same popup again, so progress or a finished state left over
        // from the first would show here.
        for (var attempt = 1; attempt <= 2; attempt++)
        {
            World.Hold(0.95f, Key.MouseLeft);
            Assert.Equal(attempt - 1, m_Results.Count);
            World.Hold(0.1f, Key.MouseLeft);
            Assert.Equal(Enumerable.Repeat("unlocked", attempt), m_Results);
            // About 0.05 s have passed since the unlocking, so this run stops just short of the
            // half second and the next one passes it.
            World.Run(0.4f);
            Assert.True(m_Lock.IsRunning);
            World.Run(0.15f);
            Assert.False(m_Lock.IsRunning);
            Show(player, difficulty: 0f);
        }
    }

    [Fact]
    public void APickWearsOverItsSnagsIsReplacedAndTheLastOneEndsTheAttempt()
    {
        Begin(picks: 2, difficulty: 1f);
        PointAway();

        // Neither this hold nor the next breaks a pick alone, but together they do, so letting go
        // does not mend the wear.
        World.Hold(0.7f, Key.MouseLeft);
        World.Run(0.2f);
        Assert.Equal("Lockpicks Remaining: 2", World.TextOf("Picks"));
        World.Hold(0.5f, Key.MouseLeft);
        Assert.Equal("Lockpicks Remaining: 1", World.TextOf("Picks"));

        World.Hold(1.8f, Key.MouseLeft);
        Assert.Equal("Lockpicks Remaining: 1", World.TextOf("Picks"));
        World.Hold(0.3f, Key.MouseLeft);
        Assert.Equal("Lockpicks Remaining: 0", World.TextOf("Picks"));
        // The attempt ends shortly after the last pick breaks, and it must report "cancelled"
        // once, not once per broken pick.
        World.Run(0.6f);

        Assert.Equal(["cancelled"], m_Results);
        Assert.Equal(2, World.Sounds.Count(sound => sound.EndsWith("lock-pick-break")));
    }

    [Fact]
    public void ThePickFollowsTheMouseButNotUnderTension()
    {
        var player = Begin(picks: 1, difficulty: 1f);
        float Lean() => Vector3.Dot(m_Lock.m_LockPickTransform!.Up, player.fpCamera!.cameraTransform.Right);

        InputFeed.MoveMouseBy(new(300f, 0f));
        World.RunFrames(2);
        // 300 units of mouse travel lean the pick by 30 degrees. If the second move counted under
        // tension, the lean would be 60 degrees and its sine 0.87 instead of 0.5.
        Assert.Equal(Maths.Sin(30f), Lean(), 0.01f);

        InputFeed.MoveMouseBy(new(300f, 0f));
        World.Hold(0.3f, Key.MouseLeft);
        Assert.Equal(Maths.Sin(30f), Lean(), 0.03f);
    }

    /// <summary>
    /// "twice" joins two Cancel calls into one delegate, and the second must report nothing. The
    /// cursor is captured again after a plain cancel, but not when the player has died or another
    /// popup has taken over.
    /// </summary>
    [Theory]
    [InlineData("escape")]
    [InlineData("death")]
    [InlineData("another popup")]
    [InlineData("twice")]
    public void WhateverEndsAnAttemptCancelsItOnce(string how)
    {
        var player = Begin(picks: 1, difficulty: 0.5f);

        (how switch
        {
            "escape" => () => World.Tap(Key.Escape),
            "death" => player.Kill,
            "another popup" => () => InfoPopup.ShowPopup("News", null),
            _ => (Action)m_Lock.Cancel + m_Lock.Cancel,
        })();
        World.RunFrames(3);

        Assert.Equal(["cancelled"], m_Results);
        Assert.Equal((false, how == "another popup"), (World.IsShown("Lock picking"), World.IsShown("InfoPopup")));
        Assert.Equal(how is "escape" or "twice", Input.CursorCaptured);
    }

    /// <summary>
    /// A fitting key unlocks at once and no popup opens. Without one, picking starts in silence if
    /// the player has picks and m_RequiresPickItem is set, and in the other rows the door answers
    /// that it is locked.
    /// </summary>
    [Theory]
    [InlineData(true, true, true, "unlock")]
    [InlineData(false, true, true, "")]
    [InlineData(false, false, true, "door-locked")]
    [InlineData(false, true, false, "door-locked")]
    public void ADoorOffersPickingOnlyToSomebodyWithPicksAndNoKey(bool hasKey, bool hasPicks, bool requiresPicks, string sound)
    {
        Put(m_Lock);
        var opener = World.Add(
            new PickableLockedDoorInteractiveObject { m_Door = Put(Template("hinged")), m_RequiresPickItem = requiresPicks });

        opener.Interact(Carrying([Ring(hasKey ? "demo_lock" : "other"), .. hasPicks ? new[] { Picks(1) } : []]));

        Assert.Equal((sound, sound == ""), (Heard, m_Lock.IsRunning));
    }

    /// <summary>
    /// The first popup with an id keeps it, and a later one reports an error and is switched off.
    /// Asking for an unknown id returns false, and the errors arrive in that order.
    /// </summary>
    [Fact]
    public void AnUnknownIdAndASecondPopupWithOneIdAreErrors()
    {
        Put(m_Lock);
        var second = World.Add(LockpickLayout.Create());

        Assert.False(LockpickPopup.ShowLockpickPopup("other", 0f, Carrying(), null, null));

        Assert.False(second.Active);
        Assert.Collection(World.TakeErrors(),
            error => Assert.Contains("already", error), error => Assert.Contains("Lockpick not found with ID: other", error));
    }

    private static FpsInventoryItem Picks(int count) => Carrier.Stack(count, id: FpsInventoryKey.Lockpick);

    private FpsSoloCharacter Begin(int picks, float difficulty)
    {
        // The popup has to be in the world before Show, which finds it by its id "default".
        Put(m_Lock);
        var player = picks > 0 ? Carrying(Picks(picks)) : Carrying();
        Show(player, difficulty);
        return player;
    }

    private void Show(ICharacter player, float difficulty)
    {
        LockpickPopup.ShowLockpickPopup("default", difficulty, player,
            () => m_Results.Add("unlocked"), () => m_Results.Add("cancelled"));
        World.RunFrames(2);
    }

    // With this world's chance the safe range lies far from the left stop.
    private void PointAway()
    {
        // At 300 units for 30 degrees this is far more than the pick can lean, so it ends up
        // against the left stop.
        InputFeed.MoveMouseBy(new(-2000f, 0f));
        World.RunFrames(2);
    }
}
