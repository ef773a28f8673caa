using Vantrel.Levels;
using Vantrel.Survival;

namespace Vantrel.Workbench;

/// <summary>Plays the Depot's player, by keys and mouse wherever a person would use them.</summary>
internal sealed class DepotVisitor(Driver world)
{
    private const float k_PixelsPerDegree = 4.444f; // half of what it takes, so that smoothing cannot make it swing

    public FPSController Controller => Scenes.FindFirst<FPSController>()!;

    public PlayerStats Stats => Scenes.FindFirst<PlayerStats>()!;

    public CvInventory Bag => Scenes.FindFirst<CvInventory>()!;

    public WeaponManager Hands => WeaponManager.weaponManager!;

    public Vector3 Position => Controller.Transform.Position;

    public string Message => FadeMessage._text!.Text;

    /// <summary>Such as "Pistol rounds 36 at 0,0", in the order of the cells.</summary>
    public string[] Carried =>
        [.. Bag.inventoryItems.OrderBy(one => (one.x, one.y)).Select(one => $"{Describe(one.item)} at {one.x},{one.y}")];

    public static string Describe(Item item) => item.stackable ? $"{item.title} {item.stackSize}" : item.title;

    public static List<Item> LooseItems() => Scenes.FindAll<Item>([]).FindAll(item => item.Object.Tag == Item.Tag);

    public static LootBox Box(string name) => Scenes.FindByName(name)!.Require<LootBox>();

    /// <summary>Starts a new game, and waits until he stands with his pistol ready.</summary>
    public DepotVisitor Enter(string level = DepotScene.Name)
    {
        world.Load(level);
        world.Run(0.2f);
        return this;
    }

    public InventoryItem Element(string title) => Bag.inventoryItems.First(element => element.item.title == title);

    /// <summary>Puts a new item into the bag: on the given cell, or where it fits.</summary>
    public InventoryItem Give(string title, int stackSize = 1, (int X, int Y)? at = null)
    {
        var item = DepotItems.Create(title, stackSize);
        return (at is var (x, y) ? Bag.AddItem(item, x, y) : Bag.AddItem(item))
            ? Bag.inventoryItems[^1]
            : throw new InvalidOperationException($"There is no room for {title}.");
    }

    public void StandAt(Vector3 at, float yaw = 0f)
    {
        Controller.Teleport(at, Quaternion.FromAngles(0f, yaw, 0f));
        world.RunFrames(4);
    }

    public void LookAt(Vector3 point) => world.RunUntil(() => TurnTowards(point) < 0.1f, seconds: 5f);

    /// <summary>Walks straight towards a point until he is there, or in another level.</summary>
    public void WalkTo(Vector3 point, float within = 0.3f)
    {
        var level = Scenes.Current;
        InputFeed.KeyDown(Key.W);
        world.RunUntil(() =>
        {
            TurnTowards(point with { Y = Camera.Main!.Transform.Position.Y });
            return Scenes.Current != level || ((point - Position) with { Y = 0f }).Length() < within;
        });
        InputFeed.KeyUp(Key.W);
        world.Run(0.3f);
    }

    /// <summary>Goes through the level's door, from the point at which he came in.</summary>
    public void ChangeLevel()
    {
        StandAt(Bag.levelPoint!.Position, yaw: 180f);
        WalkTo(Scenes.FindFirst<LevelTransition>()!.Transform.Position);
    }

    /// <summary>Looks at a thing and presses the use key.</summary>
    public void Use(SceneObject thing)
    {
        LookAt(thing.RequireInChildren<Collider>().Bounds.Center);
        world.Tap(Key.F);
    }

    public void TakeNearest(string title) =>
        Use(LooseItems().Where(item => item.title == title)
            .MinBy(item => Vector3.Distance(item.Transform.Position, Position))!.Object);

    /// <summary>Opens the screen, and waits until all on it lies still.</summary>
    public void OpenBag()
    {
        if (!InventoryManager.showInventory)
            world.Tap(Key.Tab);
        world.Run(0.6f);
    }

    public Vector2 CellAt(int x, int y) => Bag.FindSlotByIndex(x, y)!.UiRect.WorldArea.Center;

    /// <summary>Presses on an element and carries it to a point of the canvas, without letting go.</summary>
    public void Carry(InventoryItem element, Vector2 to)
    {
        var from = element.UiRect.WorldArea.Center;
        PointAt(from);
        InputFeed.KeyDown(Key.MouseLeft);
        foreach (var point in (Vector2[])[from + new Vector2(12f), (from + to) / 2f, to + Vector2.One, to])
            PointAt(point);
    }

    public void Drag(InventoryItem element, Vector2 to)
    {
        Carry(element, to);
        InputFeed.KeyUp(Key.MouseLeft);
        world.Run(0.6f);
    }

    public void DoubleClick(InventoryItem element, Key button = Key.MouseLeft)
    {
        PointAt(element.UiRect.WorldArea.Center);
        world.Tap(button);
        world.Tap(button);
        world.Run(0.5f);
    }

    public void PointAt(Vector2 point)
    {
        InputFeed.MoveMouseTo(point * Ui.Scale);
        world.RunFrames();
    }

    /// <summary>Chooses a building on the screen, and holds its preview at a point.</summary>
    public void Preview(string building, Vector3 at)
    {
        OpenBag();
        world.Press(building);
        LookAt(at);
        world.Run(0.3f);
    }

    private static float TurnTowards(Vector3 point)
    {
        var view = Scenes.FindFirst<UseObjects>()!.Transform;
        var (now, wanted) = (view.Angles, Quaternion.Looking(point - view.Position).Angles);
        var off = new Vector2(Maths.DeltaAngle(now.Y, wanted.Y), Maths.DeltaAngle(wanted.X, now.X));
        InputFeed.MoveMouseBy(off * k_PixelsPerDegree);
        return off.Length();
    }
}
