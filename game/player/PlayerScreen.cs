using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Player;

/// <summary>What every scene with a player puts over the view: his HUD, and his controls above it.</summary>
public static class PlayerScreen
{
    /// <summary>Fills its parent. In a canvas it belongs below the panels.</summary>
    /// <param name="more">The scene's own widgets, which come and go with the HUD.</param>
    /// <param name="crosshair">In place of the four ticks.</param>
    /// <param name="slots">In place of the two quick slots.</param>
    public static SceneObject Create(IEnumerable<SceneObject>? more = null, SceneObject? crosshair = null,
        SceneObject? slots = null)
    {
        var controls = TouchControls.Build();
        var hud = HudWidgets.Root(
        [
            HudWidgets.DamageMarkers(),
            crosshair ?? HudWidgets.Crosshair(),
            HudWidgets.Tooltip(controls.RequireChild("Use")),
            HudWidgets.HoldBar(),
            HudWidgets.Health(),
            HudWidgets.Meters(),
            slots ?? SlotButtons(HudWidgets.QuickSlots()),
            HudWidgets.Ammunition(),
            .. more ?? [],
        ]);
        return Group("PlayerScreen", Fill, [hud, controls]);
    }

    /// <summary>Lets a finger press the slots.</summary>
    public static SceneObject SlotButtons(SceneObject slots)
    {
        slots.RequireInChildren<HudInventoryItemBase>().Object.Add(new SlotButton());
        return slots;
    }
}
