using Vantrel.App;

namespace Vantrel.Home;

// Static, because video poker and the mission call these while the home screen is not loaded.
public sealed partial class HomeSceneUIHandler
{
    private const string k_LobbyMusic = "lobby_sound2";

    /// <summary>Starts or stops the lobby's music in the current scene, as the music setting says.</summary>
    public static IEnumerator<Wait> BacgroundMusic()
    {
        if (LocalPlayer.isMusicEnabled)
            GeneralFX.instance.Playmusic(k_LobbyMusic);
        else
            GeneralFX.instance.StopClip(k_LobbyMusic);
        yield return Wait.NextFrame;
    }

    public static void DisableBGSound() => GeneralFX.instance.StopClip("bgmusic");
}
