/*
 * Lists HUD pictures as short scripts for a Driver, which bring the HUD into a state and stop
 * while it still shows. OnFloor and InYard wrap a script with the steps that get the player ready,
 * and OnFloor adds two frames afterwards. The longer scripts have methods of their own.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>The HUD over the mission's bright and dark floors, and its rarer widgets in the yard.</summary>
internal static class HudShots
{
    public static readonly Shot[] All =
    [
        OnFloor(0, "crate", AtCrate),
        OnFloor(0, "crate-touch-4x3", d => { AtCrate(d); Touch(d); }) with { Width = 1024, Height = 768 },
        OnFloor(0, "crate-full", d => { AtCrate(d); d.Tap(Key.F); }),
        OnFloor(3, "under-fire", UnderFire),
        OnFloor(2, "under-fire-21x9", UnderFire) with { Width = 1680 },
        OnFloor(0, "firing", d => { d.Hold(0.6f, Key.MouseLeft); d.Run(0.25f); }),
        OnFloor(1, "pistol", d => { d.Tap(Key.Digit2); d.Run(1f); }),
        OnFloor(1, "winded", d => d.Hold(1.5f, Key.W, Key.LeftShift)),
        OnFloor(0, "scope", _ => HudScope.Show(HudWidgets.ScopeKey)),
        OnFloor(0, "scope-21x9", _ => HudScope.Show(HudWidgets.ScopeKey)) with { Width = 1680 },
        InYard(InventoryKind.QuickSwitch, "yard-meters", Dive),
        InYard(InventoryKind.QuickSwitch, "yard-fire-mode", DrawRifle),
        InYard(InventoryKind.Stacked, "yard-stacks", FillStacks),
        InYard(InventoryKind.Swappable, "yard-died", d => { d.Use("Grenade"); d.Run(0.6f); d.KillPlayer(); d.Run(0.6f); }),
        new("hud-holding", CourseScene.Name, HoldSwitch),
    ];

    /// <summary>
    /// The floor is chosen in Before, not in the script, because the script already begins with the
    /// player stepping onto it. Floor 3 goes with a ladder count of 2.
    /// </summary>
    private static Shot OnFloor(int floor, string name, Action<Driver> script) =>
        new($"hud-{name}", SceneNames.k_Mission, d => { d.StepOntoFloor(); script(d); d.RunFrames(2); },
            Before: _ => (GameVar.floorNo, GameVar.ladderCount) = (floor, floor - 1));

    private static Shot InYard(InventoryKind kind, string name, Action<Driver> script) =>
        new($"hud-{name}", YardScene.NameFor(kind), d => { d.AwaitPlayer(); script(d); });

    private static void AtCrate(Driver d)
    {
        d.MovePlayer(new(-14.4f, 0f, -10f));
        d.LookAt(new(-15.2f, 0.5f, -11.2f));
        d.Run(0.3f);
    }

    private static void Touch(Driver d) => InputFeed.FingerDown(0, Ui.Size * 0.6f * Ui.Scale);

    /// <summary>
    /// The attacker stands one unit ahead and one to the left, so the damage has a direction to
    /// show. The target hit is reported after the run, since before it the hit would already be 0.2
    /// seconds old in the picture.
    /// </summary>
    private static void UnderFire(Driver d)
    {
        var player = d.Player.Transform;
        var attacker = Scenes.Add(new SceneObject("Attacker", player.Position + player.Forward - player.Right));
        d.Player.healthManager!.AddDamage(64f, attacker.Add(new DamageZone()));
        d.Run(0.2f);
        d.Player.ReportTargetHit(critical: false);
    }

    private static void Dive(Driver d)
    {
        d.Player.inventory!.AddItemFromPrefab(LevelItems.Armour(new Yard(InventoryKind.QuickSwitch)).Object);
        d.Player.Require<IShieldManager>().shield = 60f;
        d.Player.Require<IStaminaSystem>().SetStamina(40f);
        d.WalkIn("Pool", new(0f, -1.7f, 12f), yaw: 180f, seconds: 3f, Key.LeftControl);
    }

    /// <summary>
    /// The rifle goes into quick slot 0, which Digit1 selects. SwitchMode comes after a second's
    /// run, as it needs the rifle to be the selected item.
    /// </summary>
    private static void DrawRifle(Driver d)
    {
        d.Player.inventory!.AddItemFromPrefab(Arsenal.Rifle(new FpsInventoryWieldable { m_QuickSlot = 0 }).Object);
        d.Tap(Key.Digit1);
        d.Run(1f);
        d.Player.quickSlots!.selected!.Get<IModularFirearm>()!.SwitchMode();
    }

    private static void FillStacks(Driver d)
    {
        Array.ForEach(["Launcher", "Club", "Grenade"], thing => d.Use(thing));
        d.Run(0.5f);
        d.Tap(Key.Digit2);
        d.Run(0.6f);
    }

    /// <summary>
    /// F goes down and is not released here, so the picture catches the hold 0.6 seconds in.
    /// </summary>
    private static void HoldSwitch(Driver d)
    {
        d.AwaitPlayer();
        d.Face("Deadly fall of 90 m");
        InputFeed.KeyDown(Key.F);
        d.Run(0.6f);
    }
}
