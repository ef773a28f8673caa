/*
 * Records the local position that every collider on the Doors layer has when Over runs, and
 * enables one ViewBlocker across the shafts while all of those leaves are back at it. Over must
 * therefore get lifts whose doors are still shut.
 */
namespace Vantrel.Levels;

/// <summary>While every lift door is shut the halls' wall has no hole, and what lies beyond it need not be drawn.</summary>
internal sealed class ShutShafts : Component
{
    private (Transform Leaf, Vector3 Shut)[] m_Leaves = [];
    private ViewBlocker m_Wall = null!;

    public static SceneObject Over(params SceneObject[] lifts)
    {
        const float height = Storey.Count * Storey.Height;
        var shafts = new ShutShafts
        {
            m_Wall = new() { Size = new(Storey.Plan.Width, height + 2f) },
            m_Leaves = [.. lifts.SelectMany(lift => lift.GetAllInChildren<Collider>([]))
                .Where(solid => solid.Object.Layer == Shooter.PhysicsFilter.LayerIndex.Doors)
                .Select(leaf => (leaf.Transform, leaf.Transform.LocalPosition))],
        };
        var middle = new Vector3(0f, height / 2f, Storey.Plan.Min.Y + LiftParts.LeafPlane);
        return new("Lifts", children: [.. lifts, new("Wall", middle, components: [shafts.m_Wall, shafts])]);
    }

    /// <summary>
    /// This runs late in the frame and compares exactly, so a leaf that has moved at all takes the
    /// blocker away; with no leaves it would stay enabled.
    /// </summary>
    protected override void OnLate(float dt) =>
        m_Wall.Enabled = Array.TrueForAll(m_Leaves, static door => door.Leaf.LocalPosition == door.Shut);
}
