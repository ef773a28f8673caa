/*
 * Compares the inventory with the building's cost in each frame, and shows the result in the
 * button and its icon. A click closes the screen and hands the building to ObjectPlacement, which
 * checks the cost again before it takes anything.
 */
namespace Vantrel.Survival;

/// <summary>A button of the building menu. It is dead while the player lacks what its building costs.</summary>
public sealed class BuildingButton : Component
{
    private const float k_DeadOpacity = 0.38f;

    internal BuildingDataAssets m_Building = null!;
    internal UiImage m_Icon = null!;

    private CvInventory m_Inventory = null!;

    protected override void OnFirstFrame()
    {
        m_Inventory = Scenes.FindFirst<CvInventory>()!;
        Require<UiButton>().Clicked.Add(Choose);
    }

    protected override void OnFrame(float dt)
    {
        var isMet = m_Inventory.HasItemsForBuilding(m_Building.buildingCostItems, m_Building.builingCostItemsAmont);
        (Require<UiButton>().Interactable, m_Icon.Opacity) = (isMet, isMet ? 1f : k_DeadOpacity);
    }

    private void Choose()
    {
        KitPlayer.CloseScreen();
        Scenes.FindFirst<ObjectPlacement>()?.Begin(m_Building);
    }
}
