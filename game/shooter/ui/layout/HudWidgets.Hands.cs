/*
 * Builds the widgets for ammunition, fire mode and the carried items, the latter in three forms: a
 * row of two quick slots, a list of filled slots, or columns of stacks. Slot builds the plate,
 * picture and key cap that the row and the columns share. The inventory components copy a
 * prototype slot, so what is set on it here holds for the whole widget.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

// What the player holds and carries.
public static partial class HudWidgets
{
    private const float k_SlotWidth = 142f;
    private const float k_SlotHeight = 80f;
    private const float k_SlotGap = 12f;
    /// <summary>
    /// How far a key cap stands out above its plate. Slot places the cap by it and QuickSlots
    /// leaves room for it, so both must use the same value.
    /// </summary>
    private const float k_CapOverhang = 18f;

    public static SceneObject Ammunition()
    {
        var counter = new HudAmmoCounter();
        // Both plates fill the same area and would cover each other, so the counter is given the
        // two groups to switch.
        return Group("Ammunition", Side(k_SideX),
        [
            Box("Firearm", Fill, Surfaces.HudPlate,
            [
                Cartridges(),
                Count("Magazine", 58f, 84f).Into(out counter.m_MagazineText),
                Plate("Line", At(148f, 16f, 1f, 48f), Palette.GoldLine),
                Label("Total", "", At(166f, 11f, 140f), Lettering.Number()).Into(out counter.m_TotalText),
                Label("Type", "", At(166f, 44f, 150f), Lettering.Plain(18f), Palette.Muted).Into(out counter.m_AmmoTypeText),
            ]).Into(out counter.m_FirearmGroup),
            Box("Stack", Fill, Surfaces.HudPlate, [Cartridges(), Count("Count", 80f, 164f).Into(out counter.m_StackCountText)])
                .Into(out counter.m_StackedGroup),
        ]).With(counter);

        // A method and not one shared object, since each of the two plates needs an icon of its
        // own.
        static SceneObject Cartridges() => Icon(k_Icons + "ammunition", At(20f, 24f, 32f, 32f), Palette.Gold);

        static SceneObject Count(string name, float left, float width) =>
            Label(name, "", At(left, 0f, width, s_SideSize.Y), Lettering.Number(48f), align: Anchor.Center);
    }

    public static SceneObject FireMode()
    {
        var mode = new HudFirearmMode();
        return Box("FireMode", From(Anchor.Bottom, 208f, -134f, 96f, 28f), Surfaces.HudPlate,
            [Label("Text", "", Inset(6f, 0f, 6f, 0f), Lettering.Caps(18f), align: Anchor.Center).Into(out mode.m_FireModeText)])
            .With(mode);
    }

    /// <summary>A window as wide as the two slots that show their items; the rest of the row is cut off.</summary>
    public static SceneObject QuickSlots()
    {
        // Without this, the default offset would lift a chosen slot by 12; here the mark alone
        // shows the choice.
        var slot = new HudQuickSlot { m_SelectionOffset = Vector2.Zero };
        // 80 + 2 * 18 + 12 = 128. The clip would cut off the key caps without the overhang; the
        // gap makes up for the row's inset of 6 at top and bottom.
        var height = k_SlotHeight + 2f * k_CapOverhang + k_SlotGap;
        // The width is 2 * (142 + 12) = 308. Less the inset of 6 on either side, 296 remain: two
        // slots and the gap between them.
        var window = From(Anchor.Bottom, 0f, k_BarY, 2f * (k_SlotWidth + k_SlotGap), height);
        // HudInventory requires the UiGroup on its own object. The prototype is not set here,
        // because HudInventoryStandardPC looks for it among its children in Validate.
        return Group("QuickSlots", window,
        [
            Row("Row", Inset(k_SlotGap / 2f), gap: k_SlotGap, align: Anchor.Left, children:
                [Slot(slot, Box("Mark", Fill, Surfaces.ChosenHudPlate).Hidden().Into(out slot.selectionImage))]),
        ]).With(new UiClip(), new UiGroup(), new HudInventoryStandardPC { m_Persistent = true });
    }

    /// <summary>Every slot that holds something, down the left edge: twenty-one of them end above the joystick.</summary>
    public static SceneObject FilledSlots()
    {
        // A chosen slot moves 10 to the right. The shift applies to the first child, the plate,
        // which holds everything else.
        var slot = new HudQuickSlot { m_SelectionOffset = new(10f, 0f) };
        var cap = KeyCap("", Anchor.Left, 22f, 0f).Into(out slot.m_SlotText);
        cap.UiRect.Place = cap.UiRect.Place.PivotedAt(Anchor.Left); // a long name grows to the right
        // Twenty-one slots take 21 * 38 + 20 * 3 = 858 and so end at 882. HudInventoryFilledSlots
        // does not search for a prototype, so it has to be given one.
        return Column("Slots", At(24f, 24f, 132f, 0f), gap: 3f, align: Anchor.Top, children:
        [
            Group("Slot", Centered(132f, 38f),
            [
                Box("Plate", Fill, Surfaces.HudPlate,
                [
                    Box("Mark", Fill, Surfaces.ChosenHudPlate).Hidden().Into(out slot.selectionImage),
                    Group("Weapon", Centered(78f, 34f, x: 16f)).With(new UiImage()).Hidden().Into(out slot.m_IconImage),
                    cap,
                ]),
            ]).With(slot),
        ]).With(new UiGroup(), new HudInventoryFilledSlots { m_Persistent = true, m_ItemPrototype = slot });
    }

    /// <summary>In the place of the two quick slots, when the slots are shown elsewhere.</summary>
    public static SceneObject ItemInHand()
    {
        var held = new HudItemInHand();
        // As wide as the two slots that QuickSlots leaves visible: 2 * 142 + 12 = 296.
        return Box("ItemInHand", From(Anchor.Bottom, 0f, k_BarY, 2f * k_SlotWidth + k_SlotGap, k_SlotHeight), Surfaces.HudPlate,
        [
            Group("Picture", At(12f, 12f, 128f, 56f)).With(new UiImage()).Hidden().Into(out held.m_Picture),
            Label("Name", "", Inset(148f, 6f, 10f, 6f), Lettering.Caps(22f), align: Anchor.Center, fit: TextFit.Wrap)
                .Into(out held.m_Name),
        ]).With(held);
    }

    /// <summary>For a stacked inventory: a column for each stack, hanging from the upper left.</summary>
    public static SceneObject Stacks()
    {
        // These slots show a choice by the picture's colour alone, so Slot gets no mark to put
        // behind it.
        var item = new HudInventoryItemStacked
        {
            m_ColourSelected = Palette.Gold,
            m_ColourUnselected = Color.White.WithAlpha(HudQuickSlot.UnchosenOpacity),
        };
        // Starting at 42 leaves the key caps, which stand out by 18, at 24 from the top, the same
        // margin as at the left. The slot needs its own UiGroup, as HudInventoryItemStacked sets
        // its opacity there.
        return Row("Stacks", At(24f, 42f, 0f), gap: k_SlotGap, align: Anchor.TopLeft, children:
        [
            Column("Stack", Centered(k_SlotWidth, 0f), [Slot(item).With(new UiGroup())], gap: 6f, Anchor.Top)
                .With(new HudInventoryStackedSlot { m_ItemPrototype = item }),
        ]).With(new UiGroup(), new HudInventoryStackedPC { m_Persistent = true });
    }

    /// <summary>
    /// What is passed in comes before the picture among the children and so lies behind it. The
    /// cap's middle is set at half its height less 18, which puts its upper edge 18 above the plate
    /// whatever KeyCapHeight is.
    /// </summary>
    private static SceneObject Slot(HudInventoryItemBase slot, params SceneObject[] behindPicture) =>
        Group("Slot", Centered(k_SlotWidth, k_SlotHeight),
        [
            Box("Plate", Fill, Surfaces.HudPlate,
            [
                .. behindPicture,
                Group("Weapon", Centered(128f, 56f, y: 2f)).With(new UiImage()).Hidden().Into(out slot.m_IconImage),
                KeyCap("", Anchor.Top, 0f, KeyCapHeight / 2f - k_CapOverhang).Into(out slot.m_SlotText),
            ]),
        ]).With(slot);
}
