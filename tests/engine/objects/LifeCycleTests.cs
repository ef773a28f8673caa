/*
 * Pins down when component hooks run and what creation, switching, moving and destruction do to a
 * tree of objects. Probes append their name and hook to m_Log, and Calls returns that log as one
 * line and empties it, so an assertion sees what happened since the log was last cleared. Most
 * tests build a tree with Holder and Probe, add it to the world, run a few frames and compare the
 * text, which makes the order of calls part of the expectation.
 */
namespace Vantrel.Tests;

public sealed class LifeCycleTests : IDisposable
{
    /// <summary>
    /// A frame as long as one physics step of 0.02 gives one step per frame, which the expected
    /// logs count on.
    /// </summary>
    private readonly TestWorld m_World = new() { FrameTime = 0.02f };
    private readonly List<string> m_Log = [];

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void CreatesParentsFirstInsideTheCallThatAddsThem()
    {
        // A switched-off component is still created, though not enabled, while a component on a
        // hidden object is not even created. The template alone logs nothing until it is added.
        var template = new SceneObject("Parent", components: [Probe("a"), new Probe("off", m_Log) { Enabled = false }],
            children: [Holder(Probe("child")), Holder(Probe("hidden")).Hidden()]);
        Assert.Empty(m_Log);

        m_World.Add(template);

        Assert.Equal("a created, a enabled, off created, child created, child enabled", Calls());
    }

    [Fact]
    public void AFrameRunsInItsOrder()
    {
        var probe = m_World.Add(Probe("a"));
        var bystander = m_World.Add(new Probe("b", m_Log) { Enabled = false });
        // The routine belongs to a disabled component and still runs. It sits on the bystander
        // because the other object is gone before the frame ends.
        bystander.StartRoutine(NoteAfter(Wait.EndOfFrame, "end of frame"));
        probe.StartRoutine(NoteAfter(Wait.NextFrame, "routine"));
        probe.StartRoutine(NoteAfter(Wait.Step, "after step"));
        // Destroy without a delay waits until after the late hooks, so the probe still gets a full
        // first frame, and its routines resume in it.
        probe.Object.Destroy();
        m_Log.Clear();

        m_World.World.RunFrame(0.02f, draw: () => m_Log.Add("draw"));

        Assert.Equal("a first, a step, after step, a frame, routine, a late, a disabled, a destroyed, draw, end of frame",
            Calls());
    }

    [Fact]
    public void OrderNumbersOutrankTheTree()
    {
        // The early probe sits in the child, where tree order would put it second; its order
        // number moves it ahead in creation as well as in the frame.
        m_World.Add(new SceneObject("Parent", components: [Probe("usual")], children: [Holder(new EarlyProbe(m_Log))]));
        m_World.RunFrames();

        Assert.Equal("early created, early enabled, usual created, usual enabled, early first, usual first, "
            + "early step, usual step, early frame, usual frame, early late, usual late", Calls());
    }

    [Fact]
    public void SwitchingIsSynchronousAndFirstFrameComesOnce()
    {
        var parent = m_World.Add(new SceneObject("Parent", children: [Holder(Probe("a"))]));
        m_World.RunFrames();
        m_Log.Clear();

        // The parent is active already, so this assignment must log nothing. The frame run while
        // it is inactive adds nothing either, and the return brings no second "first".
        parent.Active = true;
        parent.Active = false;
        m_World.RunFrames();
        parent.Active = true;
        m_World.RunFrames();

        Assert.Equal("a disabled, a enabled, a step, a frame, a late", Calls());
    }

    [Fact]
    public void AnObjectThatHidesItselfWhileBeingCreatedLeavesTheRestForLater()
    {
        // Hiding the object inside "created" holds back the enabling of a and the creation of b.
        // When the panel is shown, a is not created again.
        var panel = m_World.Add(Holder(new Probe("a", m_Log) { During = ("created", probe => probe.Object.Active = false) },
            Probe("b")));
        Assert.Equal("a created", Calls());

        panel.Active = true;
        Assert.Equal("a enabled, b created, b enabled", Calls());
    }

    [Fact]
    public void AComponentSwitchedOffAndOnInAFrameIsNotCalledTwice()
    {
        var first = Probe("a");
        // By the time b acts, a has already had its frame hook. Switching it off and on must not
        // queue it again, so three frames give three entries.
        m_World.Add(Holder(first,
            new Probe("b", m_Log) { During = ("frame", _ => (first.Enabled, first.Enabled) = (false, true)) }));
        m_World.RunFrames(3);

        Assert.Equal(3, m_Log.Count(line => line == "a frame"));
    }

    [Fact]
    public void WhatIsDestroyedWorksUntilItsTimeAndIsNoneAfterwards()
    {
        var probe = Probe("a");
        var parent = m_World.Add(new SceneObject("Parent", children: [Holder(probe)]));
        // The variable has the interface type so that Exists is also tried on a reference that is
        // not typed as the component's class.
        ISceneElement throughInterface = probe;

        parent.Destroy(delay: 0.1f);
        // Four frames make 0.08 seconds, short of the delay of 0.1; the fifth reaches it.
        m_World.RunFrames(4);
        Assert.True(throughInterface.Exists());

        m_World.RunFrames();
        Assert.False(throughInterface.Exists() || parent.Exists() || probe.Transform.Exists());
        // The path can still be read after destruction, which lets messages name an object that is
        // gone.
        Assert.Equal("Parent/Holder", probe.Object.Path);
        Assert.Null(Scenes.FindFirst<Probe>(includeInactive: true));
        Assert.Single(m_Log, "a destroyed");
    }

