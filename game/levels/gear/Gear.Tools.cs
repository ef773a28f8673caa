/*
 * Builds a torch, a healer, a shield booster and an armour patch, each from small modules that a
 * WieldableTool runs for its primary or secondary button. Tool puts the lists into the
 * WieldableTool and passes it to Assemble, together with the modules as components of the item.
 * Sound, Kick and Work make the modules for clips and animation, timed to the start or end of an
 * action where that matters. ShowFluid ties a gauge on the model to a function, so it reads the
 * live state of a module or item instead of keeping its own.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Shooter.BaseWieldableToolModule;

namespace Vantrel.Levels;

// Tools, each a list of modules for either button.
internal static partial class Gear
{
    public static QuickSlotItemBase Torch(Level level, QuickSlotItemBase item)
    {
        var rig = Rig("Torch", "flashlight");
        // The torch switches this whole object, which starts hidden. LensGlow sits on it too, so
        // the lens, a separate part of the model, appears and vanishes with the light.
        var light = rig.Model.RequireChild("beam").AddChild(new SceneObject("Light", components:
        [
            new PointLight { Color = Paint.Lamp, Range = 18f, Intensity = 2f, ConeAngle = 45f },
            new TowardsCrosshair { m_MostDegrees = 25f },
            new LensGlow { m_Lens = rig.Model.RequireChild("lens").Hidden() },
        ]).Hidden());

        // The light button switches it too, so thumb and click follow the light rather than the action.
        var torch = new FlashlightToolModule { m_Switch = { m_LightObject = light } };
        var (on, off) = (MissionSounds.Clip("flashlight-on"), MissionSounds.Clip("flashlight-off"));
        torch.m_Switch.m_OnToggleOn.Wire(() => Click(torch, on));
        torch.m_Switch.m_OnToggleOff.Wire(() => Click(torch, off));
        return Tool(level, item, rig, ArmsGraphs.Tool(hold: "hold_flashlight", use: "switch_flashlight"), [torch]);

        static void Click(Component torch, SoundClip sound)
        {
            // The switch may change while the torch module is not running, and then neither the
            // thumb nor the click should follow.
            if (!torch.IsRunning)
                return;
            torch.Require<Animator>().SetTrigger(ArmsGraphs.Use);
            torch.Require<SoundSource>().PlayOnce(sound);
        }
    }

    public static QuickSlotItemBase Healer(Level level, QuickSlotItemBase item)
    {
        var rig = Rig("Healer", "injector");
        var charge = new ChargeToolAction
        {
            m_ChargeDuration = 1.4f, // as long as its clip
            m_ChargeLoop = MissionSounds.Clip("charge"),
            m_IsChargingBool = ArmsGraphs.Working,
        };
        // The fluid runs down as the charge builds: at a charge of 0.25 the gauge is given 0.75.
        // Healing and its sound are timed to the end, so they come after the charging.
        ShowFluid(rig, () => 1f - charge.charge);
        return Tool(level, item, rig, ArmsGraphs.Tool(work: "inject_tool"),
            [charge, new HealToolAction { m_Timing = k_TimingsEndOnly, m_HealAmount = 50 }, Sound("inject", k_TimingsEndOnly)]);
    }

    public static QuickSlotItemBase ShieldBooster(Level level, QuickSlotItemBase item)
    {
        var rig = Rig("Shield booster", "shield-booster");
        item.m_MaxQuantity = k_Stack;
        // Without the cast, whole-number division would show one or two boosters out of three as
        // empty; with it, two give about 0.67.
        ShowFluid(rig, () => (float)item.quantity / k_Stack);

        // Using up the last one puts the tool away, so that comes last.
        var useUp = new ConsumeInventoryItemToolAction();
        Tool(level, item, rig, ArmsGraphs.Tool(), [new ShieldBoosterToolAction(), Sound("shield-boost"), Kick(), useUp]);
        // The rig holds the key and meets the item only inside Tool, so the identifier is read
        // after that call. The module is already in the tool's list, but it is the same object, so
        // setting its key now still reaches it.
        useUp.m_ItemKey = item.itemIdentifier;
        return item;
    }

    public static QuickSlotItemBase ArmourPatch(Level level, QuickSlotItemBase item)
    {
        var rig = Rig("Armour patch", "armour-patch");
        var patch = new AddInventoryItemToolAction
        {
            m_Timing = k_TimingsStartOnly | k_TimingsContinuousOnly,
            m_ItemPrefab = LevelItems.Armour(level, points: 5),
            m_Interval = 10,
            m_Count = 10,
        };
        var refill = new VelmarEventToolAction();
        // The secondary button gives the patch its full count again. The gauge follows without
        // further wiring, since it reads the patch's share.
        refill.m_Event.Wire(patch.ResetCount);
        ShowFluid(rig, () => patch.shareLeft);
        return Tool(level, item, rig, ArmsGraphs.Tool(), [patch, Sound("inject"), Work()], [refill, Sound("armour"), Kick()]);
    }

    private static QuickSlotItemBase Tool(
        Level level, QuickSlotItemBase item, WieldableRig rig, AnimatorGraph graph,
        BaseWieldableToolModule[] primary, BaseWieldableToolModule[]? secondary = null)
    {
        var tool = new WieldableTool
        {
            m_PrimaryModules = primary,
            m_SecondaryModules = secondary ?? [],
            m_AnimKeyLower = "Lower",
            m_DrawDuration = ArmsGraphs.DrawSeconds,
        };
        return Assemble(level, item, rig, graph, tool,
        [
            .. primary.Concat(secondary ?? []).Where(module => module.Object == null), // unless it has an object of its own
            new InputWieldableTool(),
            rig.Sprint<ProceduralToolSprintHandler>(),
            rig.Stances<WieldableToolStanceManager>(),
        ]);
    }

    private static PlayAudioToolAction Sound(string name, WieldableToolActionTiming when = k_TimingsStartOnly) =>
        new() { m_Clip = MissionSounds.Clip(name), m_Timing = when };

    private static AnimatorTriggerToolAction Kick(WieldableToolActionTiming when = k_TimingsStartOnly) =>
        new() { m_ParameterKey = ArmsGraphs.Use, m_Timing = when };

    private static AnimatorBoolToolAction Work() => new() { m_ParameterKey = ArmsGraphs.Working };

    private static void ShowFluid(WieldableRig rig, Func<float> share) =>
        rig.Model.RequireChild("fluid").Add(new FluidLevel { m_Share = share });

    /// <summary>Shows the glowing lens while the light beside this is on.</summary>
    private sealed class LensGlow : Component
    {
        internal SceneObject m_Lens = null!;

        protected override void OnEnabled() => m_Lens.Active = true;

        protected override void OnDisabled() => m_Lens.Active = false;
    }
}
