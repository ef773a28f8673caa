using Vantrel.Shooter;

namespace Vantrel.Bench;

/// <summary>The player of the levels that have a game mode, an inventory with slots and saved games.</summary>
internal sealed class ShooterAvatar : Avatar
{
    private const float k_Abyss = -15f;

    private readonly List<Census> m_Saved = [];
    private readonly HashSet<string> m_Stackable = [];
    private Census? m_Things; // carried or lying about, at the last count
    private Census? m_TakenAlong; // by a switch of scenes
    private FpsSoloCharacter? m_Counted;
    private bool m_IsSaving, m_CouldLoad;

    public ShooterAvatar(WatchedGame game) : base(game) => SaveGameManager.onSaveInProgess += _ => m_IsSaving = true;

    public override bool IsAlive =>
        FpsGameMode.inGame && Character is { isAlive: true } && Inventory is { initialisedContents: true };

    public override Transform Start => Scenes.FindFirst<SpawnPoint>()!.spawnTransform;

    public override Vector3 Position => Character!.Transform.Position;

    public override IEnumerable<Collider> Usables =>
        Scenes.FindAll<InteractiveObject>([]).Select(usable => usable.GetInChildren<Collider>()).OfType<Collider>();

    private static FpsSoloCharacter? Character => Scenes.FindFirst<FpsSoloCharacter>();

    private static FpsInventoryBase? Inventory => Character?.Get<FpsInventoryBase>();

    private static IInventoryItem[] Items => Inventory?.GetItems() ?? [];

    private static IEnumerable<string> Keys => Items.OfType<KeyRing>().SelectMany(ring => ring.GetKeys());

    public override void Place(Vector3 feet, Vector3 target)
    {
        var (capsule, aim) = (Character!.Require<ITolvCharacterController>(), Character.aimController!);
        var view = Quaternion.Looking(target - feet - (Character.fpCamera!.cameraTransform.Position - Position)).Angles;
        capsule.ResetVelocity();
        capsule.Teleport(feet, Quaternion.FromAngles(0f, view.Y, 0f), relativeRotation: false);
        aim.AddPitch(Maths.DeltaAngle(-aim.pitch, view.X));
    }

    public override void Kill() => Character!.Require<IHealthManager>().AddDamage(1000f);

    public override void WatchFrame()
    {
        if (m_IsSaving)
        {
            Game.Note("saves");
            m_Saved.Add(Everything());
        }
        m_IsSaving = false;

        if (m_TakenAlong != null && Inventory is { initialisedContents: true })
        {
            Game.Note("brings his things");
            new Census(Carried()).MustFollowFrom(m_TakenAlong, "a switch of scenes");
            m_TakenAlong = null;
        }
        if (m_CouldLoad && !TolvSceneManager.CanLoad && !SaveGameManager.inProgress && Inventory != null)
            m_TakenAlong = new(Carried());
        m_CouldLoad = TolvSceneManager.CanLoad;
    }

    public override void WatchNewScene()
    {
        m_Things = null;
        foreach (var crate in Scenes.FindAll<InteractiveMultiPickup>([]))
            crate.onUsed += () => m_Things = null; // it never runs dry
        if (!SaveGameManager.inProgress || FpsGameMode.current == null)
            return;

        // The menu offers older saves too.
        Game.Note("loads");
        var loaded = Everything();
        if (!m_Saved.Exists(saved => loaded.ChangesSince(saved) == ""))
            loaded.MustFollowFrom(m_Saved[^1], "a load differs from its save");
    }

    public override void CountThings()
    {
        foreach (var item in Items.OfType<QuickSlotItemBase>().Where(item => item != Inventory!.backupSlot))
            SoakFault.Unless(Inventory!.GetSlotItem(item.quickSlot) == item, $"{item.Object.Name} is carried in no slot");
        foreach (var pickup in Scenes.FindAll<InteractivePickup>([]))
            SoakFault.Unless(pickup.Transform.Position.Y > k_Abyss || !IsInLimits(pickup), $"{pickup} fell through the floor");

        var things = new Census(
        [
            .. Items.OfType<QuickSlotItemBase>().Concat(LooseItems()).Select(item => (NameOf(item), item.quantity)),
            .. Keys.Concat(LooseKeys()).Select(key => (key, 1)),
        ]);
        if (m_Counted == Character)
            things.MustFollowFrom(m_Things, "lost or doubled", m_Stackable.Contains);
        (m_Things, m_Counted) = (things, Character);
    }

