/*
 * Checks at which simulation steps the firearm triggers let a shot go. Most tests are tables that
 * Play turns into 80 steps of pressing and releasing, returning the steps of the shots as text to
 * compare. The last two tests drive triggers by hand, one through a trigger blocker and one
 * through a copy of saved state. Expected numbers depend on the triggers' default settings
 * wherever a test sets none.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>
/// Hands are written as the steps from which the trigger is held and let go, in turn; shots as the steps they fall in.
/// </summary>
public sealed class TriggerTests : Gunsmith
{
    /// <summary>
    /// Pressing anew in each step fires every 11th step with a cooldown of 10. With a repeat delay
    /// of 4 the longer cooldown still rules, and a press made at step 5 and held fires at 11.
    /// </summary>
    [Theory]
    [InlineData(10, 0, false, "1 40", "1")]
    [InlineData(10, 0, false, "1 2 5 6 12 13", "1 12")] // the second press falls into the cooldown
    [InlineData(10, 0, true, "1 30", "1 12 23")]
    [InlineData(10, 4, false, "1 30", "1 11 21")]
    [InlineData(10, 4, false, "1 2 5 15", "1 11")]
    public void SingleShots(int cooldown, int repeat, bool pressesEachFrame, string hand, string shots) =>
        Assert.Equal(shots, Play(new SemiAutoTrigger { m_Cooldown = cooldown, m_RepeatDelay = repeat }, hand, pressesEachFrame));

    [Theory]
    [InlineData("1 13", "1 6 11")]
    [InlineData("1 2 3 8", "1 6")] // tapping is no faster
    public void AutomaticFire(string hand, string shots) => Assert.Equal(shots, Play(new AutomaticTrigger(), hand));

    /// <summary>
    /// A burst is three shots 5 steps apart. A new press at 12 has to wait until 19, and a held
    /// trigger that repeats starts again at 62. The burst begun there still ends at 72, after the
    /// release at 70.
    /// </summary>
    [Theory]
    [InlineData(false, false, "1 2", "1 6 11")]
    [InlineData(false, false, "1 2 12 13", "1 6 11 19 24 29")]
    [InlineData(false, false, "1 70", "1 6 11")]
    [InlineData(true, false, "1 70", "1 6 11 62 67 72")]
    [InlineData(false, true, "1 2", "1")]
    public void Bursts(bool repeats, bool cancels, string hand, string shots) =>
        Assert.Equal(shots, Play(new BurstFireTrigger { m_RepeatOnTriggerHold = repeats, m_CancelOnRelease = cancels }, hand));

    /// <summary>
    /// Holding fills the queue and letting go fires it, 6 steps between shots. The magazine limits
    /// the queue: two rounds give two shots even after 60 steps.
    /// </summary>
    [Theory]
    [InlineData(false, 9, "1 30", "30 36")]
    [InlineData(true, 9, "1 30", "30")]
    [InlineData(false, 2, "1 60", "60 66")]
    [InlineData(false, 0, "1 60", "1")] // for the firearm to click
    [InlineData(false, 9, "1 2 3 20", "2")] // too soon for the next queue
    public void QueuedShots(bool delaysFirst, int magazine, string hand, string shots) =>
        Assert.Equal(shots, Play(new QueuedTrigger { m_DelayFirst = delaysFirst }, hand, magazine: magazine));

    /// <summary>
    /// Half a second is 25 steps of 0.02. In the third row 20 − 5 + 10 makes up the 25, at step 35.
    /// Repeating adds the delay of 0.49, rounded up to 25 steps, and another 25 of charging: 75.
    /// </summary>
    [Theory]
    [InlineData(0.5f, false, "1 80", "25")]
    [InlineData(0.5f, false, "1 20", "")]
    [InlineData(0.5f, false, "1 21 26 80", "35")] // 20 steps up, 5 down, 10 up
    [InlineData(0.5f, true, "1 80", "25 75")]
    [InlineData(0f, false, "1 80", "1")]
    public void ChargedShots(float seconds, bool repeats, string hand, string shots) =>
        Assert.Equal(shots,
            Play(new ChargedTrigger { m_ChargeDuration = seconds, m_Repeat = repeats, m_RepeatDelay = 0.49f }, hand));

    [Fact]
    public void AQueueThatIsBlockedIsFiredAfterwards()
    {
        var (trigger, shots) = (new QueuedTrigger(), 0);
        var gun = Gun(trigger);
        trigger.onShoot += () => shots++;
        trigger.Press();
        World.RunFrames(60);

        gun.AddTriggerBlocker(this);
        World.RunFrames(30);
        // The block holds the shots back but keeps the queue, which empties only once the blocker
        // is removed.
        Assert.Equal((0, 3), (shots, trigger.currentQueueCount));
        gun.RemoveTriggerBlocker(this);
        World.RunFrames(30);

        Assert.Equal((3, 0), (shots, trigger.currentQueueCount));
    }

    [Fact]
    public void ALoadedBurstGoesOnWithTheTriggerReleased()
    {
        var (saved, loaded, shots) = (new BurstFireTrigger(), new BurstFireTrigger(), 0);
        Gun(saved);
        Gun(loaded);
        loaded.onShoot += () => shots++;
        saved.Press();
        World.RunFrames(2);

        // The first shot has already gone from the saved trigger, so two of three are left for the
        // loaded one. Only the loaded trigger is counted.
        SaveData.Copy(saved, loaded);
        World.RunFrames(30);

        Assert.Equal((2, false), (shots, loaded.pressed));
    }

    private string Play(BaseTriggerBehaviour trigger, string hand, bool pressesEachFrame = false, int magazine = 99)
    {
        Gun(trigger, Reserve(0), Magazine(new SimpleReloader(), magazine, 99));
        var changes = hand.Split(' ').Select(int.Parse).ToArray();
        var (shots, step, held) = (new List<int>(), 0, false);
        // The lambda captures the variable, not its value, so it notes the step being played when
        // the shot falls.
        trigger.onShoot += () => shots.Add(step);
        for (step = 1; step <= 80; step++)
        {
            var changed = changes.Contains(step);
            // Steps in the hand take turns: "1 2 5" presses at 1, lets go at 2 and presses again
            // at 5, then holds to the end.
            held ^= changed;
            if (held && (changed || pressesEachFrame))
                trigger.Press();
            else if (changed)
                trigger.Release();
            // Input comes before the frame, so a shot fired by the press and one fired by the
            // frame's update count for the same step.
            World.RunFrames();
        }
        return string.Join(' ', shots);
    }
}
