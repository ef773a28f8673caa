using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>
/// What the levels' player can hold besides firearms. Each function makes a new template around the item component that it is
/// given, which must suit the kind of inventory, and gives the level all that is needed to drop, save and use it.
/// </summary>
internal static partial class Gear
{
    private static readonly Vector3 s_Hip = new(0.235f, -0.185f, 0.55f);

    /// <summary>Held in one hand. Without an inventory key its id comes from its name.</summary>
    private static WieldableRig Rig(string name, string model, int? key = null, Vector3? hip = null) =>
        new(new(name, model, key ?? NameHash.Of(name), hip ?? s_Hip)
        {
            // Small turns, since a pose also moves the point from which a weapon strikes or throws.
            SprintShift = new(0.02f, -0.03f, -0.03f),
            SprintAngles = new(8f, -14f, 10f),
        });

    private static QuickSlotItemBase Assemble(
        Level level, QuickSlotItemBase item, WieldableRig rig, AnimatorGraph graph, WieldableBase wieldable,
        params Component[] more)
    {
        (wieldable.m_Animator, wieldable.m_LowerDuration) = (new Animator(graph), ArmsGraphs.LowerSeconds);
        wieldable.m_AudioSelect ??= MissionSounds.Clip("weapon-raise-1");
        var lowering = MissionSounds.Clip("weapon-lower-1");
        item.m_OnDeselect.Wire(() => wieldable.wielder?.audioHandler?.PlayClip(lowering));

        var root = rig.AsItem(item, wieldable.m_Animator).With(wieldable).With(more);
        level.Templates.Add(root.Require<TolvSerializedGameObject>());
        LevelItems.MakeDroppable(level, item, root.Name, rig.ModelName, BoxAround(rig.ModelName), new());
        return item;
    }

    private static Bounds BoxAround(string model) =>
        LevelProps.Look("weapons/" + model).GetAllInChildren<MeshView>([])
            .Select(view => view.Bounds).Aggregate((all, next) => all.Including(next));
}
