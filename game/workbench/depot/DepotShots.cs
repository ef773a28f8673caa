/*
 * Holds the scripted pictures of the Depot: its title, the room, the yard and the screens over
 * them. InRoom and InYard both go through In, which loads the level, lets it run and hands the
 * script a Driver for time and keys and a DepotVisitor for the player. Scripts that show the bag
 * or a weapon call Pack first, and View and LookOn set the point of view. A script ends at the
 * moment to be pictured, so keys may still be held down when it returns.
 */
using Vantrel.Levels;
using Vantrel.Mission;
using Vantrel.Survival;
using static Vantrel.Levels.DepotItems;

namespace Vantrel.Workbench;

/// <summary>The Depot's title, its two levels and its screens.</summary>
internal static class DepotShots
{
    public static readonly Shot[] All =
    [
        new("depot-title", DepotMenuScene.Name, d => { d.Press("Restock the levels", "Window size"); d.Run(0.3f); }),
        InRoom("start", (d, _) => d.Run(1f)),
        InRoom("hud", Hud),
        InRoom("room", (_, me) => View(me, from: new(7f, 0f, -6f), at: new(-3f, 1.5f, 5f))),
        InRoom("door", (_, me) => View(me, from: new(3f, 0f, -3.5f), at: new(-3f, 1.5f, -9f))),
        InRoom("tooltip", (d, me) => { Pack(me).OpenBag(); me.PointAt(me.CellAt(4, 1)); }),
        InRoom("tooltip-4x3", (d, me) => { Search(me); me.PointAt(me.CellAt(9000, 9001)); }) with { Width = 1024, Height = 768 },
        InRoom("blocked-drag", (d, me) => { Pack(me).OpenBag(); me.Carry(me.Element(Medkit), me.CellAt(3, 2)); d.Run(0.3f); }),
        InRoom("loot", (_, me) => Search(me)),
        InRoom("healing", (d, me) => { Pack(me).OpenBag(); me.DoubleClick(me.Element(Medkit)); }),
        InRoom("pool", (_, me) => View(me, from: new(7f, 0f, 0.5f), at: new(6f, -0.5f, 5f))),
        InRoom("under-water", UnderWater),
        InRoom("menu", (d, _) => { d.Tap(Key.Escape); d.Run(0.3f); }),
        InYard("yard", (d, _) => d.Run(1f)),
        InYard("yard-above", (_, _) => LookOn(eye: new(-4f, 34f, -34f), at: Vector3.Back * 2f)),
        InYard("helicopter", (d, me) => { View(me, from: new(6.5f, 0.1f, -14f), at: new(13f, 1.8f, -14f)); d.Run(4f); }),
        InYard("radiation", (_, me) => View(me, from: new(12f, 0f, -4.5f), at: DepotYardScene.RadiationAt)),
        InYard("preview-valid", (_, me) => Preview(me, "Barricade", at: new(1f, 0f, -9f))),
        InYard("preview-invalid", (_, me) => Preview(me, "Lamp", at: new(2f, 0f, -12f))),
        InYard("built", (d, me) => { Preview(me, "Lamp", at: new(1f, 0f, -9f)); d.Tap(Key.MouseLeft); d.Run(1f); }),
        InYard("fight", Fight),
        InYard("zombie", (d, me) => { View(me, from: new(-14f, 0f, -7f), at: new(-18f, 1.3f, -2f)); d.Run(3.3f); }),
        InYard("dead", Die),

        // Darkened and saved as a JPEG, this is the title's background.
        InYard("backdrop", (_, _) => LookOn(eye: new(2.5f, 1.7f, -19.5f), at: new(9.5f, 2.1f, -11.5f)))
            with { Width = 1920, Height = 1080 },
    ];

    private static Shot InRoom(string name, Action<Driver, DepotVisitor> script) => In(DepotScene.Name, name, script);

    private static Shot InYard(string name, Action<Driver, DepotVisitor> script) => In(DepotYardScene.Name, name, script);

    /// <summary>
    /// The 0.6 s run comes before the visitor's first step, so that the level has settled when the
    /// script looks up the player, his bag and his hands.
    /// </summary>
    private static Shot In(string scene, string name, Action<Driver, DepotVisitor> script) =>
        new("depot-" + name, scene, d => { d.Run(0.6f); script(d, new(d)); });

