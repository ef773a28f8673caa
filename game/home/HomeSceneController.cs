using Vantrel.App;

namespace Vantrel.Home;

/// <summary>Sends the session to the backend whenever the player comes home, and registers one who still has no id.</summary>
public sealed class HomeSceneController : Component
{
    public static HomeSceneController instance = null!;

    /// <summary>Registers only while the multiplayer socket is connected; otherwise the next start of the game does.</summary>
    public static IEnumerator<Wait> APIServerLoop()
    {
        if (!CoreWebAPI.instance.CheckInternet())
            yield break;

        while (LocalPlayer.serverID == "")
        {
            if (CoreSocket.isConnected)
                yield return Wait.For(CoreWebAPI.instance.RigsterUser());
            yield return Wait.RealSeconds(3f);
        }
    }

    protected override void OnCreated() => instance = this;

    protected override void OnFirstFrame()
    {
        StartRoutine(APIServerLoop());
        StartRoutine(CoreWebAPI.instance.UpdateUserSeesion());
    }
}
