/*
 * Drives a held WieldableTool through button presses, interrupts and frames, and compares what it
 * calls on its modules with an expected log. The Logger modules and the tool's event handlers
 * write to the same list, m_Calls, so the position of an entry shows when it happened relative to
 * the others. Held must come first, because it puts the tool and its modules on one object under
 * the player and runs two frames before a script begins.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class ToolTests : WieldableTest
{
    private readonly List<string> m_Calls = [];

    // Script: A and B press, a and b release, a dot is a step, ! interrupts, x puts the tool away and draws it again,
    // # blocks the first list; s, t and e have the first module interrupt in its start or tick, or put the tool away.
    // Log: brackets are the action's events, then the module's name and what is called; End+ is a success.
    [Theory]
    [InlineData("A..a.", "(A A.Start A.Tick A.Tick A.End+ A)")]
    [InlineData("Aa...", "(A A.Start A.Tick A.End+ A)")]
    [InlineData("AaA..", "(A A.Start A.Tick A.Tick")]
    [InlineData("A.B.a.b.", "(A A.Start A.Tick A.Tick (B A.End+ A) B.Start B.Tick B.End+ B)")]
    [InlineData("B.A.ab..", "(B B.Start B.Tick B.Tick B.End+ B)")]
    [InlineData("A.B!..ab.", "(A A.Start A.Tick A.Interrupt A.End+ A)")]
    [InlineData("B.A!..", "(B B.Start B.Tick B.Interrupt B.End+ B)")]
    [InlineData("#A.", "")]
    [InlineData("A#.", "(A A)")]
    [InlineData("A.#..", "(A A.Start A.Tick A.End+ A)")]
    [InlineData("sA..", "(A A.Start A.Tick A.End+ A)")]
    [InlineData("A.t..", "(A A.Start A.Tick A.Tick A.Interrupt A.End+ A)")]
    [InlineData("!A..", "(A A.Start A.Tick A.Tick")]
    [InlineData("A.x..", "(A A.Start A.Tick A.Interrupt A.End+ A)")]
    [InlineData("A.ax..", "(A A.Start A.Tick A.Interrupt A.End+ A)")]
    [InlineData("Ax..", "(A A)")]
    [InlineData("eA..", "(A A.Start A.Interrupt A.End+ A)")]
    [InlineData("A.ea..", "(A A.Start A.Tick A.End+ A)")]
    public void ButtonsAndStepsCallTheModules(string script, string calls)
    {
        var (first, second) = (new Logger("A", m_Calls), new Logger("B", m_Calls));
        // The null ahead of the first module makes each script also show that an empty entry in
        // the list is passed over.
        var tool = Held(new WieldableTool { m_PrimaryModules = [null, first], m_SecondaryModules = [second] }, first, second);
        tool.onPrimaryActionStart += () => m_Calls.Add("(A");
        tool.onPrimaryActionEnd += () => m_Calls.Add("A)");
        tool.onSecondaryActionStart += () => m_Calls.Add("(B");
        tool.onSecondaryActionEnd += () => m_Calls.Add("B)");

        // A press waits while the other action runs. In "B.A.ab.." A is released before B ends, so
        // it leaves no entry, and in "A.B!..ab." the interrupt discards the waiting B as well.
        foreach (var move in script)
        {
            // The letters s, t and e just arm a hook, which acts when the module is next called.
            // In "A.ea.." the start is already past, so the hook in the end is the one that runs.
            // For x, the tuple assigns from left to right: off, then on.
            Action act = move switch
            {
                'A' => tool.PrimaryPress,
                'a' => tool.PrimaryRelease,
                'B' => tool.SecondaryPress,
                'b' => tool.SecondaryRelease,
                '!' => tool.Interrupt,
                'x' => () => (tool.Object.Active, tool.Object.Active) = (false, true),
                '#' => () => first.Blocks = true,
                's' => () => first.InStart = tool.Interrupt,
                't' => () => first.InTick = tool.Interrupt,
                'e' => () => first.InStart = first.InEnd = () => tool.Object.Active = false,
                _ => () => World.RunFrames(),
            };
            act();
        }

        Assert.Equal(calls, string.Join(' ', m_Calls));
        // Nothing sets Blocks back to false, so a script with # ends with a tool that can't be
        // used.
        Assert.Equal(!script.Contains('#'), tool.CheckCanUse());
    }

    [Fact]
    public void OnlyEligibleModulesAreCalledAndOneFailedTickSpoilsTheSuccess()
    {
        Logger[] modules =
        [
            new("failing", m_Calls) { Timing = WieldableToolActionTiming.Continuous, Succeeds = false },
            new("off", m_Calls) { Enabled = false },
            new("invalid", m_Calls) { Valid = false },
            new("late", m_Calls) { Timing = WieldableToolActionTiming.Continuous | WieldableToolActionTiming.End },
        ];
        var tool = Held(new WieldableTool { m_PrimaryModules = modules }, modules);

        tool.PrimaryPress();
        tool.PrimaryRelease();
        World.RunFrames(3);

        // The tick of "late" succeeds, yet it is told End- because "failing" returned false in the
        // same action. "failing" hears of no end, since its timing lacks that flag.
        Assert.Equal(["failing.Tick", "late.Tick", "late.End-"], m_Calls);
    }

    [Theory]
    [InlineData(2, WieldableTool.InputState.Held)]
    [InlineData(7, WieldableTool.InputState.None)]
    public void ASavedStateIsRestoredUnlessItDoesNotExist(int saved, WieldableTool.InputState state)
    {
        var tool = Held(new WieldableTool());
        // The key is that of the secondary state, so the primary one must stay None. 2 is read
        // back as Held, while 7 matches no state and gives None.
        tool.ReadProperties(SaveData.Write(writer => writer.WriteValue(new("sState"), saved)), null!);
        Assert.Equal((WieldableTool.InputState.None, state), (tool.primaryState, tool.secondaryState));
    }

    private sealed class Logger(string name, List<string> calls) : BaseWieldableToolModule
    {
        public WieldableToolActionTiming Timing = k_TimingsAll;
        public bool Blocks, Valid = true, Succeeds = true;
        public Action? InStart, InTick, InEnd;

        public override bool blocking => Blocks;
        public override bool isValid => Valid;
        public override WieldableToolActionTiming timing => Timing;

        public override void FireStart() => Note("Start", InStart);

        public override void FireEnd(bool success) => Note(success ? "End+" : "End-", InEnd);

        public override void Interrupt() => Note("Interrupt", null);

        public override bool TickContinuous()
        {
            Note("Tick", InTick);
            return Succeeds;
        }

        /// <summary>
        /// Logs before it runs the hook, so whatever the hook sets off comes later in the list:
        /// "eA.." gives A.Start and then A.Interrupt.
        /// </summary>
        private void Note(string call, Action? then)
        {
            calls.Add($"{name}.{call}");
            then?.Invoke();
        }
    }
}
