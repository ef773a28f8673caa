namespace Vantrel.Mission;

/// <summary>Builds the tower from its floor plans: what can be seen of it here, what can be touched in the other file.</summary>
public static partial class Building
{
    private const string k_City = "mission/building/city", k_Sky = "mission/building/sky";
    private const float k_LampShare = 0.12f; // of a lamp's baked power; the ambient light holds the rest already

    // The decor is hidden from a player who is a metre from its pivot, and he jumps a metre high.
    private const float k_DecorPivot = 0.3f;

    /// <summary>What can be read on worker threads before the building is made.</summary>
    public static IEnumerable<Action> Preloads() =>
    [
        .. Enumerable.Range(0, FloorPlan.Count)
            .Select(floor => new Action(() => ModelFile.Load(FloorPlan.Of(floor).StructureModel))),
        () => ModelFile.Load(k_City),
        () => ModelFile.Load(k_Sky),
    ];

    /// <summary>The night outside the windows, and the light inside.</summary>
    public static SceneObject Surroundings() =>
        new("Surroundings", components: [new Lighting(), new FloorLighting()], children:
        [
            new("City", components: [Fixed(k_City)]),
            new("Sky", components: [Fixed(k_Sky, Material.Backdrop)]),
        ]);

    /// <summary>Walls, floor, ceiling and stairs. They cast no shadow, or the ceiling would darken the room.</summary>
    public static SceneObject Structure(FloorPlan plan) =>
        new("Structure", children:
        [
            new("Mesh", new Vector3(0f, plan.Height, 0f), components: [Fixed(plan.StructureModel)]),
            .. SightBlockers.Of(plan),
            .. plan.Stairs is null ? [] : new[] { Moulding(plan, side: -1f), Moulding(plan, side: 1f) },
        ]);

    /// <summary>The furniture, still without its mesh, and the lamps that light whoever walks among it.</summary>
    public static SceneObject Decor(FloorPlan plan)
    {
        var pivot = Vector3.Up * (plan.Height + k_DecorPivot);
        return new("Decor", pivot, children:
        [
            new("Furniture", Vector3.Down * k_DecorPivot, components: [new MeshView { IsFixed = true }]),
            .. plan.Lights.Select(lamp => new SceneObject("Lamp", lamp.Position - pivot, components: [Light(lamp)])),
        ]);
    }

    private static PointLight Light(FloorPlan.Lamp lamp) =>
        new() { Color = Color.FromLinear(lamp.Colour), Intensity = lamp.Power * k_LampShare, Range = lamp.Range, IsBaked = true };

    // Covers the joint between the top of a stairway's wall and the lining of the opening above it.
    private static SceneObject Moulding(FloorPlan plan, float side)
    {
        var (foot, top) = (plan.Stairs!.Ramp![0], plan.Stairs.Ramp[1]);
        var middle =
            new Vector3(foot.X + side * plan.Stairs.Width / 2f, plan.Height + FloorPlan.RoomHeight, (foot.Z + top.Z) / 2f);
        var strip = Shapes.Box(new Vector3(0.12f, 0.12f, MathF.Abs(top.Z - foot.Z)), Color.Hex(0xB5AD98));
        return new("Moulding", middle, components: [new MeshView { Mesh = strip, IsFixed = true, CastsShadow = false }]);
    }

    private static MeshView Fixed(string model, Material? material = null) =>
        new() { Mesh = ModelFile.Load(model).Mesh, Material = material, IsFixed = true, CastsShadow = false };
}