    [Fact]
    public void AHookCannotMoveItsDyingObjectAwayAndWhatItMovesIntoItTakesLeaveToo()
    {
        var shelter = m_World.Add(Holder());
        var latecomer = m_World.Add(Holder(Probe("late")));
        // The hook runs while Root is being destroyed. It moves the latecomer into Root, which
        // must then be destroyed too, and tries to move its own object to the shelter, which must
        // not save it.
        var child = Holder(new Probe("child", m_Log) { During = ("destroyed", Rearrange) });
        m_World.Add(new SceneObject("Root", children: [child])).Destroy();

        m_World.RunFrames();

        Assert.Equal((false, false, true), (child.Exists(), latecomer.Exists(), shelter.Exists()));
        Assert.Contains("late destroyed", m_Log);

        void Rearrange(Probe probe)
        {
            latecomer.Transform.SetParent(probe.Transform.Parent);
            probe.Transform.SetParent(shelter.Transform);
        }
    }

    [Fact]
    public void AComponentComesAndGoesOnALiveObject()
    {
        var holder = m_World.Add(Holder());
        var probe = holder.Add(Probe("a"));
        Assert.Equal("a created, a enabled", Calls());

        probe.DestroyComponent();
        m_World.RunFrames();
        Assert.EndsWith("a disabled, a destroyed", Calls());
        Assert.Null(holder.Get<Probe>());
        Assert.True(holder.Exists());
    }

    [Fact]
    public void AnExceptionIsLoggedWithItsPathAndStopsNothingElse()
    {
        // The probe logs before it throws, so "a frame" is in the log. The error may not keep b
        // from its frame hook, nor a from its late hook.
        var faulty = new Probe("a", m_Log) { During = ("frame", _ => throw new InvalidOperationException("broken")) };
        m_World.Add(new SceneObject("Room", children: [Holder(faulty, Probe("b"))]));
        m_World.RunFrames();

        Assert.Matches("^Room/Holder .*broken", Assert.Single(m_World.TakeErrors()));
        Assert.EndsWith("a frame, b frame, a late, b late", Calls());
    }

    [Fact]
    public void LookUpsSkipInactiveObjectsUnlessAsked()
    {
        var (top, hidden, shown) = (Probe("top"), Probe("hidden"), new EarlyProbe(m_Log));
        var root = m_World.Add(new SceneObject("Root", components: [top], children: [Holder(hidden).Hidden(), Holder(shown)]));
        hidden.Object.Tag = shown.Object.Tag = "Enemy";

        Assert.Equal([top, shown], root.GetAllInChildren<Probe>([]));
        Assert.Equal([top, hidden, shown], root.GetAllInChildren<Probe>([], includeInactive: true));
        // The upward search starts at the caller's own object and lists it although that object is
        // hidden.
        Assert.Equal([hidden, top], hidden.GetAllInParents<Probe>([]));
        Assert.Equal([top, shown], Scenes.FindAll<Probe>([]));
        // The hidden object has the same tag and comes first in the tree, so a search that did not
        // skip it would return the wrong one.
        Assert.Same(shown.Object, Scenes.FindByTag("Enemy"));
        // Require looks on the object itself: the child's EarlyProbe does not count.
        Assert.Equal("Root has no EarlyProbe.", Assert.Throws<InvalidOperationException>(root.Require<EarlyProbe>).Message);
    }

    [Fact]
    public void AWiredEventCallsWiredListenersFirstAndIsSafeToChangeWhileRaised()
    {
        var rang = new WiredEvent();
        void Once()
        {
            // Once changes the listener list in the middle of a raise and then throws. The first
            // raise must still reach "added" and leave out the newcomer, which is heard from the
            // second raise on. A single error shows that Once ran one time.
            rang.Remove(Once);
            rang.Add(() => m_Log.Add("newcomer"));
            throw new InvalidOperationException();
        }
        rang.Add(Once);
        rang.Add(() => m_Log.Add("added"));
        // This listener is attached last and still runs first, because wired listeners go before
        // added ones.
        rang.Wire(() => m_Log.Add("wired"));

        rang.Raise();
        rang.Raise();

        Assert.Equal("wired, added, wired, added, newcomer", Calls());
        Assert.Single(m_World.TakeErrors());
    }

    private static SceneObject Holder(params Component[] components) => new("Holder", components: components);

    /// <summary>
    /// The method shares its name with the type: Probe("a") makes a plain probe on this test's log,
    /// and tests that need During use new.
    /// </summary>
    private Probe Probe(string name) => new(name, m_Log);

    /// <summary>
    /// The body of an iterator runs when it is advanced, so the text is logged at the moment the
    /// wait is over.
    /// </summary>
    private IEnumerator<Wait> NoteAfter(Wait wait, string text)
    {
        yield return wait;
        m_Log.Add(text);
    }

    private string Calls()
    {
        var calls = string.Join(", ", m_Log);
        m_Log.Clear();
        return calls;
    }

    [RunOrder(-1)]
    private sealed class EarlyProbe(List<string> log) : Probe("early", log);
}
