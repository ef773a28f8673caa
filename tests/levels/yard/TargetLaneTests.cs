/*
 * Runs the yard's target range, its damage board and the switch that resets the yard, and reads
 * the results as the player sees them, from the readouts. The constructor enters the yard for each
 * case. A run starts at the button, or through Begin with waves of the test's own, and AwaitEnd
 * waits until the range can be used again. The static properties search the scene at each use, so
 * they also serve after SaveAndLoad, whereas references kept in locals belong to the scene before
 * it.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Shooter.FiringRangeTarget.State;

namespace Vantrel.Tests;

/// <summary>The yard's pop-up targets and counting dummies, and the switch that puts the yard back.</summary>
public sealed class TargetLaneTests : IDisposable
{
    private readonly TestWorld m_World = new() { FrameTime = 0.02f };

    public TargetLaneTests() => m_World.Enter(YardScene.Name);

    private static FiringRangeSequencer Range => Scenes.FindFirst<FiringRangeSequencer>()!;
    private static List<FiringRangeTarget> Targets => Range.GetAllInChildren<FiringRangeTarget>([]);
    private static string Score => Scenes.FindFirst<FiringRangeReadout>()!.Require<WorldText>().Text;
    private static string Board => Scenes.FindFirst<DemoFacilityTargetDamageTracker>()!.m_Readout!.Text;

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void WhoeverNeverShootsReadsFifteenMissesAfterAMinute()
    {
        m_World.Use(TargetStation.Button);
        var start = Clock.Time;
        m_World.Tap(Key.F); // too soon to cancel

        AwaitEnd();

        Assert.Equal("Hits: 0\nMisses: 15", Score);
        // The minute is simulated time, measured from the use of the button.
        Assert.InRange(Clock.Time - start, 60f, 63f);
        Assert.Equal(4, m_World.Sounds.Count(sound => sound.EndsWith("range-start")));
    }

    [Fact]
    public void EveryTargetCanBeShotFromTheFiringLine()
    {
        m_World.Use(TargetStation.Button);
        m_World.WalkFrom(TargetStation.Lane.Origin, yaw: 0f, seconds: 0.1f);
        InputFeed.KeyDown(Key.MouseRight);
        var targets = Targets;
        // Counts hits and misses together, so a target that falls unharmed also brings the loop
        // nearer its end.
        while (Range.hits + Range.misses < 15)
        {
            m_World.RunUntil(() => targets.Exists(target => target.state == Raised) || Range.interactable);
            // When the range has ended with nothing standing, the loop must stop, or it would wait
            // for a target that does not come. The score below then tells what was missed.
            if (targets.Find(target => target.state == Raised) is not { } up)
                break;
            var lead = up is FiringRangeMovingTarget ? 0.35f : 0f; // it moves on while he aims
            m_World.FireAt(up.Transform, new(lead, 0.68f, 0f));
        }

        AwaitEnd();
        Assert.Equal("Hits: 15\nMisses: 0", Score);
        // The targets from index 5 on travel on a carriage, which must be back at its resting
        // place, -2.
        Assert.All(targets[5..], moving => Assert.Equal(-2f, moving.Transform.Parent!.LocalPosition.X));
    }

    [Fact]
    public void CancellingLetsWhatIsUpFallAsMissesAndTheButtonSpringsBack()
    {
        Begin(new FiringRangeSequencer.TargetGroup { targets = [.. Targets], perStep = 2 });
        m_World.Run(4f);
        var button = Scenes.FindByName(TargetStation.Button)!.RequireChild("Button").Transform;
        // Measured four seconds into the run, when the button has sprung back from the first
        // press.
        var rest = button.LocalPosition;

        m_World.Use(TargetStation.Button);
        Assert.Equal(0.025f, rest.Y - button.LocalPosition.Y, tolerance: 1e-5f);
        // Saves with the button pressed in by 0.025. After the load it must rise to the resting
        // height and not keep the saved one.
        m_World.SaveAndLoad();
        m_World.Run(10f);

        Assert.Equal(("Hits: 0\nMisses: 2", true), (Score, Range.interactable));
        Assert.Equal(rest, Scenes.FindByName(TargetStation.Button)!.RequireChild("Button").Transform.LocalPosition);
    }

    [Fact]
    public void InOrderAStepWrapsRoundAndAWaveWithoutTargetsJustEnds()
    {
        var targets = Targets;
        // The empty wave and the one that holds just a null must end without stopping the run. In
        // the third, two targets per step go up until at least three have been raised: 0 and 1,
        // then 2 and, wrapping round, 0.
        Begin(new() { targets = [] }, new() { targets = [null], randomise = true },
            new() { targets = [.. targets[..3]], total = 3, perStep = 2, duration = 1f, delay = 3f });

        List<string> steps = [];
        for (var i = 0; i < 2; i++)
        {
            m_World.RunUntil(() => targets.Exists(target => !target.hidden), seconds: 10f);
            // Lists the targets in index order, so the second step reads "02" although 2 comes
            // first in it.
            steps.Add(string.Concat(Enumerable.Range(0, 3).Where(index => !targets[index].hidden)));
            m_World.RunUntil(() => targets.TrueForAll(target => target.hidden));
        }

        AwaitEnd();
        Assert.Equal(["01", "02"], steps);
    }

    [Fact]
    public void WithoutWavesTheButtonDoesNothing()
    {
        // A count left from before shows whether the button started a run: with no waves it must
        // stay at 3.
        Range.misses = 3;

        Begin();
        m_World.RunFrames();

        Assert.Equal((true, "Hits: 0\nMisses: 3"), (Range.interactable, Score));
        Assert.DoesNotContain(m_World.Sounds, sound => sound.EndsWith("range-start"));
    }

    [Fact]
    public void WhatTakesNoTimeIsDoneInItsFirstFrame()
    {
        var target = (FiringRangeMovingTarget)Targets[5];
        var button = Scenes.FindFirst<DemoButtonPresser>()!;
        var rest = button.Transform.LocalPosition;
        (target.m_PopupDuration, target.m_MoveDuration, button.m_HoldDuration, button.m_SpringDuration) = (0f, 0f, 0f, 0f);

        target.Popup(1f);
        button.Press();
        m_World.RunFrames();
        Assert.Equal((Raised, rest), (target.state, button.Transform.LocalPosition));
        m_World.RunFrames(2);
        Assert.Equal(2f, target.Transform.Parent!.LocalPosition.X);

        target.ResetTarget();
        m_World.RunFrames();
        Assert.Equal("Hits: 0\nMisses: 1", Score);
    }

    /// <summary>
    /// Eight shots, 0.3 s apart, cover the rest of the raising. In the first row they add up to 4
    /// and still end as a miss, so damage is judged shot by shot and not summed.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 0.5f, "Hits: 0\nMisses: 1")] // too weak
    [InlineData(0.2f, 1f, "Hits: 1\nMisses: 0")] // rising
    [InlineData(1.8f, 1f, "Hits: 1\nMisses: 0")] // falling unharmed
    [InlineData(1f, 1f, "Hits: 1\nMisses: 0")] // the later shots meet it falling, and lying on its way back
    public void ARaisingCountsOnce(float seconds, float damage, string score)
    {
        var target = Targets[5];
        target.Popup(1f);
        m_World.Run(seconds);

        for (var i = 0; i < 8; i++)
        {
            target.AddDamage(damage);
            m_World.Run(0.3f);
        }

        Assert.Equal(score, Score);
    }

    [Fact]
    public void ALoadedRangeGoesOnWithOneTargetRisingAndOneReturning()
    {
        Range.OnButtonPush();
        // Raised by hand beside the running waves, so its hit comes on top of the usual 15
        // results: at the end 1 hit and 15 misses.
        Targets[5].Popup(8f);
        m_World.Run(3f);
        Targets[5].AddDamage(5f);
        m_World.Run(0.2f);

        m_World.SaveAndLoad();

        var carriage = Targets[5].Transform.Parent!;
        Assert.Equal((FlippingUp, "Hits: 1\nMisses: 0"), (Targets[0].state, Score));
        // Strictly between upright and upside down, so the load has kept the target in the middle
        // of its turn. The next one still hangs at -1.
        Assert.InRange(Targets[0].Transform.Up.Y, -0.9f, 0.9f);
        Assert.Equal(-1f, Targets[1].Transform.Up.Y, tolerance: 1e-4f);
        Assert.InRange(carriage.LocalPosition.X, -0.6f, 0f);
        m_World.Run(1f);
        Assert.Equal(-2f, carriage.LocalPosition.X);

        // Waits for the waves to send the same carriage out, then saves on its way, so the outward
        // journey is tested as well as the return.
        m_World.RunUntil(() => carriage.LocalPosition.X > 0f, seconds: 60f);
        m_World.SaveAndLoad();
        m_World.Run(1f);
        Assert.InRange(Targets[5].Transform.Parent!.LocalPosition.X, 1f, 1.3f);
        AwaitEnd();
        Assert.Equal("Hits: 1\nMisses: 15", Score);
    }

    [Fact]
    public void TheBoardAddsUpEachDummysDamageWithinItsLimits()
    {
        DemoFacilityTarget[] dummies = [.. Scenes.FindAll<DemoFacilityTarget>([]).OrderBy(dummy => dummy.m_TargetIndex)];
        m_World.WalkFrom(TargetStation.Lane.Origin, yaw: 0f, seconds: 0.8f);
        // Healing an unhurt dummy must not count as credit. The shot then adds 25, and the second
        // healing takes off 10, which gives the 15 on the board.
        dummies[0].AddHealth(10f);
        m_World.FireAt(dummies[0].Transform, Vector3.Up * 1.3f);
        dummies[0].AddHealth(10f);
        dummies[1].AddDamage(12.5f);
        // Goes past the five digits of the board, which must stop at 99999. The 12.5 before it is
        // rounded up to 13.
        dummies[2].AddDamage(100_000f);

        m_World.SaveAndLoad();

        Assert.Equal("Target 1: 00015\nTarget 2: 00013\nTarget 3: 99999", Board);
    }

    [Fact]
    public void ASaveWithMoreWavesAndFewerDummiesLeavesTheRangeIdleAndTheBoardWhole()
    {
        var tracker = Scenes.FindFirst<DemoFacilityTargetDamageTracker>()!;
        var holder = tracker.Object;
        tracker.DestroyComponent();
        m_World.RunFrames();
        // A bare tracker takes over on the same object with one entry of damage, so the save holds
        // less than the board's three lines. The load must keep the 7 and show zeros for the
        // others.
        holder.Add(new DemoFacilityTargetDamageTracker()).AddDamage(0, 7f);
        Begin([.. Enumerable.Repeat(new FiringRangeSequencer.TargetGroup(), 5)]);
        m_World.Run(10f);
        Assert.False(Range.interactable);

        m_World.SaveAndLoad();

        Assert.Equal((true, "Target 1: 00007\nTarget 2: 00000\nTarget 3: 00000"), (Range.interactable, Board));
    }

    [Fact]
    public void TheSwitchPutsTheYardBackAndThePlayerKeepsHealthAndMagazine()
    {
        // Counted before the shotgun is taken, so an equal count after the reset means that the
        // yard is stocked as at the start.
        var lying = Scenes.FindAll<InteractivePickup>([]).Count;
        m_World.OnRangeWith("Shotgun");
        for (var i = 0; i < 3; i++)
        {
            m_World.Tap(Key.MouseLeft);
            m_World.Run(1f);
        }
        m_World.Player.healthManager!.health = 60f;

        // The reset gives the player a new life, so the health, weapon and magazine read below are
        // those of the new player: 60, and 6 - 3 = 3 rounds.
        m_World.AwaitNextLife(() => m_World.Use(ReloadStation.Name));
        m_World.Run(1f);

        Assert.Equal((60f, "Shotgun", 3),
            (m_World.Player.healthManager!.health, m_World.Firearm.Object.Name, m_World.Firearm.reloader!.currentMagazine));
        Assert.Equal(lying, Scenes.FindAll<InteractivePickup>([]).Count);
        Assert.True(Vector3.Distance(YardScene.Start, m_World.Player.Transform.Position) < 0.1f);
        m_World.Tap(Key.MouseLeft);
        Assert.Equal(2, m_World.Firearm.reloader.currentMagazine);
    }

    [Fact]
    public void WhatIsDroppedInTheFrameOfTheSwitchIsNotTakenAlong()
    {
        m_World.OnRangeWith("Shotgun");

        // Drop and switch run in one callback with no frame between them, so the inventory has to
        // be right at once, without an update to tidy it.
        m_World.AwaitNextLife(() =>
        {
            m_World.Player.quickSlots!.DropSelected();
            Scenes.FindFirst<TolvaneSceneSwitcher>()!.Switch();
        });

        Assert.Empty(m_World.Player.inventory!.GetItems(item => item.Object.Name == "Shotgun"));
    }

    /// <summary>
    /// Replaces the range's waves and pushes its button directly, without walking the player there.
    /// </summary>
    private static void Begin(params FiringRangeSequencer.TargetGroup[] waves)
    {
        Range.m_Targets = waves;
        Range.OnButtonPush();
    }

    /// <summary>
    /// The limit of 70 s leaves room for a full run, which takes 60 to 63.
    /// </summary>
    private void AwaitEnd() => m_World.RunUntil(() => Range.interactable, seconds: 70f);
}
