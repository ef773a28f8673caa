/*
 * Runs the browser sign-in and keeps the resulting tokens for silent sign-ins. SignIn starts a
 * loopback server, opens the provider's page and waits on m_Answer, which TakeRedirect completes
 * with the redirect's query; RequestTokens then trades the code for tokens. SignInSilently enters
 * at that last step with the stored refresh token. Only one sign-in waits at a time, as a new one
 * cancels the one before. SignOut, Disconnect and StopWaiting also end the wait.
 */
using System.Buffers.Text;
using System.Collections.Specialized;
using System.Security.Cryptography;
using System.Text;
using System.Web;

namespace Vantrel.App;

/// <summary>
/// Signs a player in through the system browser: OAuth 2.0 with a loopback redirect and a one-time code challenge.
/// Tokens are kept in memory only, so signing in silently works until the program ends.
/// </summary>
internal sealed class BrowserSignIn(AppSettings settings, Func<string, bool> openBrowser)
{
    /// <summary>
    /// Once this has passed, the sign-in ends as cancelled.
    /// </summary>
    private static readonly TimeSpan s_Patience = TimeSpan.FromMinutes(5);

    /// <summary>
    /// Created by the first sign-in and reused by later ones until StopWaiting closes it.
    /// </summary>
    private LoopbackServer? m_Redirects;
    /// <summary>
    /// Settled once, by whichever comes first: the redirect's query, or null for a cancellation or
    /// timeout.
    /// </summary>
    private TaskCompletionSource<NameValueCollection?> m_Answer = new();
    private volatile string m_State = "";
    /// <summary>
    /// Volatile because it is written after awaits that need not resume on the caller's thread.
    /// </summary>
    private volatile Tokens? m_Tokens;

    /// <summary>A sign-in that still waits for the browser ends as cancelled.</summary>
    public async Task<SignInOutcome> SignIn(SignInConfiguration configuration)
    {
        if (configuration.webClientId is "" or AppSettings.k_PlaceholderClientId
            || !IsPrivate(settings.SignInAddress) || !IsPrivate(settings.SignInTokenAddress))
        {
            return new SignInOutcome.Failed(SignInStatus.DeveloperError, "Sign-in is not set up.");
        }

        // Ends an earlier sign-in that still waits. The local variable then keeps this call tied
        // to its own answer when a later call replaces the field.
        m_Answer.TrySetResult(null);
        var answer = m_Answer = new(TaskCreationOptions.RunContinuationsAsynchronously);
        // Stays here until the token request; the browser only sees its hash, so a code picked up
        // on the way cannot be redeemed without it.
        var verifier = NewSecret();
        m_State = NewSecret();
        // Must listen before the browser opens, because its address is part of the request. The
        // token request repeats the same address, as OAuth requires.
        m_Redirects ??= new LoopbackServer(TakeRedirect);
        var redirect = m_Redirects.Address;
        if (!openBrowser(AuthorisationAddress(configuration, redirect, verifier)))
            return new SignInOutcome.Failed(SignInStatus.Error, "The browser did not open.");

        await Task.WhenAny(answer.Task, Task.Delay(s_Patience)).ConfigureAwait(false);
        // Does nothing if the redirect has come. After a timeout it settles the answer, so a late
        // redirect is told that nobody is waiting.
        answer.TrySetResult(null);
        var query = await answer.Task;
        if (query == null || query["error"] == "access_denied")
            return new SignInOutcome.Cancelled();
        if (query["code"] is not { } code)
            return new SignInOutcome.Failed(SignInStatus.Error, query["error"] ?? "The browser brought no code.");

        return await RequestTokens(configuration, new()
        {
            ["grant_type"] = "authorization_code",
            ["code"] = code,
            ["code_verifier"] = verifier,
            ["redirect_uri"] = redirect,
        }).ConfigureAwait(false);
    }

    /// <summary>
    /// Always asks for fresh tokens; without a refresh token it fails at once and sends nothing.
    /// </summary>
    public Task<SignInOutcome> SignInSilently(SignInConfiguration configuration) =>
        m_Tokens?.refresh_token is { Length: > 0 } token
            ? RequestTokens(configuration, new() { ["grant_type"] = "refresh_token", ["refresh_token"] = token })
            : Task.FromResult<SignInOutcome>(new SignInOutcome.Failed(SignInStatus.SignInRequired, "Nobody has signed in yet."));

    public void SignOut()
    {
        StopWaiting();
        m_Tokens = null;
    }

