namespace Vantrel.App;

/// <summary>What a sign-in asks the provider for.</summary>
internal sealed record SignInConfiguration(string webClientId, bool RequestIdToken, bool UseGameSignIn)
{
    public string Scope => (RequestIdToken ? "openid " : "") + (UseGameSignIn ? "games" : "profile");
}

/// <summary>The three ways in which a sign-in ends.</summary>
internal abstract record SignInOutcome
{
    public sealed record SignedIn(string DisplayName) : SignInOutcome;

    public sealed record Cancelled : SignInOutcome;

    public sealed record Failed(SignInStatus Status, string Message) : SignInOutcome;
}

internal enum SignInStatus
{
    DeveloperError,
    SignInRequired,
    NetworkError,
    Error,
}
