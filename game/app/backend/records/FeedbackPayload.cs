namespace Vantrel.App;

/// <summary>One line of the chat with the operator.</summary>
public sealed class FeedbackPayload
{
    public const string k_FromPlayer = "1";
    public const string k_FromOperator = "2";

    public string appid = "";
    public string userid = "";
    public string name = "";
    public string message = "";
    public string location = "";
    public string language = "";
    public string messagetype = "";
}
