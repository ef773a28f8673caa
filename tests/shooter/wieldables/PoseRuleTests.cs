/*
 * Checks that using a melee weapon, a thrown weapon or a tool suspends the sprint and stance poses
 * for the right time. Begin builds the wieldable with its three adaptors, has the wielder sprint,
 * and starts the use; Suspended then counts the adaptors that have given way. The tests compare
 * that count, 0 or 3, over simulated time, and the second one also switches the wieldable off and
 * on in mid-use.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.BaseSprintAnimationHandler;

namespace Vantrel.Tests;

/// <summary>Each of the three rules, in both sprint handlers and the stance manager at once.</summary>
public sealed class PoseRuleTests : WieldableTest
{
    private Component[] m_Adaptors = [];

    /// <summary>
    /// Melee use suspends for at least half a second, even for a swing of 0.2 or a block of 0.1; a
    /// tool's 0.2 has no such minimum. When a block of 2 seconds overlaps a swing of 1, the longer
    /// one counts.
    /// </summary>
    [Theory]
    [InlineData("quick swing", 0.5f)]
    [InlineData("slow swing", 1f)]
    [InlineData("short block", 0.5f)]
    [InlineData("long block", 2f)]
    [InlineData("block in a slow swing", 2f)]
    [InlineData("light throw", 0.7f)]
    [InlineData("heavy throw", 1.3f)]
    [InlineData("throw without duration", 0f)]
    [InlineData("primary action", 1.5f)]
    [InlineData("secondary action", 0.2f)]
    public void PosesAreSuspendedForAsLongAsTheWieldableIsInUse(string use, float seconds)
    {
        Begin(use);

        Assert.Equal(seconds > 0f ? 3 : 0, Suspended());
        // Ends when the first adaptor is free again; one more step must then free the other two.
        Assert.Equal(seconds, TimeUntil(() => Suspended() < 3), 0.05f);
        World.RunFrames();
        Assert.Equal(0, Suspended());
    }

    [Theory]
    [InlineData("long block")]
    [InlineData("heavy throw")]
    [InlineData("primary action")]
    public void WhatWasPutAwayInUseComesBackFreeAndCanSuspendAgain(string use)
    {
        var (wieldable, again) = Begin(use);
        World.Run(0.1f);

        wieldable.Active = false;
        wieldable.Active = true;
        // Longer than the melee minimum of half a second, so nothing left from the first use can
        // excuse a suspended pose.
        World.Run(0.6f);
        Assert.Equal(0, Suspended());
        again();
        // Shorter than the shortest of these uses, the throw of 1.3 seconds, so the poses must
        // still be suspended.
        World.Run(1.2f);

        Assert.Equal(3, Suspended());
    }

    /// <summary>
    /// A sprint handler counts as suspended when it is leaving the sprint or not in it, which means
    /// something only while the wielder is sprinting.
    /// </summary>
    private int Suspended() => m_Adaptors.Count(adaptor => adaptor is BaseWieldableStanceManager { isBlocked: true }
        or BaseSprintAnimationHandler { sprintState: SprintState.ExitingSprint or SprintState.NotSprinting });

    /// <summary>
    /// Act is returned along with the object so that a test can start the same use again on the
    /// same wieldable.
    /// </summary>
    private (SceneObject Wieldable, Action Again) Begin(string use)
    {
        var melee = new MeleeWeapon { m_RecoverTime = use == "quick swing" ? 0.2f : 1f, m_Delay = 0.1f };
        var thrown = new ThrownWeapon { m_ThrowDurationWeak = use == "light throw" ? 0.7f : 0f, m_ThrowDurationStrong = 1.3f };
        var tool = new WieldableTool();
        (WieldableBase Wieldable, Action Act) used = use switch
        {
            "quick swing" or "slow swing" => (melee, melee.PrimaryPress),
            "short block" => (melee, () => HoldFor(0.1f, melee.SecondaryPress, melee.SecondaryRelease)),
            "long block" => (melee, () => HoldFor(2f, melee.SecondaryPress, melee.SecondaryRelease)),
            "block in a slow swing" =>
                (melee, () => HoldFor(2f, (Action)melee.PrimaryPress + melee.SecondaryPress, melee.SecondaryRelease)),
            "heavy throw" => (thrown, thrown.ThrowHeavy),
            "primary action" => (tool, () => HoldFor(1.5f, tool.PrimaryPress, tool.PrimaryRelease)),
            "secondary action" => (tool, () => HoldFor(0.2f, tool.SecondaryPress, tool.SecondaryRelease)),
            _ => (thrown, thrown.ThrowLight),
        };
        m_Adaptors = used.Wieldable switch
        {
            MeleeWeapon =>
                [new AnimatedMeleeSprintHandler(), new ProceduralMeleeSprintHandler(), new MeleeWieldableStanceManager()],
            ThrownWeapon =>
                [new AnimatedThrownSprintHandler(), new ProceduralThrownSprintHandler(), new ThrownWieldableStanceManager()],
            _ => [new AnimatedToolSprintHandler(), new ProceduralToolSprintHandler(), new WieldableToolStanceManager()],
        };

        Held(used.Wieldable, m_Adaptors);
        // Sprinting has to be under way first, or the handlers would count as suspended before any
        // use; the next line makes sure of it.
        World.WalkFrom(Vector3.Zero, yaw: 0f, seconds: 1.5f, Key.W, Key.LeftShift);
        Assert.Equal(0, Suspended());
        used.Act();
        return (used.Wieldable.Object, used.Act);
    }

    private void HoldFor(float seconds, Action press, Action release)
    {
        // Drops the release still due from an earlier hold. In the second test the first tool
        // action would let go at 1.5 seconds, in the middle of the second hold, which began at 0.7
        // and is checked at 1.9.
        Wielder.CancelTimers();
        press();
        Wielder.After(seconds, release);
    }
}
