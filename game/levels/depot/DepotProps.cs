using Vantrel.Mission;
using Vantrel.Shooter;
using Vantrel.Survival;
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>What both levels of the Depot are furnished with, and what each needs of the kit.</summary>
internal static class DepotProps
{
    public const float CrateHeight = 1.1f;

    public static readonly Color Concrete = Color.Hex(0xA39E97), DarkConcrete = Color.Hex(0x98938D);
    public static readonly Color Plaster = Color.Hex(0xB9AE9B), Blue = Color.Hex(0x2A6A8A);

    private const float k_PierSpacing = 7.4f;

    private static readonly Vector3 s_Container = new(6f, 2.6f, 2.4f);

    /// <summary>The player, the saves and the point at which he comes in. A later level's player and saves go again.</summary>
    public static SceneObject[] PlayerAndSaves(Vector3 arrival)
    {
        var player = DepotPlayer.Build();
        var database = new AssetsDatabase
        {
            items = [.. DepotItems.Titles.Select(title => DepotItems.Create(title).Object)],
            NPCs = [DepotEnemies.Guard(), DepotEnemies.Heavy()],
            zombie = DepotEnemies.Zombie(),
        };
        var first = player.Copy();
        first.RequireChild("Player").Transform.LocalPosition = arrival;
        var saves = new SaveData { assetsDatabase = database, gamePrefab = player };
        var point = new LevelPoint { loadPersistentItemsOnSceneStart = true };
        return
        [
            first,
            new("Saves", components: [new SurvivingInstance(), database, saves]),
            new("Arrival", arrival + Vector3.Up * 0.02f, components: [point, new GameManagerDemo()]),
        ];
    }

    /// <summary>A doorway in a wall's face that looks along z. Whoever walks into it is in the other level.</summary>
    public static SceneObject Doorway(Vector3 at, string sign, string scene, Color beyond)
    {
        var opening = new Vector3(2.4f, 2.6f, 0.04f);
        return new("Doorway", at, children:
        [
            Glowing(Vector3.Up * opening.Y / 2f, opening, beyond),
            Block(new(-1.3f, 0f, 0.2f), new(0.2f, opening.Y, 0.4f), Paint.Gold),
            Block(new(1.3f, 0f, 0.2f), new(0.2f, opening.Y, 0.4f), Paint.Gold),
            Block(new(0f, opening.Y, 0.2f), new(2.8f, 0.2f, 0.4f), Paint.Gold),
            Signs.Plate(sign, new(0f, 3.15f, 0.05f), size: 0.34f, yaw: 180f),
            Zone("Transition", new(0f, opening.Y / 2f, 0.1f), opening with { Z = 0.2f },
                new LevelTransition { sceneId = Scenes.IndexOf(scene) }),
        ]);
    }

    /// <summary>A box around the given point that shines by itself.</summary>
    public static SceneObject Glowing(Vector3 at, Vector3 size, Color color) =>
        new("Glow", at, components:
            [new MeshView { Mesh = Shapes.Box(size, color), Material = Material.Glow, IsFixed = true, CastsShadow = false }]);

    /// <summary>Sounds the same everywhere, for as long as it is enabled.</summary>
    public static SoundSource Loop(string sound) =>
        new() { Clip = MissionSounds.Clip(sound), Group = SoundGroup.Effects, Loop = true, PlayOnEnable = true };

    /// <summary>A trigger around the given point.</summary>
    public static SceneObject Zone(string name, Vector3 at, Vector3 size, params Component[] components) =>
        new(name, at, scale: size, components: [new BoxCollider { Size = Vector3.One, IsTrigger = true }, .. components])
        {
            Layer = PhysicsFilter.LayerIndex.TriggerZones,
        };

    /// <summary>A load finds it by its name.</summary>
    public static SceneObject Chest(string name, Vector3 at, float yaw, LootBox box)
    {
        var size = new Vector3(0.96f, 0.51f, 0.57f);
        var chest = new SceneObject(name, at, Vector3.Up * yaw, children: [LevelProps.Look("props/loot-box")],
            components: [new BoxCollider { Size = size, Center = Vector3.Up * size.Y / 2f }, box]);
        Building.MadeOf(FpsSurfaceMaterial.MetalSolid, chest).Tag = LootBox.Tag;
        return chest;
    }

    public static SceneObject Crate(Vector3 at, float yaw = 0f) =>
        Building.MadeOf(FpsSurfaceMaterial.Wood, Piece("props/crate", at, yaw, solid: new(1.6f, CrateHeight, 0.6f)));

    public static SceneObject SmallCrate(Vector3 at, float yaw = 0f) =>
        Building.MadeOf(FpsSurfaceMaterial.Wood, Piece("props/crate-small", at, yaw, solid: new(0.7f)));

    public static SceneObject Barrel(Vector3 at, string model = "barrel") =>
        Building.MadeOf(FpsSurfaceMaterial.MetalSolid,
            Piece("props/" + model, at, yaw: at.X * 97f, solid: new(0.55f, 0.95f, 0.55f)));

    /// <summary>A ribbed freight container, long along its x.</summary>
    public static SceneObject Container(Vector3 at, float yaw, Color color)
    {
        var (shade, middle) = (Color.Lerp(color, Color.Black, 0.14f), Vector3.Up * s_Container.Y / 2f);
        return new("Container", at, Vector3.Up * yaw, children:
        [
            Building.MadeOf(FpsSurfaceMaterial.MetalSolid, Block(Vector3.Zero, s_Container, color)),
            .. Enumerable.Range(-7, 15).Select(i => Trim(middle + Vector3.Right * 0.38f * i, new(0.12f, 2.3f, 2.46f), shade)),
            .. Enumerable.Range(-2, 5).Select(i => Trim(middle + Vector3.Forward * 0.42f * i, new(6.06f, 2.3f, 0.12f), shade)),
        ]);
    }

    /// <summary>Four walls whose inner faces lie on the plan's edges, with a blue foot and with piers.</summary>
    public static IEnumerable<SceneObject> Walls(Rect plan, float height)
    {
        foreach (var side in Frame(plan.Grown(0.5f), plan))
        {
            var middle = new Vector3(side.Center.X, 0f, side.Center.Y);
            yield return Block(middle, new(side.Width, height, side.Height), Plaster);
            yield return Trim(middle + Vector3.Up * 0.45f, new(side.Width + 0.02f, 0.9f, side.Height + 0.02f), Paint.Steel);

            // None in the middle, where the doors are.
            var (along, length) = side.Width > side.Height ? (Vector3.Right, plan.Width) : (Vector3.Forward, plan.Height);
            for (var offset = k_PierSpacing / 2f; offset < length / 2f; offset += k_PierSpacing)
            {
                yield return Block(middle + along * offset, new(0.7f, height + 0.1f, 0.7f), Paint.Stone);
                yield return Block(middle - along * offset, new(0.7f, height + 0.1f, 0.7f), Paint.Stone);
            }
        }
    }
}
