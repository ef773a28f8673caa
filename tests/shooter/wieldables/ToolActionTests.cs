/*
 * Checks the actions a wieldable tool can run: healing, consuming and adding items, charging,
 * sounds, events and animator parameters. Tool puts the given modules on a carried tool, and Steps
 * presses it and takes a reading after each simulation step until the action ends. The tests
 * compare these readings with an expected course, so they pin both the amounts and the step at
 * which something happens. Success or failure is often read from a second module that acts only at
 * the end.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.BaseWieldableToolModule;
using Timing = Vantrel.Shooter.WieldableToolActionTiming;

namespace Vantrel.Tests;

public sealed class ToolActionTests : WieldableTest
{
    private const Timing k_Lasting = Timing.Start | Timing.Continuous;

    private IInventory Inventory => Wielder.inventory!;

    /// <summary>
    /// In the first row the heal at the start and the instant one both come before the first
    /// reading: 50 + 10 + 10 = 70. In the others only one does, which gives 60. The action ends by
    /// itself at 100, the last reading.
    /// </summary>
    [Theory]
    [InlineData(k_Lasting, true, new[] { 70f, 70f, 80f, 80f, 90f, 90f, 100f })]
    [InlineData(k_Lasting, false, new[] { 60f, 70f, 70f, 80f, 80f, 90f, 90f, 100f })]
    [InlineData(Timing.Continuous, false, new[] { 60f, 60f, 70f, 70f, 80f, 80f, 90f, 90f, 100f })]
    public void AHealComesEveryIntervalUntilTheSubjectIsWell(Timing timing, bool instant, float[] expected)
    {
        var tool = Tool(new HealToolAction { m_Timing = timing, m_Instant = instant, m_HealAmount = 10, m_HealInterval = 2 });
        Wielder.healthManager!.health = 50f;

        Assert.Equal(expected, Steps(tool, () => Wielder.healthManager.health));
    }

    /// <summary>
    /// The target's near face has to be within 2. At 2.1 the action ends without a heal; at 1.9 ten
    /// heals of 5 bring 50 up to 100.
    /// </summary>
    [Theory]
    [InlineData(1.9f, 100f)]
    [InlineData(2.1f, 50f)]
    public void AHealForATargetEndsWhenNobodyIsInRange(float distance, float health)
    {
        var tool = Tool(new HealToolAction { m_Timing = k_Lasting, m_Subject = HealToolAction.Subject.Target, m_HealAmount = 5 });
        var patient = new BasicHealthManager();
        // The patient is put on the layer of character controllers, where the heal looks for its
        // target.
        Box(new(-1f, 1f, distance), new(1f, 2f, 3f), patient).Layer = PhysicsFilter.LayerIndex.CharacterControllers;
        patient.health = 50f;

        Assert.Equal(health, Steps(tool, () => patient.health)[^1]);
    }

    /// <summary>
    /// Of six rounds, the start and the instant step take 2 each before the first reading, and the
    /// last 2 go three steps later. Without m_Instant the second helping also has to wait, which
    /// gives two readings of 4.
    /// </summary>
    [Theory]
    [InlineData(k_Lasting, true, new[] { 2, 2, 2, 0 })]
    [InlineData(k_Lasting, false, new[] { 4, 4, 2, 2, 2, 0 })]
    public void ConsumingEndsTheActionWhenTheItemRunsOutAndCountsThatAsFailure(Timing timing, bool instant, int[] expected)
    {
        Inventory.AddItem(Carrier.Stack(6).Live());
        var consume = new ConsumeInventoryItemToolAction { m_Timing = timing, m_ItemKey = Carrier.RoundsID, m_Instant = instant };
        (consume.m_ConsumeAmount, consume.m_ConsumeInterval) = (2, 3);
        var tool = Tool(consume, new PlayAudioToolAction { m_Timing = Timing.End, m_Clip = MissionSounds.Clip("medkit") });

        Assert.Equal(expected, Steps(tool, () => Inventory.Count()));
        // The sound is set for the end of the action and plays only on success, so its absence
        // shows the failure.
        Assert.DoesNotContain("medkit", World.Sounds);
    }

    [Theory]
    [InlineData(Timing.Start)]
    [InlineData(Timing.End)]
    public void AToolMayUseUpItsOwnLastPiece(Timing timing)
    {
        var (ends, atEnd) = (0, new VelmarEventToolAction { m_Timing = Timing.End });
        atEnd.m_Event.Add(() => ends++);
        // Key 100 is the tool's own item, of which there is one, so consuming it removes the tool
        // in the middle of its action. The end event must still come, and only once.
        var tool = Tool(atEnd, new ConsumeInventoryItemToolAction { m_Timing = timing, m_ItemKey = 100 });

        tool.PrimaryPress();
        tool.PrimaryRelease();
        World.RunFrames(4);

        Assert.Equal((1, false), (ends, tool.Exists()));
    }

    /// <summary>
    /// Three additions of 5 make 15, the first of them after the first reading because m_Instant is
    /// off. A stack of at most 8 takes 5 and then only 3, and being full ends the action before the
    /// count does.
    /// </summary>
    [Theory]
    [InlineData(100, new[] { 0, 5, 5, 10, 10, 15 }, 30)]
    [InlineData(8, new[] { 0, 5, 5, 8 }, 8)]
    public void AddingEndsAtItsCountOrAFullStackAndGoesOnAfterAReset(int most, int[] expected, int afterReset)
    {
        var add = new AddInventoryItemToolAction { m_Timing = k_Lasting, m_ItemPrefab = Carrier.Stack(5, most), m_Count = 3 };
        (add.m_Instant, add.m_Interval) = (false, 2);
        var tool = Tool(add);

        Assert.Equal(expected, Steps(tool, () => Inventory.Count()));
        // The count is kept between presses, so a second press adds nothing until ResetCount is
        // called.
        Assert.Equal(expected[^1], Steps(tool, () => Inventory.Count())[^1]);
        tool.PrimaryRelease();
        World.RunFrames();
        add.ResetCount();
        // After the reset another 15 fit into the large stack, making 30, while the full one stays
        // at 8.
        Assert.Equal(afterReset, Steps(tool, () => Inventory.Count())[^1]);
    }

    [Fact]
    public void AChargeRisesInPitchAndEndsWithSuccessAStepAfterItIsFull()
    {
        var (source, animator) = (new SoundSource(), NewAnimator());
        var charge = new ChargeToolAction { m_ChargeDuration = 0.21f, m_ChargeLoop = MissionSounds.Clip("charge") };
        (charge.m_IsChargingBool, charge.m_ChargeFloat) = ("Flag", "Amount");
        var tool = Tool(charge, new PlayAudioToolAction { m_Timing = Timing.End, m_Clip = MissionSounds.Clip("medkit") },
            source, animator);

        var steps = Steps(tool, () => (Pitch: source.Pitch, Amount: Value(animator, "Amount"), On: Value(animator, "Flag")));

        // A charge of 0.21 seconds is 10.5 steps of 0.02, so it is full in the 11th step and the
        // action ends in the 12th.
        Assert.Equal(12, steps.Length);
        // The fifth reading is taken at 0.1 seconds, an amount of about 0.476. Pitch runs from
        // 0.75 to 1.25 with it and is about 0.99 there.
        Assert.Equal(0.1f / 0.21f, steps[4].Amount, 0.001f);
        Assert.Equal(0.75f + 0.5f * steps[4].Amount, steps[4].Pitch, 0.001f);
        // Both last readings show a full charge; only the flag differs, cleared when the action
        // ends.
        Assert.Equal([(1.25f, 1f, 1f), (1.25f, 1f, 0f)], steps[^2..]);
        Assert.Equal((false, "medkit"), (source.IsPlaying, World.Sounds[^1]));
        Assert.Contains("Interrupt", World.Logged);
    }

    /// <summary>
    /// The flag rests at the opposite of its hold value. An interruptable flag drops back at the
    /// interrupt itself, the other only when the action ends a step later.
    /// </summary>
    [Theory]
    [InlineData(true, true, 0f, 1f, 0f)]
    [InlineData(false, false, 1f, 0f, 0f)]
    public void AnAnimatorsFlagIsHeldForTheActionAndItsTriggerSet(
        bool holdValue, bool interruptable, float atRest, float held, float interrupted)
    {
        var animator = NewAnimator();
        var flag = new AnimatorBoolToolAction { m_ParameterKey = "Flag", m_HoldValue = holdValue };
        flag.m_Interruptable = interruptable;
        var tool = Tool(flag, new AnimatorTriggerToolAction { m_Timing = k_TimingsEndOnly, m_ParameterKey = "Go" }, animator);
        List<(float, float)> seen = [];

        // The cast lets the press and a step be joined into one act. The reading after Interrupt
        // is taken without a step, so it shows the immediate effect alone.
        foreach (var act in new Action[] { () => { }, tool.PrimaryPress + (Action)Step, tool.Interrupt, Step })
        {
            act();
            seen.Add((Value(animator, "Flag"), Value(animator, "Go")));
        }

        Assert.Equal([(atRest, 0f), (held, 0f), (interrupted, 0f), (atRest, 1f)], seen);
    }

    [Fact]
    public void ModulesThatCannotWorkSwitchThemselvesOff()
    {
        // Each module lacks something it needs, such as a clip, an animator, a timing or a known
        // parameter. Only the two with a wrong motion graph key report it as an error.
        BaseWieldableToolModule[] modules =
        [
            new ShieldBoosterToolAction(), new PlayAudioToolAction(), new VelmarEventToolAction { m_Timing = 0 },
            new AnimatorBoolToolAction { m_ParameterKey = "Flag" }, new AnimatorTriggerToolAction { m_ParameterKey = "Go" },
            new BlinkToolModule { m_BlinkTargetKey = "none" }, new GrappleToolModule { m_GrapplePointKey = "none" },
        ];

        Tool(modules).PrimaryPress();
        World.RunFrames(2);

        Assert.DoesNotContain(modules, module => module.Enabled);
        Assert.Equal(
        [
            "Failed to get blink target vector parameter from the wielder's motion graph.",
            "Failed to get grapple point parameter from the wielder's motion graph.",
        ], World.TakeErrors());
    }

    private static Animator NewAnimator() =>
        new(new([AnimatorParameter.Bool("Flag"), AnimatorParameter.Float("Amount"), AnimatorParameter.Trigger("Go")],
            [new(new AnimatorState("Still"))]));

    /// <summary>
    /// GetFloat reads flags and triggers as well, as 1 when set and 0 when not, so the tests can
    /// compare all three kinds as numbers.
    /// </summary>
    private static float Value(Animator animator, string parameter) => animator.GetFloat(NameHash.Of(parameter));

    private void Step() => World.RunFrames();

    /// <summary>
    /// Modules among the parts run in the order given; other parts, such as an animator, are only
    /// added to the object.
    /// </summary>
    private WieldableTool Tool(params Component[] parts) =>
        Carried(new WieldableTool { m_PrimaryModules = [.. parts.OfType<BaseWieldableToolModule>()] }, quantity: 1, parts);

    /// <summary>Presses, and takes a reading after each step until the action ends by itself, or twenty are over.</summary>
    private T[] Steps<T>(WieldableTool tool, Func<T> read)
    {
        List<T> readings = [];
        // The reading follows the step, so the step in which the action ends is included. A press
        // that starts no action gives an empty array, and the limit of twenty leaves an unfinished
        // action running.
        for (tool.PrimaryPress(); tool.primaryState != WieldableTool.InputState.None && readings.Count < 20; readings.Add(read()))
            Step();
        return [.. readings];
    }
}
