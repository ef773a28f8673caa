/*
 * Checks the order in which scenes are built, entered and removed. The constructor defines two
 * scenes whose Probes write to the shared m_Log and loads the old one, so each test starts from
 * there. A load is only a request: the tests ask for it, run frames and then look at the log, the
 * current scene or the load's own state.
 */
namespace Vantrel.Tests;

public sealed class ScenesTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly List<string> m_Log = [];

    public ScenesTests()
    {
        foreach (var name in new[] { "old", "new" })
            Scenes.Define(new SceneDefinition(name, () => [new SceneObject(name, components: [new Probe(name, m_Log)])]));
        m_World.Load("old");
    }

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void TheOldSceneIsGoneBeforeTheNewOneIsCreatedAndSurvivorsStay()
    {
        var survivor = m_World.Add(new SceneObject("Music"));
        survivor.KeepAcrossScenes();
        Scenes.Entered.Add(scene => m_Log.Add($"entered {scene.Name}"));

        Scenes.Load("new");
        Assert.Equal("old", Scenes.Current.Name);
        m_World.RunFrames();

        // The old scene finishes its frame, down to the late call, before it is taken down. Only
        // the last six lines count, as the log already holds the old scene's start.
        Assert.Equal(["old late", "old disabled", "old destroyed", "new created", "new enabled", "entered new"], m_Log[^6..]);
        Assert.Same(survivor, Scenes.FindByName("Music"));
        Assert.Equal(0f, Clock.TimeSinceSceneLoad);
    }

    [Fact]
    public void ASceneCanLieBesideAnotherAndGoAlone()
    {
        var load = Scenes.Load("new", beside: true);
        m_World.RunFrames();
        Assert.Equal(("old", 2), (Scenes.Current.Name, Scenes.FindAll<Probe>([]).Count));

        // The scene is read from the load only after frames have run, since it may be null before.
        Scenes.Unload(load.Scene!);
        m_World.RunFrames();
        Assert.Equal("old", Assert.Single(Scenes.FindAll<Probe>([])).Object.Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASceneThatIsBuiltAheadIsBuiltOnceAndWakesOrFailsOnlyAsItComesIn(bool fails)
    {
        var builds = 0;
        // The count goes up before the throw, so a failed build is counted too. The comparison is
        // always true and only lets the increment stand in the expression.
        Scenes.Define(new SceneDefinition("early", () => ++builds > 0 && fails
            ? throw new InvalidOperationException("broken")
            : [new SceneObject("early", components: [new Probe("early", m_Log)])]));
        var load = Scenes.LoadInBackground("early");
        (load.MayEnter, load.BuildsAhead) = (false, true);
        m_World.RunFrames(3);
        Assert.Equal((1, false), (builds, m_Log.Contains("early created")));
        // The build has already failed in one case, but the error is held back until the scene may
        // enter.
        Assert.Empty(m_World.TakeErrors());

        load.MayEnter = true;
        m_World.RunFrames();

        Assert.Equal((1, !fails, fails), (builds, m_Log.Contains("early created"), load.HasFailed));
        Assert.Equal(fails ? 1 : 0, m_World.TakeErrors().Length);
    }

    [Fact]
    public void ALoadInTheBackgroundReportsProgressAndCanBeHeldBack()
    {
        using var slowFile = new ManualResetEventSlim();
        // The second preload step cannot end before this test sets slowFile, so frames must not
        // wait for it.
        m_World.World.WaitsForTasks = false;
        Scenes.Define(new SceneDefinition("big", () => [], Preload: () => [() => { }, slowFile.Wait]));
        var load = Scenes.LoadInBackground("big");
        load.MayEnter = false;
        // Frames run inside the condition, as progress moves on only with them. The match is
        // exact, and after ten seconds the answer is false.
        bool Reaches(float progress) =>
            SpinWait.SpinUntil(() => { m_World.RunFrames(); return load.Progress == progress; }, 10_000);

        // Preloading counts for 0.9 of the progress, so one of two steps done gives 0.45. The rest
        // comes when the scene enters.
        Assert.True(Reaches(0.45f));
        slowFile.Set();
        Assert.True(Reaches(0.9f));
        Assert.Equal("old", Scenes.Current.Name);

        load.MayEnter = true;
        m_World.RunFrames();
        Assert.Equal(("big", 1f, true), (Scenes.Current.Name, load.Progress, load.IsDone));
    }
}
