/*
 * Connects the sign-in buttons to one shared BrowserSignIn and reports what comes of them. Begin
 * starts the service's task, and OnAuthenticationFinished waits for it in a routine, adds a status
 * line and, on success, sets the flag in LocalPlayer and refreshes the settings view. Signing out
 * and disconnecting clear that flag at once.
 */
using Vantrel.Home;

namespace Vantrel.App;

/// <summary>The sign-in buttons of the settings. Being signed in only decides which of the two is shown.</summary>
public sealed class GoogleSignin : Component
{
    private const int k_LinesKept = 5;

    /// <summary>Outlives the home scene, and with it the tokens that signing in silently needs.</summary>
    private static BrowserSignIn? s_Service;

    /// <summary>The latest status lines, oldest first.</summary>
    public readonly List<string> messages = [];

    internal HomeSceneSettings? hs;

    /// <summary>
    /// Built on first use, and keeps the settings that were current then.
    /// </summary>
    private static BrowserSignIn Service => s_Service ??= new(AppSettings.Current, Device.OpenAddress);

    public void OnSignIn() => Begin("Calling SignIn", Service.SignIn, forGames: false);

    public void OnSignInSilently() => Begin("Calling SignIn Silently", Service.SignInSilently, forGames: false);

    public void OnGamesSignIn() => Begin("Calling Games SignIn", Service.SignIn, forGames: true);

    /// <summary>
    /// If a sign-in still waits for the browser, this ends it too, and its routine then adds
    /// "Canceled".
    /// </summary>
    public void OnSignOut()
    {
        AddStatus("Calling SignOut");
        Service.SignOut();
        SetSignedIn(false);
    }

    public void OnDisconnect()
    {
        AddStatus("Calling Disconnect");
        Service.Disconnect();
        SetSignedIn(false);
    }

    /// <summary>
    /// Uses the field, not the property, so that no service is created just to be stopped. The
    /// tokens stay.
    /// </summary>
    protected override void OnDestroyed() => s_Service?.StopWaiting();

    private void Begin(string status, Func<SignInConfiguration, Task<SignInOutcome>> signIn, bool forGames)
    {
        AddStatus(status);
        var configuration = new SignInConfiguration(AppSettings.Current.SignInClientId, RequestIdToken: !forGames, forGames);
        StartRoutine(OnAuthenticationFinished(signIn(configuration)));
    }

    private IEnumerator<Wait> OnAuthenticationFinished(Task<SignInOutcome> signIn)
    {
        yield return Wait.For(signIn);
        // Result would throw for a faulted task, so that case becomes null and reaches the default
        // branch. Only a success changes the signed-in flag; a failed or cancelled attempt leaves
        // it as it was.
        switch (signIn.IsCompletedSuccessfully ? signIn.Result : null)
        {
            case SignInOutcome.SignedIn user:
                AddStatus($"Welcome: {user.DisplayName}!");
                SetSignedIn(true);
                break;
            case SignInOutcome.Cancelled:
                AddStatus("Canceled");
                break;
            case SignInOutcome.Failed failure:
                AddStatus($"Got Error: {failure.Status} {failure.Message}");
                break;
            default:
                AddStatus($"Got Unexpected Exception?!?{signIn.Exception}");
                break;
        }
    }

    private void SetSignedIn(bool isSignedIn)
    {
        LocalPlayer.IsGoogleSigned = isSignedIn;
        // Without a settings view only the flag changes.
        hs?.ShowSignInState();
    }

    private void AddStatus(string line)
    {
        messages.Add(line);
        // A sixth line pushes out the oldest; with five or fewer the count is 0 and nothing is
        // removed.
        messages.RemoveRange(0, Math.Max(0, messages.Count - k_LinesKept));
    }
}
