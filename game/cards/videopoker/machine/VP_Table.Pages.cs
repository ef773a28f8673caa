/*
 * Opens at most one page at a time through ShowPage, which hides the play field meanwhile;
 * VP_Table's Escape handling reads that field to tell whether a page is open.
 */
namespace Vantrel.VideoPoker;

// The rules and the pay table of Three Way Action, which open in place of the cards.
public sealed partial class VP_Table
{
    internal SceneObject ThreeWayPayTable = null!;
    internal readonly SceneObject[] PayoutTabes = new SceneObject[ThreeWayRules.Ways];

    public void OnTableMode(int mode) => TurnTo(PayoutTabes, mode);

    public void OnRuleMode(int mode) => TurnTo(Manager.RulePages, mode);

    public void ClosePages() => ShowPage(null);

    /// <summary>
    /// Numbers start at 1: 2 shows pages[1], and a number out of range hides them all.
    /// </summary>
    private static void TurnTo(SceneObject[] pages, int number)
    {
        Loader.PlayClip(MachineClip.Page);
        for (var i = 0; i < pages.Length; i++)
            pages[i].Active = i == number - 1;
    }

    private void TogglePage(SceneObject page) => ShowPage(page.Active ? null : page);

    /// <summary>
    /// With null, no page matches and the cards return.
    /// </summary>
    private void ShowPage(SceneObject? open)
    {
        foreach (var page in (SceneObject[])[ThreeWayPayTable, Manager.RulesPage, Manager.RulesPageThreeWay])
            page.Active = page == open;

        Manager.m_PlayField.Active = open == null;
    }
}
