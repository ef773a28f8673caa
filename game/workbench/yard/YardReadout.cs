/*
 * Builds a line at the top of the screen and rewrites it late in each frame from the local
 * player's health, inventory, selected item and states. Create makes the widget and the component
 * together, and Condition can also describe other targets.
 */
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Workbench;

/// <summary>A line on the screen that tells what the player has.</summary>
internal sealed class YardReadout : Component
{
    /// <summary>
    /// Null until Create fills it, so a readout made in another way would fail in OnLate.
    /// </summary>
    internal UiText m_Line = null!;

    public static SceneObject Create()
    {
        var readout = new YardReadout();
        return Box("Readout", From(Anchor.Top, 0f, 52f, 1100f, 56f), Surfaces.Tag,
            [Label("State", "", Fill, Lettering.Number(28f), align: Anchor.Center).Into(out readout.m_Line)]).With(readout);
    }

    /// <summary>Health, shield and armour, of which it may have only the first.</summary>
    public static string Condition(ISceneElement target) =>
        $"health {target.Get<IHealthManager>()?.health:F0}"
        + (target.Get<IShieldManager>() is { } shield ? $"  ·  shield {shield.shield:F0}" : "")
        + (target.Get<IInventory>() is { } inventory ? $"  ·  armour {inventory.GetItem(FpsInventoryKey.ArmourBody)?.quantity ?? 0}" : "");

    protected override void OnLate(float dt)
    {
        // With no player, or one without an inventory, the last text stays.
        if (FpsSoloCharacter.localPlayerCharacter.OrNone() is not { inventory: { } inventory } player)
            return;

        // A selected thing that is no inventory item becomes null here and is shown as "nothing".
        var held = player.quickSlots?.selected as IInventoryItem;
        // The count appears only for items that stack, such as "Grenade × 2", since a null held
        // makes the comparison false. Breath and slow motion appear only while they are active.
        m_Line.Text = $"{Condition(player)}  ·  rounds {inventory.GetItem(YardItems.RoundsID)?.quantity ?? 0}  ·  {held?.Object.Name ?? "nothing"}"
            + (held?.maxQuantity > 1 ? $" × {held.quantity}" : "")
            + (player.Get<DrowningMotionGraphWatcher>() is { underwater: true } lungs ? $"  ·  breath {lungs.breathRemaining:F0} s" : "")
            + (player.Get<ISlowMoSystem>() is { isTimeScaled: true } slow ? $"  ·  slow motion {slow.charge:P0}" : "");
    }
}
