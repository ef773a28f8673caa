/*
 * Builds the inventory screen around one CvInventory. Create makes that component first, because
 * the weapon panels add themselves to its list, the grids read their cell counts from it and the
 * tooltip refers to it. It ends up on the backpack's object, with an InventoryManager on the
 * canvas, and DepotPlayer takes both from the result to wire them to the player. Grid lays out
 * each area of cells.
 */
using Vantrel.Survival;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Levels;

/// <summary>The inventory's screen: two weapon panels, the backpack, the building menu and, at a box, the loot.</summary>
internal static class DepotInventory
{
    /// <summary>
    /// CvInventory and Grid both work with these numbers, and a well fits its cells only while they
    /// agree.
    /// </summary>
    private const int k_Cell = 96, k_Padding = 6;
    private const float k_Rim = 10f; // of a well around its cells
    private const string k_Hint = "Drag to move, or out of the panel to drop. Double-click to use or split.";

    public static SceneObject Create()
    {
        var inventory = new CvInventory
        {
            cell = Cell(),
            cellSize = k_Cell,
            padding = k_Padding,
            normalCellColor = Color.White.WithAlpha(0.05f),
            hoveredCellColor = Palette.Gold.WithAlpha(0.2f),
            blockedCellColor = Palette.Hurt.WithAlpha(0.55f),
            dragItemOutsideToDrop = true,
        };

        // The panels take the pointer, so only a drag that ends beside them drops its item. The dimmer takes none.
        return Canvas("Inventory", order: 10, children:
        [
            Plate("Dimmer", Fill, Palette.Shade),
            Layer(Anchor.Center,
            [
                Panel("Bag", At(180f, 136f, 1048f, 808f), [Heading("Inventory")]),
                Caption("Build", 228f, 714f),
                .. DepotItems.Buildings().Select((building, i) =>
                    BuildingButton(building, At(228f + 484f * i, 756f, 468f, 104f))),
                Label("Hint", k_Hint, At(180f, 880f, 1048f, 36f), Lettering.Plain(20f), Palette.Muted, Anchor.Center),
                WeaponPanel(inventory, DepotItems.LongGun, Key.Digit1, top: 308f, across: 4, down: 2),
                WeaponPanel(inventory, DepotItems.SideArm, Key.Digit2, top: 596f, across: 2, down: 1),
                Grid("Loot", "Box", 1307f, 308f, inventory.lootRow, inventory.lootColumn,
                    behind: Panel("Chest", At(1252f, 136f, 488f, 608f), [Heading("Loot")])).Into(out inventory.lootPanel),
                Grid("Backpack", "Backpack", 696f, 308f, inventory.column, inventory.row).With(inventory),
            ]),
            Tooltip(inventory),
        ]).With(new InventoryManager());
    }

    private static UiImage Cell() =>
        Picture("Utility object (Don't delete!)", "ui/cell", At(0f, 0f, 0f).PivotedAt(Anchor.TopLeft),
        [
            Label("Stack", "", From(Anchor.BottomRight, -36f, -16f, 60f, 28f), Lettering.Number(24f) with { HasShadow = true },
                align: Anchor.Right),
        ]).Require<UiImage>();

    private static SceneObject WeaponPanel(CvInventory inventory, string type, Key key, float top, int across, int down)
    {
        // The type is name, caption and filter at once, and must equal the Type of a row in
        // DepotItems. The cell counts are those of the guns: 4 by 2 for the rifle, 2 by 1 for the
        // pistol.
        var panel = new EquipmentPanel { allowedItemType = type, activateKey = key, width = across, height = down };
        // The order of the calls in Create becomes the order of this list, which DepotPlayer hands
        // to the WeaponManager.
        inventory.equipmentPanels.Add(panel);
        var cap = KeyCap(Shooter.KeyNames.Of(key), Anchor.TopLeft, 243f, top - 35f, width: 30f);
        return Grid(type, type, 238f, top, across, down, behind: cap, indent: 42f).With(panel);
    }

    /// <summary>The parent of an area's cells, with its well and its caption. The place is that of its first cell.</summary>
    private static SceneObject Grid(
        string name, string caption, float left, float top, int across, int down, SceneObject? behind = null, float indent = 0f)
    {
        // The object is shifted by the padding for its first cell to land on the given place:
        // (238, 308) becomes (232, 314). Four cells across make it 384 wide. The well leaves out
        // the last padding and adds a rim on both sides, 384 - 6 + 20 = 398.
        var (origin, size) = (new Vector2(left - k_Padding, top + k_Padding), new Vector2(across, down) * k_Cell);
        var well = size + new Vector2(2f * k_Rim - k_Padding);
        // Backing undoes the object's own offset, so its content is placed in the same coordinates
        // as the panels. What goes behind is listed first, to lie under the caption and the well.
        // The chest's panel is thus a child of the loot grid, and shows and hides with it.
        return Group(name, At(origin.X, origin.Y, size.X, size.Y),
        [
            Group("Backing", At(-origin.X, -origin.Y, Ui.ReferenceSize.X, Ui.ReferenceSize.Y),
            [
                .. behind == null ? [] : new[] { behind },
                Caption(caption, left - k_Rim + indent, top - 52f),
                Box("Well", At(left - k_Rim, top - k_Rim, well.X, well.Y), Surfaces.Well),
            ]),
        ]);
    }

    private static SceneObject Caption(string text, float left, float top) =>
        Label("Caption", text, At(left, top, 300f, 34f), Lettering.Caps(22f), Palette.Muted);

    /// <summary>
    /// Create sets these 484 apart at a width of 468. Two end at 1180, within the Bag's edge at
    /// 1228, but a third would reach 1664.
    /// </summary>
    private static SceneObject BuildingButton(BuildingDataAssets building, Place at)
    {
        var icon = new UiImage { Texture = building.BuildingIcon };
        var button = Clickable(building.BuildingName, at, look: ButtonLooks.Secondary, children:
        [
            Group("Icon", At(20f, 10f, 84f, 84f)).With(icon),
            Label("Name", building.BuildingName, At(124f, 18f, 320f, 36f), Lettering.Caps()).Into(out UiText name),
            Label("Cost", building.Description, At(124f, 56f, 320f, 28f), Lettering.Plain(20f), Color.White.WithAlpha(0.75f))
                .Into(out UiText cost),
        ]);
        button.Require<UiButton>().Inked = [name, cost];
        return button.With(new BuildingButton { m_Building = building, m_Icon = icon });
    }

    private static SceneObject Tooltip(CvInventory inventory)
    {
        // The component sits on the outer group, which stays shown while the plate inside it is
        // hidden.
        var tooltip = new Survival.Tooltip { m_Inventory = inventory };
        return Group("Tooltips", Fill,
        [
            Box("Tooltip", At(0f, 0f, 316f, 104f).PivotedAt(Anchor.TopLeft), Surfaces.Toast with { Radius = 12f },
            [
                Label("Title", "", At(24f, 16f, 274f, 34f), Lettering.Strong()).Into(out tooltip.m_Title),
                Label("Description", "", At(24f, 54f, 274f, 32f), Lettering.Plain(20f), Palette.Muted)
                    .Into(out tooltip.m_Description),
            ]).Hidden().Into(out tooltip.m_Panel),
        ]).With(tooltip);
    }
}
