using Vantrel.App;
using Vantrel.VideoPoker;

namespace Vantrel.Workbench;

/// <summary>Plays video poker by its buttons, for tests and shots.</summary>
internal static class VideoPokerPlayer
{
    /// <summary>Goes from the selector to a machine that is ready to deal.</summary>
    public static void SitDown(this Driver driver, GameMode machine, int limit)
    {
        driver.Press($"{machine}", $"Limit{limit}");
        driver.RunUntil(() => Scenes.Current.Name == SceneNames.k_Machine && driver.CanPress("deal"));
    }

    /// <summary>
    /// Presses "deal", "draw" or "draw_blue" and waits for the next of them.
    /// The cards, such as "0H 1S - JOKER", go into the machine's test entries; the generator fills a dash and the rest.
    /// </summary>
    public static void Turn(this Driver driver, string button, string cards = "")
    {
        var names = cards.Split(' ');
        foreach (var (position, entry) in VP_Manager.instance.CardNamesInput.Index())
            entry.Text = names.ElementAtOrDefault(position) ?? "";

        driver.Press(button);
        driver.RunUntil(() => VP_Table.instance.RulesBtn.Interactable);
    }
}
