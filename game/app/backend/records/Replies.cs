namespace Vantrel.App;

/// <summary>What every reply of the backend says, whatever else it carries.</summary>
public class BackendReply
{
    public string message = "";
    public bool success;
}

/// <summary>Answers a registration or a login.</summary>
public sealed class UserRegistrationHeader : BackendReply
{
    public RegisterUserPayload? payload;
}

/// <summary>A leaderboard, best player first. Its message is the asking player's rank, "0" for none.</summary>
public sealed class DashboardHeader : BackendReply
{
    public List<DashboardPayload> payload = [];
    public string timeleft = ""; // despite its name, when the week began
}

/// <summary>One player. Its message is that player's weekly rank, "0" for none.</summary>
public sealed class OtherPlayerHeader : BackendReply
{
    public DashboardPayload? payload;
    public string timeleft = "";
}

/// <summary>The gifts and requests that wait for the player.</summary>
public sealed class ReceivedGiftsHeader : BackendReply
{
    public List<GiftsPayload> payload = [];
}

/// <summary>The player's chat with the operator, oldest line first.</summary>
public sealed class FeedbackHeader : BackendReply
{
    public List<FeedbackPayload> payload = [];
}
