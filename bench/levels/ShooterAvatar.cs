/*
 * Keeps account of what the player owns and faults when it does not add up. WatchFrame records a
 * census at each save and judges an arrival once the inventory is filled. WatchNewScene decides
 * whether a scene was loaded, and compares it with the saves at once, or was entered, and leaves
 * it to CheckArrival. CountThings compares one count with the next. The fields outlive the scenes,
 * so each path has to clear what no longer applies.
 */
using Vantrel.Shooter;

namespace Vantrel.Bench;

/// <summary>The player of the levels that have a game mode, an inventory with slots and saved games.</summary>
internal sealed partial class ShooterAvatar : Avatar
{
    private const float k_Abyss = -15f;

    /// <summary>
    /// In the order of saving, so the last entry is the latest save.
    /// </summary>
    private readonly List<Census> m_Saved = [];
    private readonly Dictionary<string, Census> m_Outfits = []; // what a new life starts with, by scene
    private readonly HashSet<string> m_Stackable = [];
    private Census? m_Things; // carried or lying about, at the last count
    private Census? m_TakenAlong; // by a switch of scenes
    /// <summary>
    /// Whose things m_Things holds; another character starts a new account.
    /// </summary>
    private FpsSoloCharacter? m_Counted;
    private bool m_IsSaving, m_CouldLoad, m_LoadsLatest, m_IsArriving;

    /// <summary>
    /// The handler only raises a flag. WatchFrame takes the census, so several events before it
    /// make one entry.
    /// </summary>
    public ShooterAvatar(WatchedGame game) : base(game) => SaveGameManager.onSaveInProgess += _ => m_IsSaving = true;

