/*
 * Checks when routines and timers go on, and what ends them, by noting frame numbers. A Probe owns
 * the routines, and m_Frames collects Clock.FrameCount whenever one gets past its wait. Starting
 * comes first, then the world runs, then the list is compared; the expected numbers rest on 60
 * frames a second.
 */
namespace Vantrel.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly List<int> m_Frames = [];
    private readonly Probe m_Owner;

    public RoutineTests() => m_Owner = m_World.Add(new Probe("owner", []));

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(1f, false, 30)]
    [InlineData(0.5f, false, 60)]
    [InlineData(0f, false, null)]
    [InlineData(0f, true, 30)]
    public void HalfASecondTakesItsFrames(float scale, bool real, int? frames)
    {
        Clock.Scale = scale;
        // Half a second is 30 frames, or 60 at half scale. At scale 0 a scaled wait never ends,
        // while a real one still takes 30.
        m_Owner.StartRoutine(NoteFrameAfter(real ? Wait.RealSeconds(0.5f) : Wait.Seconds(0.5f)));
        m_World.Run(2f);

        Assert.Equal(frames is { } expected ? [expected] : [], m_Frames);
    }

    [Fact]
    public void TheFirstSliceRunsAtOnceAndAFinishedRoutineGivesNoHandle()
    {
        // The condition already holds, so the routine ends inside StartRoutine, in frame 0, and
        // nothing is left to hand back.
        Assert.Null(m_Owner.StartRoutine(NoteFrameAfter(Wait.Until(() => true))));
        Assert.Equal([0], m_Frames);
    }

    [Fact]
    public void WaitingForAnotherRoutineLosesNoFrame()
    {
        // The inner routine ends in frame 1 and the caller goes on in that same frame, so the
        // second one ends in frame 2, as does the caller. A lost frame would show as a 3.
        IEnumerator<Wait> Caller()
        {
            yield return Wait.For(NoteFrameAfter(Wait.NextFrame));
            yield return Wait.For(m_Owner.StartRoutine(NoteFrameAfter(Wait.NextFrame)));
            m_Frames.Add(Clock.FrameCount);
        }

        m_Owner.StartRoutine(Caller());
        m_World.RunFrames(5);

        Assert.Equal([1, 2, 2], m_Frames);
    }

    [Fact]
    public void GoesOnAfterATaskOnTheMainThread()
    {
        List<int> threads = [];
        IEnumerator<Wait> Fetch()
        {
            yield return Wait.For(Task.Delay(20));
            threads.Add(Environment.CurrentManagedThreadId);
        }

        m_Owner.StartRoutine(Fetch());
        m_World.RunFrames();

        Assert.Equal([Environment.CurrentManagedThreadId], threads);
    }

    [Theory]
    [InlineData("disable", true)]
    [InlineData("deactivate", false)]
    [InlineData("destroy component", false)]
    public void EndsWithItsObjectButNotWithItsComponentsSwitch(string change, bool goesOn)
    {
        m_Owner.StartRoutine(NoteFrameAfter(Wait.Seconds(0.1f)));
        m_Owner.After(0.1f, () => m_Frames.Add(Clock.FrameCount));

        m_Owner.Enabled = change != "disable";
        m_Owner.Object.Active = change != "deactivate";
        // Switching back on at once must not revive a routine or timer that the deactivation
        // ended. In the other cases this changes nothing.
        m_Owner.Object.Active = true;
        if (change == "destroy component")
            m_Owner.DestroyComponent();
        m_World.Run(1f);

        Assert.Equal(goesOn ? [6, 6] : [], m_Frames);
    }

    [Fact]
    public void MayStopItselfAndThenCleansUp()
    {
        IEnumerator<Wait> Quitter()
        {
            try
            {
                yield return Wait.NextFrame;
                // The routine is still running here, so it goes on to the next yield and is only
                // then cleaned up. The finally block therefore notes frame 1, and -1 is never
                // reached.
                m_Owner.StopRoutines();
                yield return Wait.NextFrame;
                m_Frames.Add(-1);
            }
            finally
            {
                m_Frames.Add(Clock.FrameCount);
            }
        }

        m_Owner.StartRoutine(Quitter());
        m_World.RunFrames(3);

        Assert.Equal([1], m_Frames);
    }

    [Fact]
    public void IsRefusedOnAnInactiveObject()
    {
        m_Owner.Object.Active = false;

        // A finished routine also returns null, so the empty list and the logged message are what
        // show that it never began.
        Assert.Null(m_Owner.StartRoutine(NoteFrameAfter(Wait.Until(() => true))));
        Assert.Empty(m_Frames);
        Assert.Contains("inactive", Assert.Single(m_World.Logged));
    }

    [Fact]
    public void ARepeatingTimerCanOutlastDeactivationAndDoesNotDrift()
    {
        void Blink()
        {
            m_Owner.Object.Active = !m_Owner.Object.Active;
            m_Frames.Add(Clock.FrameCount);
        }

        // Due times are counted from the schedule: 37.5 becomes frame 38, yet the next is 45.
        // Counting from the frame that fired would give 46.
        m_Owner.Every(0.125f, Blink, first: 0.5f, whileInactive: true); // seven and a half frames
        m_World.Run(1f);
        // The second conversion of Blink makes a delegate equal to the first, which is how the
        // timer is found.
        m_Owner.CancelTimers(Blink);
        m_World.Run(1f);

        Assert.Equal([30, 38, 45, 53, 60], m_Frames);
    }

    private IEnumerator<Wait> NoteFrameAfter(Wait wait)
    {
        yield return wait;
        m_Frames.Add(Clock.FrameCount);
    }
}