    public override void TryWhatIsInHand()
    {
        var (inventory, held) = (Inventory!, Inventory!.selected as QuickSlotItemBase);
        var shown = Items.OfType<QuickSlotItemBase>().Where(item => item.Object.Active).ToArray();
        SoakFault.Unless(!inventory.isSelectionLocked, "his hands are locked");
        SoakFault.Unless(shown.SequenceEqual(held == null ? [] : [held]),
            $"{held?.Object.Name} is chosen, but he holds {string.Join(" and ", shown.Select(item => item.Object.Name))}");
        if (held?.wieldable == null)
            return;

        var (isUsed, button) = (false, held.Get<InputAbilityFirearm>() == null ? Key.MouseLeft : Key.V);
        switch (held.wieldable)
        {
            case ModularFirearm { reloader.empty: true, ammo.available: false }:
                return;
            case ModularFirearm firearm:
                Game.Tap(Key.R, 0.1f);
                Game.PassUntil(() => firearm.trigger is { blocked: false }, seconds: 10f);
                firearm.shooter!.onShoot += _ => isUsed = true;
                if (button == Key.V) // it has nothing to lock on
                    firearm.trigger!.onStateChanged += _ => isUsed |= !firearm.trigger.blocked;
                break;
            case IMeleeWeapon melee:
                melee.onAttackingChange += _ => isUsed = true;
                break;
            case IThrownWeapon thrown:
                thrown.onThrowHeavy += () => isUsed = true;
                break;
            case WieldableTool tool:
                tool.onPrimaryActionStart += () => isUsed = true;
                break;
        }

        Game.Note("tries", held.Object.Name);
        Game.Tap(button, 2f);
        SoakFault.Unless(Game.PassUntil(() => isUsed || !IsAlive, seconds: 1f), $"{held.Object.Name} does not work");
    }

    private static bool IsInLimits(Component thing) =>
        Scenes.FindFirst<Levels.WayBack>()?.m_Limits.Contains(new(thing.Transform.Position.X, thing.Transform.Position.Z)) ?? false;

    private static IEnumerable<QuickSlotItemBase> LooseItems() =>
        Scenes.FindAll<InteractivePickup>([]).Select(pickup => pickup.item).OfType<QuickSlotItemBase>();

    private static IEnumerable<string> LooseKeys() => Scenes.FindAll<KeyRingPickup>([]).SelectMany(pickup => pickup.m_KeyCodes);

    private static int RoundsIn(IInventoryItem item) => item.Get<ModularFirearm>()?.reloader?.currentMagazine ?? 0;

    private static IEnumerable<(string, int)> Carried() =>
    [
        .. Items.Where(item => item is not FpsInventoryAmmo).Select(item => ($"carried {item.Object.Name}", item.quantity)),
        .. Items.Select(item => ($"rounds in {item.Object.Name}", RoundsIn(item))),
        .. Keys.Select(key => ($"key {key}", 1)),
        ($"{Inventory?.selected?.Object.Name} in hand", 1),
        ("health", (int)(Character?.Require<IHealthManager>().health ?? 0f)),
    ];

    // The spare rounds are left out of what is carried, because firearms bring new ones into each scene.
    private static Census Everything() => new(
    [
        .. Carried(),
        .. Items.OfType<FpsInventoryAmmo>().Select(rounds => (rounds.Object.Name, rounds.quantity)),
        .. LooseItems().Select(item => ($"loose {item.Object.Name}", item.quantity)),
        .. LooseKeys().Select(key => ($"loose key {key}", 1)),
    ]);

    private string NameOf(QuickSlotItemBase item)
    {
        if (item.maxQuantity > 1)
            m_Stackable.Add(item.Object.Name);
        return item.Object.Name;
    }
}
