using Vantrel.Shooter;

namespace Vantrel.Mission;

/// <summary>Builds what guards the way up from a floor: the shutter and the volumes that watch the player.</summary>
internal static class Stairway
{
    private const float k_SlopeClearance = 0.08f; // a capsule on a slope does not touch it with its lowest point

    public static SceneObject Shutter(FloorPlan plan)
    {
        var piece = plan.Pieces.First(piece => piece.Kind == "stair-blocker");
        return Building.MadeOf(FpsSurfaceMaterial.MetalSolid, new("Shutter", piece.Position, Vector3.Up * piece.Yaw, components:
        [
            new MeshView { Mesh = ModelFile.Load("mission/building/stair-blocker").Mesh, CastsShadow = false },
            new BoxCollider { Center = new(0f, 1.3f, 0f), Size = new(3f, 2.6f, 0.2f) },
        ]));
    }

    /// <summary>On the first steps and facing up, where no soldier of the floor above can see or reach the player.</summary>
    public static FloorPlan.Place Refuge(FloorPlan plan)
    {
        var (foot, top) = (plan.Stairs!.Ramp![0], plan.Stairs.Ramp[1]);
        var upwards = (top - foot).Normalized;
        return new(foot + upwards + Vector3.Up * k_SlopeClearance, Quaternion.Looking(upwards).Angles.Y);
    }

    /// <param name="plan">The floor that the stairs start from.</param>
    /// <param name="culling">Told of every passing.</param>
    /// <param name="decorAbove">Shown from half way up, before the player's eyes rise above the next floor.</param>
    public static SceneObject Triggers(FloorPlan plan, FloorObjectManager culling, SceneObject decorAbove)
    {
        SceneObject Watch(string name)
        {
            var trigger = plan.Triggers.First(trigger => trigger.Name.EndsWith(name, StringComparison.Ordinal));
            return Volume(trigger.Name, trigger.Centre, trigger.Size)
                .With(new TriggerChangeFloor { fom = culling, floorno = trigger.Floor });
        }

        // On his way up he must not be told that he leaves the mission.
        SceneObject[] wayBack = [Watch("BeforeStairs").Hidden(), Watch("BehindStairs").Hidden()];
        var stairs = plan.Stairs!;
        return new SceneObject("Triggers", children:
        [
            .. wayBack,
            Watch("AtBlocker"),
            Volume("HalfWay", (stairs.Ramp![0] + stairs.Ramp[1]) / 2f + Vector3.Up, new(stairs.Width, 2f, 1f))
                .With(new ActivateOnPassing { m_Objects = [decorAbove] }),
            Watch("StairTop").With(new ActivateOnPassing { m_Objects = wayBack }),
        ]);
    }

    private static SceneObject Volume(string name, Vector3 at, Vector3 size) =>
        new SceneObject(name, at) { Layer = PhysicsFilter.LayerIndex.TriggerZones }
            .With(new BoxCollider { Size = size, IsTrigger = true });
}
