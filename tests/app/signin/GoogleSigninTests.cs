/*
 * Runs the sign-in flow from button to status line. A press opens a browser address, which the
 * SignIn helper reads to call the app's redirect address itself; the app then trades the code for
 * tokens at the scripted provider, where IssueTokens decides. Results reach the page when frames
 * run, so the assertions come after RunFrames.
 */
using System.Buffers.Text;
using System.Collections.Specialized;
using System.Security.Cryptography;
using System.Text;
using System.Web;
using Vantrel.App;

namespace Vantrel.Tests;

/// <summary>The settings' sign-in buttons against a small authorisation server, with the test in the browser's place.</summary>
public sealed class GoogleSigninTests : HomeTest
{
    private readonly ScriptedPeer m_Provider = new();
    private readonly GoogleSignin m_SignIn;
    /// <summary>
    /// The query of the last opened address. IssueTokens compares its code_challenge, so it must be
    /// set before the redirect is sent.
    /// </summary>
    private NameValueCollection m_Asked = [];

    public GoogleSigninTests()
    {
        var settings = AppSettings.Current;
        (settings.SignInClientId, settings.SignInAddress) = ("client", m_Provider.Address + "auth");
        settings.SignInTokenAddress = m_Provider.Address + "token";
        settings.SignInRevokeAddress = m_Provider.Address + "revoke";
        m_Provider.Answer = IssueTokens;
        // The addresses are set before the page loads, and the component can be found only once
        // the page is there.
        GoHome("Settings");
        m_SignIn = Scenes.FindFirst<GoogleSignin>()!;
    }

    [Fact]
    public void SigningInAndOutSwapsTheButtons()
    {
        SignIn("code=granted");
        Assert.Equal(["Calling SignIn", "Welcome: Ada!"], m_SignIn.messages);
        Assert.Equal((true, false), (LocalPlayer.IsGoogleSigned, World.IsShown("SignIn")));

        World.Press("SignOut");

        Assert.Equal((false, true), (LocalPlayer.IsGoogleSigned, World.IsShown("SignIn")));
        // Both tokens start with this prefix, so neither may appear in the log.
        Assert.DoesNotContain(World.Logged, line => line.Contains("secret-"));
    }

    /// <summary>
    /// The first two refusals come with the redirect. In the third the redirect succeeds and the
    /// provider turns the code down.
    /// </summary>
    [Theory]
    [InlineData("error=access_denied", "Canceled")]
    [InlineData("error=server_error", "Got Error: Error server_error")]
    [InlineData("code=stolen", "Got Error: Error The provider gave no token (status 400).")]
    public void ARefusalOnlyLeavesAStatusLine(string redirect, string status)
    {
        SignIn(redirect);

        Assert.Equal((status, false), (m_SignIn.messages[^1], LocalPlayer.IsGoogleSigned));
    }

    /// <summary>
    /// Each row has one fault: the placeholder id with an https address, or a real id with plain
    /// http.
    /// </summary>
    [Theory]
    [InlineData(AppSettings.k_PlaceholderClientId, "https://provider.invalid/token")]
    [InlineData("client", "http://provider.invalid/token")]
    public void WithThePlaceholderOrAnOpenLineItFailsBeforeTheBrowser(string clientId, string tokenAddress)
    {
        (AppSettings.Current.SignInClientId, AppSettings.Current.SignInTokenAddress) = (clientId, tokenAddress);

        World.Press("SignIn");
        World.RunFrames();

        Assert.StartsWith("Got Error: DeveloperError", m_SignIn.messages[^1]);
        Assert.Empty(World.OpenedAddresses);
    }

    [Fact]
    public void SilentSignInWorksUntilTheAccountIsDisconnected()
    {
        SignIn("code=granted", m_SignIn.OnGamesSignIn);
        Assert.Equal("games", m_Asked["scope"]);

        // No browser is involved here: the refresh token from the first sign-in gets new tokens.
        // After the disconnect it is gone, so the second attempt fails.
        m_SignIn.OnSignInSilently();
        World.RunFrames();
        m_SignIn.OnDisconnect();
        m_SignIn.OnSignInSilently();
        World.RunFrames();

        Assert.Equal(
        [
            "Calling SignIn Silently", "Welcome: Ada!", "Calling Disconnect", "Calling SignIn Silently",
            "Got Error: SignInRequired Nobody has signed in yet.",
        ], m_SignIn.messages);
        // Revoking runs in the background and the page does not wait for it, so the test polls for
        // up to ten seconds.
        Assert.True(SpinWait.SpinUntil(() => m_Provider.Requests.Any(request => request.Target == "/revoke"), 10_000));
    }

    public override void Dispose()
    {
        m_Provider.Dispose();
        base.Dispose();
    }

    private void SignIn(string redirect, Action? begin = null)
    {
        (begin ?? m_SignIn.OnSignIn)();
        m_Asked = HttpUtility.ParseQueryString(new Uri(World.OpenedAddresses[^1]).Query);

        // A redirect with the wrong state is refused but must leave the attempt open, as the
        // genuine one that follows is accepted.
        Assert.Equal(400, Web.Get($"{m_Asked["redirect_uri"]}?code=granted&state=forged").Result.Status);
        Assert.Equal(200, Web.Get($"{m_Asked["redirect_uri"]}?{redirect}&state={m_Asked["state"]}").Result.Status);
        World.RunFrames();
    }

    private WebReply IssueTokens(LoopbackServer.Request request)
    {
        var form = HttpUtility.ParseQueryString(request.Body);
        // Repeats the PKCE S256 step: the hash of the verifier sent now must equal the challenge
        // sent through the browser earlier.
        var challenge = Base64Url.EncodeToString(SHA256.HashData(Encoding.ASCII.GetBytes(form["code_verifier"] ?? "")));
        var isGranted =
            form["refresh_token"] == "secret-refresh" || (form["code"] == "granted" && challenge == m_Asked["code_challenge"]);
        // The name in the welcome line comes from these claims, the middle of the id_token's three
        // parts.
        var claims = Base64Url.EncodeToString("""{"name":"Ada"}"""u8);
        return isGranted
            ? WebReply.OfText(
                $$"""{"access_token":"secret-access","refresh_token":"secret-refresh","id_token":"e30.{{claims}}.x"}""")
            : WebReply.OfText("""{"error":"invalid_grant"}""", status: 400);
    }
}