    /// <summary>
    /// Fills the bag with the same things at the same cells, which the scripts rely on when they
    /// point at a cell. Give throws if an item finds no room, so this expects an empty bag and can
    /// run only once in a script. The rifle names no cell and goes where it fits, so it must come
    /// first, before the others take their places.
    /// </summary>
    private static DepotVisitor Pack(DepotVisitor me)
    {
        me.Give(Rifle);
        me.Give(RifleRounds, 60, (0, 1));
        me.Give(Grenade, 3, (1, 0));
        me.Give(Planks, at: (0, 2));
        me.Give(Planks, at: (0, 3));
        me.Give(Medkit, at: (2, 0));
        me.Give(Water, at: (4, 0));
        me.Give(Food, at: (4, 3));
        return me;
    }

    private static void View(DepotVisitor me, Vector3 from, Vector3 at)
    {
        me.StandAt(from);
        me.LookAt(at);
    }

    private static void Hud(Driver d, DepotVisitor me)
    {
        Pack(me);
        d.Tap(Key.Digit1);
        (me.Stats.health, me.Stats.hydration, me.Stats.satiety) = (72, 55, 84);
        View(me, from: new(0f, 0f, -3.4f), at: new(0f, 1.13f, -2f));
        d.Run(0.6f);
        d.Tap(Key.F5);
    }

    private static void Search(DepotVisitor me)
    {
        Pack(me).StandAt(new(1.5f, 0f, -3.5f));
        me.Use(DepotVisitor.Box("Supply box").Object);
        // OpenBag taps Tab only while the inventory is hidden. If using the box has already opened
        // the screen, it just waits for it to lie still.
        me.OpenBag();
    }

    private static void UnderWater(Driver d, DepotVisitor me)
    {
        me.StandAt(new(8f, -1.25f, 5f), yaw: -125f);
        // The key is left down, so the player is still holding it when the picture is taken.
        InputFeed.KeyDown(Key.LeftControl);
        d.Run(1f);
    }

    private static void Preview(DepotVisitor me, string building, Vector3 at)
    {
        Pack(me).Give(Scrap);
        // Stands 4 back and 1.5 to the side of the building's place, so that he looks at it
        // aslant. For a place of (1, 0, -9) that is (2.5, 0.1, -13).
        me.StandAt(at + new Vector3(1.5f, 0.1f, -4f));
        me.Preview(building, at);
    }

    private static void Fight(Driver d, DepotVisitor me)
    {
        Pack(me);
        d.Tap(Key.Digit1);
        View(me, from: new(3f, 0f, 8f), at: Scenes.FindByName("Heavy")!.Transform.Position + Vector3.Up * 1.4f);
        d.Run(1.5f);
        // The last entry is looked up only after the 1.5 s run, and it is a position at that
        // moment: the aim does not follow the target during the seven frames of fire. The list
        // must hold at least one NPC by then.
        me.LookAt(CoverList.sceneActiveNPC[^1].Transform.Position + Vector3.Up * 1.4f);
        InputFeed.KeyDown(Key.MouseLeft);
        d.RunFrames(7);
    }

    private static void Die(Driver d, DepotVisitor me)
    {
        me.StandAt(new(0f, 0f, 12f));
        // Nothing here hurts the player: he stands still until the yard kills him, for which the
        // wait allows 90 s of the level's time.
        d.RunUntil(() => PlayerStats.isPlayerDead, seconds: 90f);
        d.Run(1.5f);
    }

    private static void LookOn(Vector3 eye, Vector3 at)
    {
        var camera = new Camera { FieldOfView = 55f, Near = 0.5f, AntiAliasing = AntiAliasing.Full };
        Scenes.Add(new SceneObject("Eye", eye, Quaternion.Looking(at - eye).Angles, components: [camera]));
        // The chained assignment switches off both the Hud and the object that carries InHand, so
        // that neither shows in a view taken from the new camera.
        Scenes.FindByName("Hud")!.Active = Scenes.FindFirst<InHand>()!.Object.Active = false;
    }
}