    /// <summary>
    /// An inventory still being filled counts as not alive. Position, Place and Kill need a
    /// character, so ask this first.
    /// </summary>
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
        // The present offset from feet to eyes is taken off, so the angles hold for the eyes once
        // the feet have moved. With eyes 1.6 above the feet, a target 1.6 above the new feet gives
        // a level view.
        var view = Quaternion.Looking(target - feet - (Character.fpCamera!.cameraTransform.Position - Position)).Angles;
        capsule.ResetVelocity();
        capsule.Teleport(feet, Quaternion.FromAngles(0f, view.Y, 0f), relativeRotation: false);
        // AddPitch takes a change, not an angle, so the way from the present pitch to the wanted
        // one is added. The present pitch is negated to match the sign of view.X.
        aim.AddPitch(Maths.DeltaAngle(-aim.pitch, view.X));
    }

    public override void Kill() => Character!.Require<IHealthManager>().AddDamage(1000f);

    public override void WatchFrame()
    {
        if (m_IsSaving)
        {
            Game.Note("saves");
            m_Saved.Add(Everything(withHands: Inventory?.selected != null)); // out of the water, they fill a moment later
        }
        m_IsSaving = false;

        if (m_IsArriving && Inventory is { initialisedContents: true })
            CheckArrival();
        // CanLoad turning false marks the start of a load, and only on that frame does F9 tell
        // whether the latest save was asked for. Hence m_CouldLoad is updated after this test.
        if (m_CouldLoad && !TolvSceneManager.CanLoad)
            m_LoadsLatest = Input.WentDown(Key.F9); // the menu offers older saves too
        m_CouldLoad = TolvSceneManager.CanLoad;
    }

    /// <summary>
    /// A scene that comes up while SaveGameManager is in progress is a load; any other is an
    /// arrival.
    /// </summary>
    public override void WatchNewScene()
    {
        (m_Things, m_IsArriving) = (null, !SaveGameManager.inProgress);
        foreach (var crate in Scenes.FindAll<InteractiveMultiPickup>([]))
            crate.onUsed += () => m_Things = null; // it never runs dry
        // The census is taken on use of the switch, while the old scene and its inventory are
        // still there.
        Scenes.FindFirst<TolvaneSceneSwitcher>()?.RequireInChildren<InteractiveObject>().onUsed +=
            () => m_TakenAlong = new(Carried());
        if (m_IsArriving || FpsGameMode.current == null)
            return;

        Game.Note("loads");
        // A load replaces whatever was being brought along; left in place, it would be compared at
        // the next arrival.
        m_TakenAlong = null;
        // A save may have been noted with or without the item in hand, so a match with either form
        // will do.
        Census[] loaded = [Everything(withHands: true), Everything(withHands: false)];
        // After F9 only the latest save may match, otherwise any noted one. If none does, the
        // comparison with the latest supplies the fault, which needs at least one noted save.
        if (!m_Saved.TakeLast(m_LoadsLatest ? 1 : m_Saved.Count).Any(saved => loaded.Any(one => one.ChangesSince(saved) == "")))
            loaded[0].MustFollowFrom(m_Saved[^1], "a load differs from its save");
        if (Character != null)
            CountThings();
    }

    public override void CountThings()
    {
        // Two items that claim the same slot are caught here, as the slot can return only one of
        // them. The backup item is exempt.
        foreach (var item in Items.OfType<QuickSlotItemBase>().Where(item => item != Inventory!.backupSlot))
            SoakFault.Unless(Inventory!.GetSlotItem(item.quickSlot) == item, $"{item.Object.Name} is carried in no slot");
        // Only pickups within the limits of the level's WayBack count as fallen; without a WayBack
        // none do.
        foreach (var pickup in Scenes.FindAll<InteractivePickup>([]))
            SoakFault.Unless(pickup.Transform.Position.Y > k_Abyss || !IsInLimits(pickup), $"{pickup} fell through the floor");

        // Carried and loose things go under the same plain name, unlike in Everything, so picking
        // up or dropping a pistol leaves the count as it was.
        var things = new Census(
        [
            .. Items.OfType<QuickSlotItemBase>().Concat(LooseItems()).Select(item => (NameOf(item), item.quantity)),
            .. Keys.Concat(LooseKeys()).Select(key => (key, 1)),
        ]);
        // NameOf has filled m_Stackable while the census was built, so this has to come after it.
        if (m_Counted == Character)
            things.MustFollowFrom(m_Things, "lost or doubled", m_Stackable.Contains);
        (m_Things, m_Counted) = (things, Character);
    }

    private static bool IsInLimits(Component thing) =>
        thing.Transform.Position is var at && Scenes.FindFirst<Levels.WayBack>()?.m_Limits.Contains(new(at.X, at.Z)) == true;

    private static IEnumerable<QuickSlotItemBase> LooseItems() =>
        Scenes.FindAll<InteractivePickup>([]).Select(pickup => pickup.item).OfType<QuickSlotItemBase>();

    private static IEnumerable<string> LooseKeys() => Scenes.FindAll<KeyRingPickup>([]).SelectMany(pickup => pickup.m_KeyCodes);

    /// <summary>
    /// Anything that is not a firearm with a reloader has 0 rounds.
    /// </summary>
    private static int RoundsIn(IInventoryItem item) => item.Get<ModularFirearm>()?.reloader?.currentMagazine ?? 0;

    /// <summary>
    /// Without hands the entry stays, with a count of 0. Health loses its fraction, so 99.7 counts
    /// as 99.
    /// </summary>
    private static IEnumerable<(string, int)> Carried(bool withHands = true) =>
    [
        .. Items.Where(item => item is not FpsInventoryAmmo).Select(item => ($"carried {item.Object.Name}", item.quantity)),
        .. Items.Select(item => ($"rounds in {item.Object.Name}", RoundsIn(item))),
        .. Keys.Select(key => ($"key {key}", 1)),
        ($"{Inventory?.selected?.Object.Name} in hand", withHands ? 1 : 0),
        ("health", (int)(Character?.Require<IHealthManager>().health ?? 0f)),
    ];

    // The spare rounds are left out of what is carried, because firearms bring new ones into each scene.
    private static Census Everything(bool withHands) => new(
    [
        .. Carried(withHands),
        .. Items.OfType<FpsInventoryAmmo>().Select(rounds => (rounds.Object.Name, rounds.quantity)),
        .. LooseItems().Select(item => ($"loose {item.Object.Name}", item.quantity)),
        .. LooseKeys().Select(key => ($"loose key {key}", 1)),
    ]);

    private void CheckArrival()
    {
        var carried = new Census(Carried());
        if (m_TakenAlong != null)
            Game.Note("brings his things");
        else
            m_Outfits.TryAdd(Scenes.Current.Name, carried);
        // The first arrival in a scene without things brought along has just become the outfit and
        // is compared with itself; later ones must match it.
        carried.MustFollowFrom(m_TakenAlong ?? m_Outfits[Scenes.Current.Name], "he arrives with other things");
        (m_TakenAlong, m_IsArriving) = (null, false);
    }

    private string NameOf(QuickSlotItemBase item)
    {
        if (item.maxQuantity > 1)
            m_Stackable.Add(item.Object.Name);
        return item.Object.Name;
    }
}
