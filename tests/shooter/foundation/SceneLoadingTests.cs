/*
 * Follows scene loads from the request, through the loading screen, to the callbacks at the end.
 * The constructor defines three scenes, the last of which throws when built, and loads First
 * before it subscribes, so that m_Told records only the loads made by a test. Events and callbacks
 * write to the same list, which makes their order testable. The waits come from the least time a
 * loading screen stays up, about 2 seconds.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class SceneLoadingTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly List<string> m_Told = [];

    public SceneLoadingTests()
    {
        var next = TolvSceneSwitcher.SceneSwitchMode.NextSceneIndex;
        Scenes.Define(new("First", () => [new("Door", components: [new TolvSceneSwitcher { m_Mode = next }])]));
        Scenes.Define(new("Second", () => [new("Spawner", components: [new Spawner()])]));
        Scenes.Define(new("Broken", () => throw new InvalidOperationException()));
        m_World.Load("First");
        TolvSceneManager.preSceneActivation += () => m_Told.Add("before");
        TolvSceneManager.onSceneLoaded += index => m_Told.Add("loaded " + Scenes.Definitions[index].Name);
        TolvSceneManager.onSceneLoadFailed += () => m_Told.Add("failed");
    }

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// Time is frozen to show that loading does not depend on game time. The second request comes
    /// while the first is running and must be dropped, its completion included.
    /// </summary>
    [Fact]
    public void ASceneComesInBehindTheLoadingScreenAfterItsLeastTime()
    {
        TolvaneTimeScale.FreezeTime();
        Scenes.FindFirst<TolvSceneSwitcher>()!.Switch();
        TolvSceneManager.LoadScene("First", onComplete: () => m_Told.Add("a second load"));

        m_World.Run(1f);
        // Half the bar after 1 second, the loading scene still alone at 1.95 and the target there
        // at 2.1 together pin down the least time.
        Assert.Equal(0.5f, m_World.Widget("Progress").Require<UiBar>().Amount, 0.05f);
        m_World.Run(0.95f);
        Assert.Equal([LoadingScene.Name], Scenes.Loaded.Select(scene => scene.Name));
        m_World.Run(0.15f);

        Assert.Equal(["Second"], Scenes.Loaded.Select(scene => scene.Name));
        Assert.Equal(["before", "loaded Second"], m_Told);
        // The object spawned while Second came in must outlive the removal of the loading screen.
        Assert.NotNull(Scenes.FindByName("Spawned"));
    }

    /// <summary>
    /// A missing loading scene falls back to a plain load that tells only its completion. A missing
    /// target leaves First in place, whereas a target that fails while being built leaves the
    /// loading scene current. In all four cases the completion comes last and another load is
    /// possible.
    /// </summary>
    [Theory]
    [InlineData("Second", LoadingScene.Name, "Second", "before, activated, loaded Second, complete", null)]
    [InlineData("Second", "Nowhere", "Second", "complete", "Reverting to a plain scene load")]
    [InlineData("Nowhere", LoadingScene.Name, "First", "failed, complete", "Attempting to load invalid scene")]
    [InlineData("Broken", LoadingScene.Name, LoadingScene.Name, "before, failed, complete", "the main scene failed to load")]
    public void EveryLoadEndsWithItsCompletion(string target, string loading, string endsIn, string told, string? error)
    {
        TolvSceneManager.LoadScene(target, loading, _ => m_Told.Add("activated"), () => m_Told.Add("complete"));
        m_World.Run(2.2f);

        Assert.Equal((endsIn, told, true), (Scenes.Current.Name, string.Join(", ", m_Told), TolvSceneManager.CanLoad));
        if (error != null)
            Assert.Contains(error, m_World.TakeErrors()[^1]);
    }

    /// <summary>
    /// The event, the activation callback and the completion callback throw once each, which gives
    /// the 3 errors. The first load shows the save warning and the next one a hint in its place.
    /// That second load is examined after 1 second, before its activation.
    /// </summary>
    [Fact]
    public void ListenersThatThrowDoNotBlockTheNextLoadWhichShowsAHint()
    {
        Action fail = () => throw new InvalidOperationException();
        TolvSceneManager.preSceneActivation += fail;
        TolvSceneManager.LoadScene("Second", onActivation: _ => fail(), onComplete: fail);
        m_World.Run(1f);
        Assert.True(m_World.IsShown("SaveWarning") && !m_World.IsShown("Hint"));
        m_World.Run(1.2f);
        Assert.Equal(3, m_World.TakeErrors().Length);

        TolvSceneManager.LoadScene("First");
        m_World.Run(1f);

        Assert.False(m_World.IsShown("SaveWarning"));
        Assert.NotEmpty(m_World.TextOf("Hint"));
    }

    /// <summary>
    /// Adds an object to the scenes at the moment its own scene is created.
    /// </summary>
    private sealed class Spawner : Component
    {
        protected override void OnCreated() => Scenes.Add(new SceneObject("Spawned"));
    }
}
