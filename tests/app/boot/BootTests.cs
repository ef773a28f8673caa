/*
 * Tests the way from the boot scene to the home scene, and the loading screen on that way.
 * BootToHome loads the first scene and runs until the second is current; the tests then look at
 * the registered player, the elapsed time and the requests made.
 */
using Vantrel.App;

namespace Vantrel.Tests;

public class BootTests
{
    [Fact]
    public void TheFirstStartRegistersAndTheSecondDoesNot()
    {
        using var first = new TestWorld();
        BootToHome(first);
        Assert.Equal(("1001", "Guest1001"), (LocalPlayer.serverID, first.TextOf("PlayerName")));

        using var second = first.KillAndRestart();
        BootToHome(second);

        Assert.Equal("1001", LocalPlayer.serverID);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void GoesHomeAfterASecondOfRealTimeAlsoWhenNobodyRegistersThePlayer(bool hasNetwork, int requests)
    {
        using var world = new TestWorld();
        using var backend = new ScriptedPeer();
        backend.AnswerWith("<html>Sorry</html>", status: 500);
        (AppSettings.Current.BackendAddress, Web.PretendedNetwork, Clock.Scale) = (backend.Address, hasNetwork, 0f);

        BootToHome(world);

        // The game clock is stopped by a scale of 0, so a wait in game time would not end. Boot
        // has to wait by unscaled time.
        Assert.InRange(Clock.UnscaledTime, 1f, 1.2f);
        // Without a network the backend is not asked at all; with one it is asked once, and its
        // error is not followed by a retry.
        Assert.Equal(("", requests), (LocalPlayer.serverID, backend.Requests.Count));
    }

    [Theory]
    [InlineData(0f, 0.5f)] // the first load of a run has reported nothing yet, so the chip fills with time
    [InlineData(1f, 0.3f)]
    public void TheLoadingChipFillsWithTimeOrFollowsTheLoad(float leftFromBefore, float fill)
    {
        using var world = new TestWorld();
        var screen = LoadingScreenGameScene.Build();
        world.Add(Kit.Widgets.Canvas("Canvas", [screen]));
        GameVar.RealtimeLoadingPercentage = leftFromBefore;

        screen.Active = true;
        // Set after the screen became active and alike in both cases, so the choice between time
        // and load rests on the value found at activation.
        GameVar.RealtimeLoadingPercentage = 0.3f;
        world.Run(1.1f);

        Assert.Equal(fill, screen.RequireChild("Chip").Require<UiImage>().FillAmount, tolerance: 0.001f);
    }

    private static void BootToHome(TestWorld world)
    {
        world.Load(SceneNames.k_Boot);
        world.RunUntil(() => Scenes.Current.Name == SceneNames.k_Home);
        world.RunFrames();
    }
}
