/*
 * Keeps the Depot's items in one table and turns its rows into scene objects. Create finds a row
 * by its title and makes an item with model, collider, body and, for supplies, an effect. Lying
 * sets such an item down at a point, and Buildings uses others as the cost of what can be built.
 * Each of these calls makes new objects. A row's position is also the item's id, so the table's
 * order matters outside this class.
 */
using Vantrel.Shooter;
using Vantrel.Survival;

namespace Vantrel.Levels;

/// <summary>All that can be carried and built in the Depot.</summary>
internal static class DepotItems
{
    /// <summary>
    /// The titles are keys that Create, Effect and Model compare exactly. They must be constants,
    /// as patterns accept no other values.
    /// </summary>
    public const string Rifle = "Rifle", Pistol = "Pistol", Grenade = CvFPSInventoryExtended.GrenadeTitle;
    public const string RifleRounds = "Rifle rounds", PistolRounds = "Pistol rounds";
    public const string Medkit = "Medkit", Water = "Water", Food = "Food", Planks = "Planks", Scrap = "Scrap";
    /// <summary>
    /// DepotInventory gives these same types to its weapon panels as the ones they allow.
    /// </summary>
    public const string LongGun = "Long gun", SideArm = "Side arm";

    private const string k_Pictures = "mission/hud/items/";

    // Planks and scrap do not stack, because a cost takes whole stacks.
    private static readonly Kind[] s_Kinds =
    [
        //  title         model                type           cells   stack  description
        new(Rifle,        "weapons/rifle",     LongGun,       (4, 2), 1,     "Fast, and heard far away."),
        new(Pistol,       "weapons/pistol",    SideArm,       (2, 1), 1,     "Three hits stop a soldier."),
        new(Grenade,      "weapons/grenade",   "Thrown",      (1, 1), 5,     "G takes one in hand."),
        new(RifleRounds,  "props/ammo-rifle",  Item.AmmoType, (1, 1), 60,    "Fired straight from here."),
        new(PistolRounds, "props/ammo-pistol", Item.AmmoType, (1, 1), 60,    "Fired straight from here."),
        new(Medkit,       "props/medkit",      "Supply",      (2, 2), 1,     "50 health, in two seconds."),
        new(Water,        "props/water",       "Supply",      (1, 2), 1,     "Half a bar of water."),
        new(Food,         "props/food",        "Supply",      (1, 1), 1,     "Half a bar of food."),
        new(Planks,       "props/planks",      "Material",    (2, 1), 1,     "Two make a barricade."),
        new(Scrap,        "props/scrap",       "Material",    (1, 1), 1,     "Enough for one lamp."),
    ];

    /// <summary>
    /// They come in table order, so a database filled from them holds each item at the index that
    /// is its id. A row put in the middle shifts the ids of those after it.
    /// </summary>
    public static IEnumerable<string> Titles => s_Kinds.Select(kind => kind.Title);

    /// <summary>A new template. Its origin is its middle, and its long side lies along z.</summary>
    public static Item Create(string title, int stackSize = 1)
    {
        // An unknown title gives -1, and the next line then throws.
        var id = Array.FindIndex(s_Kinds, kind => kind.Title == title);
        var kind = s_Kinds[id];
        var item = new Item
        {
            id = id,
            title = title,
            description = kind.Description,
            type = kind.Type,
            icon = Texture.Load(k_Pictures + kind.Model.Split('/')[1]),
            width = kind.Cells.Across,
            height = kind.Cells.Down,
            stackable = kind.Stack > 1,
            maxStackSize = kind.Stack,
            stackSize = stackSize,
        };

        var model = Model(kind, out var size);
        var thing = new SceneObject(title, children: [model], components:
        [
            new BoxCollider { Size = size },
            new Body { Mass = 2f, Interpolates = true, IsContinuous = true, Drag = 0.3f, AngularDrag = 2f },
            item,
        ]);
        (thing.Tag, thing.Layer) = (Item.Tag, PhysicsFilter.LayerIndex.SmallDynamicObjects);
        // Only the three supplies have an effect. It goes on the item's own object, and using the
        // item calls its Consume.
        if (Effect(title) is { } effect)
            item.onUseEvent.Wire(thing.Add(effect).Consume);
        return item;
    }

