/*
 * Shows the player's chips and reserve ammunition on a small sheet. Build keeps the two value
 * texts in fields, and Display copies the current numbers from LocalPlayer into them. A value that
 * changes while the sheet is open appears at the next Display.
 */
using Vantrel.App;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>What the player owns: chips for the casino, and the reserve of ammunition for the mission.</summary>
public sealed class HomeSceneInventory : HomePanel
{
    private UiText m_Chips = null!;
    private UiText m_Ammunition = null!;

    public static SceneObject Build()
    {
        var panel = new HomeSceneInventory();
        return HomeWidgets.Sheet(panel, "InventoryPanel", "Inventory", At(580, 324, 760, 420), panel.Hide,
        [
            HomeWidgets.Figure("Chips", "chips", At(48, 132, 664, 112), out panel.m_Chips),
            HomeWidgets.Figure("Reserve ammunition", "mission", At(48, 260, 664, 112), out panel.m_Ammunition),
        ]);
    }

    public override void Display()
    {
        // Both texts are written before base.Display, so the sheet opens with current figures.
        m_Chips.Text = "$" + LocalPlayer.balance.ToMBT();
        m_Ammunition.Text = $"{LocalPlayer.ReservedAmmo}";
        base.Display();
    }

    public override void Hide()
    {
        PlayClick();
        base.Hide();
    }
}
