using Vantrel.App;

namespace Vantrel.Tests;

/// <summary>Tests that play the real home screen.</summary>
public abstract class HomeTest : IDisposable
{
    private ScriptedPeer? m_Peer;

    protected TestWorld World { get; private set; } = new();

    protected static CoreWebAPI Api => CoreWebAPI.instance;

    /// <summary>The chips as they are on the disk.</summary>
    protected static long SavedBalance => Preferences.GetText("_balance").AsLong()!.Value;

    protected string Balance => World.TextOf("Balance");

    protected string Toast => World.TextOf("Toast");

    public virtual void Dispose()
    {
        m_Peer?.Dispose();
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void GoHome(params ReadOnlySpan<string> buttons) => GoHome(profile: null, buttons);

    protected void GoHome(Action? profile, params ReadOnlySpan<string> buttons)
    {
        World.Boot(profile);
        World.Load(SceneNames.k_Home);
        World.Press(buttons);
        World.RunFrames(); // for the backend's answer
    }

    /// <summary>Puts a configured backend in the built-in one's place. Call it before going home.</summary>
    protected ScriptedPeer UsePeer()
    {
        m_Peer = new();
        AppSettings.Current.BackendAddress = m_Peer.Address;
        return m_Peer;
    }

    protected void Register()
    {
        World.Finish(Api.RigsterUser());
        World.Finish(Api.UpdateUserSeesion());
    }

    protected void KillAndComeBack(params ReadOnlySpan<string> buttons)
    {
        World = World.KillAndRestart();
        GoHome(buttons);
    }

    protected void PressEscape()
    {
        InputFeed.Tap(Key.Escape);
        World.RunFrames();
    }
}