    /// <summary>An item that rests on the given point.</summary>
    public static SceneObject Lying(string title, Vector3 at, float yaw = 180f, int stackSize = 1)
    {
        var item = Create(title, stackSize);
        // The origin is the middle, so the item is raised by half its height: one 0.2 high has its
        // origin 0.1 above the point. The yaw leaves that height as it is.
        var middle = at + Vector3.Up * item.Require<BoxCollider>().Size.Y / 2f;
        item.Transform.SetLocalPose(middle, Quaternion.FromAngles(0f, yaw, 0f));
        return item.Object;
    }

    /// <summary>
    /// The cost stands here twice, as text for the button and as the pairs that become the cost
    /// items, so the two must change together.
    /// </summary>
    public static BuildingDataAssets[] Buildings() =>
    [
        Building("Barricade", "barricade", solid: new(1.6f, 1.15f, 0.15f), "2 planks", (Planks, 2)),
        Lit(Building("Lamp", "work-lamp", solid: new(0.3f, 1.4f, 0.3f), "1 plank, 1 scrap", (Planks, 1), (Scrap, 1))),
    ];

    private static ConsumeEvents? Effect(string title) => title switch
    {
        Medkit => new() { m_Health = 50, m_Seconds = 2f, m_Sound = MissionSounds.Clip("medkit") },
        Water => new() { m_Hydration = 50, m_Sound = MissionSounds.Clip("drink") },
        Food => new() { m_Satiety = 50, m_Sound = MissionSounds.Clip("eat") },
        _ => null,
    };

    // Guns lie on their side, and the two smallest things are larger than life, as the props are.
    private static SceneObject Model(Kind kind, out Vector3 size)
    {
        var model = LevelProps.Look(kind.Model);
        model.Name = "Model";
        model.Transform.LocalAngles = new(0f, kind.Title == Planks ? 90f : 0f, kind.Title is Rifle or Pistol ? 90f : 0f);
        model.Transform.LocalScale = new(kind.Title is Pistol or Grenade ? 1.6f : 1f);

        // Measured after the turn and the scale, so that the size fits the item as it lies, and
        // before the move, which brings the centre found here to the origin. A model without a
        // MeshView makes Aggregate throw.
        var bounds = model.GetAllInChildren<MeshView>([]).Select(view => view.Bounds)
            .Aggregate((all, next) => all.Including(next));
        model.Transform.LocalPosition = -bounds.Center;
        size = bounds.Size;
        return model;
    }

    private static BuildingDataAssets Building(
        string name, string model, Vector3 solid, string description, params (string Title, int Count)[] cost)
    {
        // The collider is lifted by half its height to stand on the origin. The barricade is 1.15
        // high, so its centre is at 0.575.
        var template = new SceneObject(name, children: [LevelProps.Look("props/" + model)],
            components: [new BoxCollider { Size = solid, Center = Vector3.Up * solid.Y / 2f }, new ObjectPlaceUtility()]);
        // The two cost lists run in parallel: the lamp has planks and scrap in one, 1 and 1 in the
        // other.
        return new()
        {
            BuildingName = name,
            Description = description,
            BuildingTemplate = Mission.Building.MadeOf(FpsSurfaceMaterial.Wood, template),
            BuildingIcon = Texture.Load(k_Pictures + model),
            buildingCostItems = [.. cost.Select(part => Create(part.Title).Object)],
            builingCostItemsAmont = [.. cost.Select(part => part.Count)],
        };
    }

    /// <summary>
    /// Changes the lamp it is given and returns that same object. At z = 0.2 the light is just
    /// outside the collider, which ends at 0.15.
    /// </summary>
    private static BuildingDataAssets Lit(BuildingDataAssets lamp)
    {
        var light = new PointLight { Color = Paint.Lamp, Intensity = 1.6f, Range = 6f };
        lamp.BuildingTemplate.AddChild(new("Light", new Vector3(0f, 1.25f, 0.2f), components: [light]));
        return lamp;
    }

    /// <summary>
    /// Model needs a folder, a slash and a name, because Create takes the second part for the icon:
    /// weapons/rifle gives rifle.
    /// </summary>
    private sealed record Kind(
        string Title, string Model, string Type, (int Across, int Down) Cells, int Stack, string Description);
}
