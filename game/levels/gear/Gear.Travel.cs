/*
 * Builds a blink device and a grapple gun, whose modules move the one who holds them. Both end in
 * Tool, as the other tools do, but they also need models that stand in the world: the two markers
 * and the flying hook. InWorld hangs those under the rig, so they belong to the tool without
 * following the hand. For the grapple, GrappleHook then swaps the loaded hook for the shot one
 * whenever the rope is out.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Shooter.BaseWieldableToolModule;

namespace Vantrel.Levels;

// Tools that move their wielder, whose motion graph must have the states for it.
internal static partial class Gear
{
    public const string BlinkHelp = "hold {PrimaryFire} for the marker\nlet go to be there\n{Reload} cancels";
    public const string GrappleHelp = "hold {PrimaryFire} to swing\nlet go, or {Jump}, to fly";

    public static QuickSlotItemBase Blink(Level level, QuickSlotItemBase item)
    {
        var rig = Rig("Blink", "blink-device");
        var blink = new BlinkToolModule
        {
            m_MaxClimbHeight = 1f,
            m_GroundMarker = InWorld(rig, "props/marker-ground").Transform,
            m_LedgeMarker = InWorld(rig, "props/marker-ledge").Transform,
        };
        // The aiming sound marks the start, while the kick waits for the end, when the button is
        // let go.
        return Tool(level, item, rig, ArmsGraphs.Tool(), [blink, Sound("aim-up-1"), Work(), Kick(k_TimingsEndOnly)]);
    }

    public static QuickSlotItemBase Grapple(Level level, QuickSlotItemBase item)
    {
        var rig = Rig("Grapple", "grapple-gun");
        var hemp = Color.Hex(0xC9AA78);
        var rope = new LineView { Width = 0.012f, StartColor = hemp, EndColor = hemp };
        var grapple = new GrappleToolModule { m_TetherStart = rig.Model.RequireChild("muzzle").Transform };
        var hook = new GrappleHook
        {
            m_Rope = rope,
            m_Loaded = rig.Model.RequireChild("hook"),
            m_Reel = rig.Model.RequireChild("reel").Transform,
            m_Shot = InWorld(rig, "weapons/grapple-hook"),
        };
        // This must come before Tool, which adds to the item only those modules that have no
        // object yet. The grapple thus stays here beside its rope.
        rig.Root.AddChild(new("Rope", components: [new InWorld(), rope, grapple, hook]));
        return Tool(level, item, rig, ArmsGraphs.Tool(), [grapple, Sound("grapple-shot-1"), Kick(), Work()]);
    }

    /// <summary>A model that comes and goes with the tool, but is placed in the world. It is hidden at first.</summary>
    private static SceneObject InWorld(WieldableRig rig, string model)
    {
        var look = LevelProps.Look(model);
        look.GetAllInChildren<MeshView>([]).ForEach(view => view.CastsShadow = false);
        // The outer object is the one that is hidden and returned, so showing the model means
        // activating that, as GrappleHook does with its shot hook.
        return rig.Root.AddChild(new SceneObject(model, components: [new InWorld()], children: [look]).Hidden());
    }
}
