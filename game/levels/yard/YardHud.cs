using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;
using static Vantrel.Shooter.HudWidgets;
using Format = Vantrel.Shooter.HudInventoryItemCounter.Format;

namespace Vantrel.Levels;

/// <summary>The yard's own widgets: how much armour, rounds and breath the player has, and what he has locked.</summary>
internal static class YardHud
{
    private static Place MeterPlace => At(124f, 10f, 110f, 8f);

    public static SceneObject Trackers()
    {
        var armour = new HudInventoryItemCounter { m_ItemKey = FpsInventoryKey.ArmourBody, m_Format = Format.Percent };
        var roundsBar = new HudInventoryItemMeter { m_ItemKey = FpsInventoryKey.Ammo556mm };
        var rounds = new HudInventoryItemCounter { m_ItemKey = roundsBar.m_ItemKey, m_Format = Format.QuantityAlwaysVisible };
        var diveBar = new HudMotionGraphParameterMeter { m_ParameterKey = "underwaterTime", m_MaxValue = 10f };
        var dive = new HudMotionGraphParameterReadout { m_ParameterKey = diveBar.m_ParameterKey, m_Formatting = "0.0 s" };
        return Column("Trackers", From(Anchor.TopRight, -202f, 32f, 324f, 0f), gap: 8f, align: Anchor.Top, children:
        [
            Tracker("Armour", GlidingMeter(MeterPlace, Palette.Ivory).Into(out armour.armorBar),
                out armour.m_CounterText).With(armour),
            Tracker("Rounds", Meter(MeterPlace, Palette.Gold, out roundsBar.m_BarRect).With(roundsBar),
                out rounds.m_CounterText).With(rounds),
            Tracker("Dive", Meter(MeterPlace, Palette.Cool, out diveBar.m_BarRect).With(diveBar),
                out dive.m_ReadoutText).With(dive),
        ]);
    }

    public static SceneObject Locks() => LockMarkers().With(new LocksOfMode());

    private static SceneObject Tracker(string name, SceneObject meter, out UiText amount) =>
        Strip(name,
            Label("Amount", "", At(240f, 0f, 64f, 28f), Lettering.Number(20f), align: Anchor.Right).Into(out amount),
            Label("Title", name, At(20f, 0f, 100f, 28f), Lettering.Caps(18f), Palette.Muted),
            meter);

    /// <summary>By themselves the markers follow a weapon's first lock trigger, and not the one of its mode.</summary>
    private sealed class LocksOfMode : SelectionHudBase
    {
        private IModularFirearm? m_Firearm;

        protected override void OnSelectionChanged(int slot, IQuickSlotItem? item) => m_Firearm = item?.Get<IModularFirearm>();

        protected override void OnFrame(float dt) =>
            Require<HudTargetLockMarkers>().targetLock = m_Firearm?.trigger as ITargetLock;
    }
}
