using Vantrel.App;

namespace Vantrel.Tests;

public sealed class FeedbackTests : HomeTest
{
    private const string k_WrongLength = "Message length must be in 10-50 characters including spaces!";

    [Theory]
    [InlineData(0, "Feedback cannot be empty!")]
    [InlineData(9, k_WrongLength)]
    [InlineData(10, "Message submitted. ")]
    [InlineData(50, "Message submitted. ")]
    [InlineData(51, k_WrongLength)]
    public void AMessageOfTenToFiftyCharactersIsSentOnceAndShowsAtTheNextOpening(int length, string toast)
    {
        var message = new string('x', length);
        GoHome();
        Register();

        World.Press("Feedback");
        Send(message);
        Assert.Equal(toast, Toast);
        World.Press("Close", "Feedback");
        World.Run(5.1f);

        Assert.Equal(toast == "Message submitted. " ? [$"Guest1001: {message}"] : [], Lines());
    }

    [Theory]
    [InlineData(true, "Sorry someting went wrong,try again.")]
    [InlineData(false, "Your Not connected to Internet")]
    public void AMessageThatDidNotGoThroughStaysInItsField(bool hasNetwork, string toast)
    {
        UsePeer().AnswerWith("down", status: 503);
        GoHome("Feedback");
        Web.PretendedNetwork = hasNetwork;

        Send("More tables, please");
        World.Run(1.2f);

        Assert.Equal((toast, "More tables, please"), (Toast, World.Widget("Message").Require<UiTextField>().Text));
    }

    [Fact]
    public void TheNewestLineIsOnTopAndUnknownKindsAreLeftOut()
    {
        UsePeer().AnswerWith("""
            {"success":true,"payload":[
                {"messagetype":"1","name":"Old","message":"Hi"},{"messagetype":"3"},{"messagetype":2,"message":"<b>"}]}
            """);
        GoHome(() => LocalPlayer.name = "Ada", "Feedback");

        World.Run(5.1f);

        Assert.Equal(["Admin: <b>", "Ada: Hi"], Lines());
    }

    private void Send(string message)
    {
        World.Type("Message", message);
        World.Press("feedback");
        World.ClickOn("feedback");
        World.Run(1.1f);
    }

    private IEnumerable<string> Lines() => World.Widget("Chat").GetAllInChildren<UiText>([]).Select(line => line.Text);
}
