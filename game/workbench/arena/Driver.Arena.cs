using Vantrel.Shooter;

namespace Vantrel.Workbench;

public partial class Driver
{
    /// <summary>The words of the message that is up, if one is.</summary>
    public static string? Message => Scenes.FindFirst<InfoPopup>()?.m_MessageText.Text;

    /// <summary>In the arena: confirms every message with Enter until the player is there, and gives the messages.</summary>
    public List<string> ReadIntroduction()
    {
        List<string> read = [];
        for (Run(0.3f); Message is { } message && !read.Contains(message); Run(0.3f))
        {
            read.Add(message);
            Tap(Key.Return);
        }
        AwaitPlayer();
        return read;
    }
}
