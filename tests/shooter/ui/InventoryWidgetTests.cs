/*
 * Checks the widgets that show what the player carries: the row of quick slots, the stacks, and
 * the counter and meter of a single item. Row and Columns turn a whole widget into one short
 * string, so that a picture or mark in the wrong place fails the comparison as well. Slots are
 * counted from 0 in the inventory but labelled from 1 in the row, so "2+*" is slot 1, pictured and
 * selected. Tests of fading depend on whether the game clock runs, as waiting and fading go by
 * different clocks.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Shooter.HudInventoryItemCounter;

namespace Vantrel.Tests;

public sealed class InventoryWidgetTests : HudStage
{
    /// <summary>Each slot's number, with + for a picture and * for the mark.</summary>
    private string Row =>
        string.Join(' ', m_World.Widget("QuickSlots").GetAllInChildren<HudInventoryItemStandard>([]).Select(slot =>
            slot.m_SlotText.Text + (slot.m_IconImage.Object.Active ? "+" : "") + (slot.selectionImage.Active ? "*" : "")));

    /// <summary>The slots of the items that the stacks show, with * for the selected one.</summary>
    private string Columns =>
        string.Join(" | ", m_World.Widget("Stacks").GetAllInChildren<HudInventoryStackedSlot>([]).Select(stack =>
            string.Join(' ', stack.GetAllInChildren<HudInventoryItemStacked>([]).Select(shown =>
                shown.item!.quickSlot + (shown.m_IconImage.Color == Palette.Gold ? "*" : "")))));

    [Fact]
    public void TheRowPicturesTwoSlotsAndItsMarkFollowsEverySelection()
    {
        SpawnWith(Weapon(0), Weapon(1), Weapon(3), Weapon(9));
        Assert.Equal("1+* 2+ 3 4 5 6 7 8", Row);

        Inventory.SelectSlot(3);
        Assert.Equal("1+ 2+ 3 4* 5 6 7 8", Row);
        // Slot 9 lies beyond the eight that the row shows, so the mark has to vanish and not stay
        // on the slot before.
        Inventory.SelectSlot(9);
        Assert.Equal("1+ 2+ 3 4 5 6 7 8", Row);
        Inventory.SelectSlot(1);
        // Takes away the item of slot 0 while slot 1 is in hand: the picture goes and the mark
        // stays where it is.
        Inventory.RemoveItem(100);
        Assert.Equal("1 2+* 3 4 5 6 7 8", Row);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterTwoQuickChangesTheMarkIsOnTheWeaponInHand(bool byKeys)
    {
        SpawnWith(Arsenal.StartingItems());
        m_World.Run(1f);

        // Both ways end where they began: by the keys 2 and 1, or by two turns of the wheel in one
        // direction, which come round to the rifle. The changes are only 0.14 s apart, and the row
        // must agree with the hand once all has settled.
        foreach (var key in (Key[])[Key.Digit2, Key.Digit1])
        {
            if (byKeys)
                InputFeed.Tap(key);
            else
                InputFeed.TurnWheel(1f);
            m_World.Run(0.14f);
        }
        m_World.Run(1f);

        Assert.Equal(("Rifle", "1+* 2+ 3 4 5 6 7 8"), (Inventory.InHand(), Row));
    }

    [Fact]
    public void ASlotIsTheButtonThatDrawsItsWeapon()
    {
        SpawnWith(Weapon(0), Weapon(1));
        var slots = m_World.Widget("QuickSlots").GetAllInChildren<HudInventoryItemStandard>([]);

        // Slot 0 is in hand at the start, so slot 1 goes first; otherwise the first press would
        // prove nothing.
        foreach (var slot in (int[])[1, 0])
        {
            // The widget's area is in the units of the interface and the finger's position in
            // those of the screen, hence the scale.
            var spot = slots[slot].UiRect.WorldArea.Center * Ui.Scale;
            InputFeed.FingerDown(0, spot);
            InputFeed.FingerUp(0, spot);
            m_World.RunFrames(5);
            Assert.Equal($"{slot}", Inventory.InHand());
        }

        Assert.Null(Ui.ObjectAt(slots[2].UiRect.WorldArea.Center)); // it lies under the ammunition
    }

    [Fact]
    public void ARowThatDoesNotStayWaitsInGameTimeAndFadesInRealTime()
    {
        var row = FadingRow();
        // Two seconds with the game clock stopped are longer than the wait of 1 s, and must not
        // use up any of it.
        Clock.Scale = 0f;
        m_World.Run(2f);
        Clock.Scale = 1f;
        m_World.Run(0.5f);
        Inventory.SelectSlot(1); // does not lengthen the wait
        Assert.Equal(1f, row.visibility);

        // Half of the wait is over, so the fade has to begin within about 0.5 s. Had the selection
        // started the wait again, it would take a full second and miss the limit of 0.6 s.
        m_World.RunUntil(() => row.visibility < 1f, seconds: 0.6f);
        // The fade goes on with the game clock stopped: half a real second takes the row to about
        // half its visibility, so a whole fade lasts about a second.
        Clock.Scale = 0f;
        m_World.Run(0.5f);
        Assert.Equal(0.5f, row.visibility, 0.05f);

        // The selection brings the row back at once. The clock is still stopped, so the new wait
        // does not run out and the row stays fully visible.
        Inventory.SelectSlot(0);
        m_World.Run(2f);
        Assert.Equal(1f, row.visibility);
    }

    /// <summary>
    /// The wait and the fade take about a second each, so 0.5 s falls into the wait and 1.5 s into
    /// the fade.
    /// </summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(1.5f)]
    public void TheRowStillFadesAfterTheHudWasHiddenDuringItsWaitOrItsFade(float hiddenAfter)
    {
        FadingRow();
        m_World.Run(hiddenAfter);
        HudHider.HideHUD();
        m_World.RunFrames();
        HudHider.ShowHUD();

        // Longer than a whole wait and fade together, so the row must be gone even if both begin
        // again when the HUD returns.
        m_World.Run(2.2f);
        Assert.False(m_World.IsShown("QuickSlots"));
        Inventory.SelectSlot(1);
        Assert.True(m_World.IsShown("QuickSlots"));
        m_World.Run(2.2f);
        Assert.False(m_World.IsShown("QuickSlots"));
    }

    [Fact]
    public void AStackShowsItsCurrentItemFirstAndTheOthersBrieflyWhenItIsSelected()
    {
        Screen(slots: HudWidgets.Stacks());
        FpsInventoryItemBase[] items = [Weapon(1), Weapon(4), Weapon(7), Weapon(12), Weapon(15)];
        Spawn(new FpsInventoryStacked { m_SlotCount = 20, m_StartingItems = items });
        Assert.Equal("1* 4 7 | 12", Columns);

        // Selecting the stack that is already in use moves on to its next item, from 4 on, and the
        // others follow in turn: 4 7 1. They are still there after 1.2 s and gone by 1.6 s, when
        // the current one remains alone.
        Inventory.SelectSlot(0);
        m_World.Run(1.2f);
        Assert.Equal("4* 7 1 | 12", Columns);
        m_World.Run(0.4f);
        Assert.Equal("4* | 12", Columns);

        // The other stack opens with its current item first, while the first one keeps showing
        // item 4 without the mark.
        Inventory.SelectSlot(1);
        Assert.Equal("4 | 12* 15", Columns);
        Assert.Equal(["1", "2"], m_World.Widget("Stacks").GetAllInChildren<UiText>([]).Select(number => number.Text));
    }

    [Fact]
    public void StacksStayHiddenForAnotherKindOfInventory()
    {
        Screen(slots: HudWidgets.Stacks());
        SpawnWith(Weapon(0));

        Assert.False(m_World.IsShown("Stacks"));
        // The widget needs a stacked inventory and gets a quick switch one. It has to say so in
        // the log and stay hidden, not throw.
        Assert.Contains(m_World.Logged, line => line.Contains("Inventory won't cast"));
    }

    /// <summary>
    /// The last two columns are the text for one round of three and for none, where null means that
    /// the counter is hidden. Only QuantityAlwaysVisible stays to show "0".
    /// </summary>
    [Theory]
    [InlineData(Format.Quantity, "1", null)]
    [InlineData(Format.QuantityAlwaysVisible, "1", "0")]
    [InlineData(Format.QuantityOfMaximum, "1 / 3", null)]
    [InlineData(Format.Percent, "33%", null)]
    public void TrackersFollowAnItemFromItsArrivalToItsEnd(Format format, string one, string? none)
    {
        var counter = new HudInventoryItemCounter { m_ItemKey = Carrier.RoundsID, m_Format = format };
        var meter = new HudInventoryItemMeter { m_InventoryID = Carrier.RoundsID };
        Screen(
        [
            Widgets.Label("Counter", "", Widgets.Fill).Into(out counter.m_CounterText).With(counter),
            Widgets.Group("Gauge", Widgets.Fill, [HudWidgets.Meter(Widgets.Fill, Color.White, out meter.m_BarRect)]).With(meter),
        ]);
        Spawn();
        (string?, float) Seen() => (counter.Object.Active ? m_World.TextOf("Counter") : null, Share("Gauge"));
        Assert.Equal((none, 0f), Seen());

        var rounds = Carrier.Stack(2, most: 3).Live();
        Inventory.AddItem(rounds);
        // An item with another key: its 50 must not be added to the count or the meter.
        Inventory.AddItem(Carrier.Stack(50, id: 777).Live());
        rounds.quantity = 1;
        Assert.Equal((one, 1f / 3f), Seen());

        // Ends the item by using it up and not by removing it, and the trackers must return to
        // what they showed before it came.
        rounds.quantity = 0;
        Assert.Equal((none, 0f), Seen());
    }

    /// <summary>
    /// Builds the row with a wait of 1 s after which it fades. The settings are made before the row
    /// joins the screen and the player spawns, so they already hold for the first wait.
    /// </summary>
    private HudInventory FadingRow()
    {
        var row = HudWidgets.QuickSlots().Require<HudInventory>();
        (row.m_Persistent, row.m_Timeout) = (false, 1f);
        Screen(slots: row.Object);
        SpawnWith(Weapon(0), Weapon(1));
        return row;
    }
}