    /// <summary>Signs out and asks the provider to withdraw what the player allowed.</summary>
    public void Disconnect()
    {
        // The tokens are read before SignOut clears them. The reply is not awaited, so the player
        // is signed out here whatever the provider answers.
        if (m_Tokens is { } tokens && IsPrivate(settings.SignInRevokeAddress))
        {
            var token = tokens.refresh_token == "" ? tokens.access_token : tokens.refresh_token;
            _ = Web.PostForm(settings.SignInRevokeAddress, new() { ["token"] = token });
        }
        SignOut();
    }

    /// <summary>Cancels a sign-in that waits for the browser, and closes the port.</summary>
    public void StopWaiting()
    {
        m_Answer.TrySetResult(null);
        m_Redirects?.Dispose();
        m_Redirects = null;
    }

    /// <summary>Codes and tokens never cross a network in the clear.</summary>
    private static bool IsPrivate(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
            && (uri.Scheme == "https" || (uri.Scheme == "http" && uri.IsLoopback));

    /// <summary>
    /// 32 bytes become 43 characters, the shortest length the code challenge standard allows for a
    /// verifier.
    /// </summary>
    private static string NewSecret() => Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(32));

    // The token came straight from the provider and only gives a name to greet, so its signature is not checked.
    private static string NameIn(string idToken) =>
        idToken.Split('.') is [_, var claims, _] && Base64Url.IsValid(claims)
        && Json.TryRead<Claims>(Encoding.UTF8.GetString(Base64Url.DecodeFromChars(claims)), out var user) ? user.name : "";

    private string AuthorisationAddress(SignInConfiguration configuration, string redirect, string verifier)
    {
        var address = new UriBuilder(settings.SignInAddress);
        // Parsing the configured query first keeps parameters already in the address; those set
        // below replace any of the same name.
        var query = HttpUtility.ParseQueryString(address.Query);
        query["response_type"] = "code";
        query["client_id"] = configuration.webClientId;
        query["redirect_uri"] = redirect;
        query["scope"] = configuration.Scope;
        query["state"] = m_State;
        query["code_challenge"] = Base64Url.EncodeToString(SHA256.HashData(Encoding.ASCII.GetBytes(verifier)));
        query["code_challenge_method"] = "S256";
        address.Query = query.ToString();
        return address.Uri.AbsoluteUri;
    }

    // Any page in the browser can call this port; only the one that knows the state is the provider's redirect.
    private WebReply TakeRedirect(LoopbackServer.Request request)
    {
        var query = HttpUtility.ParseQueryString(request.Query);
        // The state is compared first, so a stray request cannot use up the answer. A repeated
        // redirect finds it settled and gets the 400 page.
        return query["state"] == m_State && m_Answer.TrySetResult(query)
            ? WebReply.OfText("You can close this page and return to Vantrel.")
            : WebReply.OfText("Vantrel is not waiting for this answer.", status: 400);
    }

    private async Task<SignInOutcome> RequestTokens(SignInConfiguration configuration, Dictionary<string, string> form)
    {
        form["client_id"] = configuration.webClientId;
        if (settings.SignInClientSecret != "")
            form["client_secret"] = settings.SignInClientSecret;

        var reply = await Web.PostForm(settings.SignInTokenAddress, form).ConfigureAwait(false);
        if (reply.NetworkError is { } error)
            return new SignInOutcome.Failed(SignInStatus.NetworkError, error);
        // Every failure returns before m_Tokens is assigned, so a failed refresh leaves the
        // earlier tokens in place.
        if (!reply.IsSuccess || !Json.TryRead<Tokens>(reply.Text, out var tokens) || tokens.access_token == "")
            return new SignInOutcome.Failed(SignInStatus.Error, $"The provider gave no token (status {reply.Status}).");

        // A refresh reply may omit the refresh token; the one just sent is then kept, or the next
        // silent sign-in would have none.
        tokens.refresh_token = tokens.refresh_token == "" ? form.GetValueOrDefault("refresh_token", "") : tokens.refresh_token;
        m_Tokens = tokens;
        return new SignInOutcome.SignedIn(NameIn(tokens.id_token));
    }

    /// <summary>
    /// The field names are the JSON names of the token reply and must not change. Empty means that
    /// the reply had no such field.
    /// </summary>
    private sealed class Tokens
    {
        public string access_token = "";
        public string refresh_token = "";
        public string id_token = "";
    }

    private sealed class Claims
    {
        public string name = "";
    }
}
