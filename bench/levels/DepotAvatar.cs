/*
 * Plays the Depot's part in the soak: it moves the player, tries his equipment and checks that his
 * things survive play, saving and changes of scene. The checks compare a Census with an earlier
 * one and throw a SoakFault on a difference. WatchNewScene notes whether a save is being loaded,
 * WatchFrame compares the result once he is alive and keeps the bag for the next scene, and
 * CountThings compares the whole level with its last count.
 */
using Vantrel.Levels;
using Vantrel.Mission;
using Vantrel.Survival;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>The Depot's player, with his backpack and a saved game for each of its levels.</summary>
internal sealed class DepotAvatar(WatchedGame game) : Avatar(game)
{
    private readonly DepotVisitor m_Me = new(game.Driver);
    /// <summary>
    /// A null stands for a save whose contents are not known for sure; a load of it is not
    /// compared.
    /// </summary>
    private readonly Dictionary<string, Census?> m_Saved = []; // by level
    private Census? m_Things; // carried, lying about or in boxes, at the last count
    private Census? m_Bag; // in the last frame
    private bool m_IsLoading;

    public override bool IsAlive => SaveData.instance.Exists() && !PlayerStats.isPlayerDead && !SaveData.loadDataTrigger;

    public override Transform Start => Scenes.FindFirst<LevelPoint>()!.Transform;

    public override Vector3 Position => m_Me.Position;

    public override IEnumerable<Collider> Usables =>
        Scenes.FindAll<Collider>([]).Where(thing => thing.Object.Tag is Item.Tag or LootBox.Tag);

    private static IEnumerable<Item> Boxed => Scenes.FindAll<LootBox>([]).SelectMany(box => box.lootBoxItems);

    // After a load it lies about.
    private static IEnumerable<Item> LootOfTheFallen => Scenes.FindAll<NPC>([]).Where(soldier => soldier.didCheckHealth)
        .SelectMany(soldier => soldier.Require<LootBox>().lootBoxItems);

    private IEnumerable<Item> Carried => m_Me.Bag.inventoryItems.Select(element => element.item);

    public override void Place(Vector3 feet, Vector3 target)
    {
        // The camera's offset from his position is taken off, so that the view is aimed from his
        // eyes and not from his feet.
        var view = Quaternion.Looking(target - feet - (Camera.Main!.Transform.Position - Position)).Angles;
        m_Me.Controller.Teleport(feet, Quaternion.FromAngles(0f, view.Y, 0f));
        // Pitch goes to the controller as a signed angle: 350 becomes -10.
        m_Me.Controller.targetDirection.X = Maths.DeltaAngle(0f, view.X);
    }

    public override void Kill() => m_Me.Stats.ApplyDamage(1000);

    public override void WatchFrame()
    {
        if (m_IsLoading && IsAlive)
        {
            Game.Note("loads");
            Belongings().MustFollowFrom(m_Saved.GetValueOrDefault(Scenes.Current.Name), "a load differs from its save");
        }
        m_IsLoading = false;
        // Emptied while he is dead or loading, so that his next arrival is not compared with
        // things he had before.
        m_Bag = IsAlive ? Bag() : null;

        if (!SaveData.instance.Exists() || PlayerStats.isPlayerDead || !InputManager.WentDown(Key.F5))
            return;
        Game.Note("saves");

        // What else he does in this frame may come before the save or after it.
        var isBusy = Input.IsHeld(Key.MouseLeft) || Game.HeldKeys.Count(Input.WentDown) > 1;
        // A null also drops the census of the save before, which no longer describes what a load
        // would bring.
        m_Saved[Scenes.Current.Name] = isBusy ? null : Belongings();
    }

    public override void WatchNewScene()
    {
        (m_Things, m_IsLoading) = (null, SaveData.loadDataTrigger);
        // Skipped while a save is loading: his things then come from the save and not from the
        // last scene.
        if (IsAlive && m_Bag != null)
            Bag().MustFollowFrom(m_Bag, "he arrives with other things");
    }

    public override void CountThings()
    {
        // Inactive items count too. Soldiers' rifles are left out here and counted below.
        var all = Scenes.FindAll<Item>([], includeInactive: true).FindAll(item => !IsASoldiersRifle(item));
        var placed = Carried.Concat(DepotVisitor.LooseItems()).Concat(Boxed);
        // The counts differ when an item is in none of the three places, and also when it is in
        // two.
        SoakFault.Unless(all.Count == placed.Count(), $"not in one place: {string.Join(", ", all.Except(placed))}");
        if (all.Find(item => item.Object.Active && item.Transform.Position.Y < -15f) is { } fallen)
            throw new SoakFault($"{fallen} fell out of the level at {fallen.Transform.Position}");

        var rifles = Scenes.FindAll<DroppedWeapon>([]).Select(rifle => (rifle.m_Template.title, 1));
        var things = new Census([.. all.Select(item => (item.title, item.stackSize)), .. rifles]);
        // Rifles and pistols may not become fewer; other things may, as they get used up. So a
        // pistol going 1 -> 0 is a fault and a stack going 3 -> 2 is not, but any rise is one.
        things.MustFollowFrom(m_Things, "lost or doubled", title => title is not (DepotItems.Rifle or DepotItems.Pistol));
        m_Things = things;
    }

    public override void TryWhatIsInHand()
    {
        Game.Tap(Key.MouseRight); // he may be placing a building
        foreach (var panel in m_Me.Bag.equipmentPanels)
        {
            if (panel.equipedItem is not { } item)
                continue;
            Game.Tap(panel.activateKey);
            Game.Pass(0.6f);
            if (!IsAlive)
                return;
            // Exactly one weapon may be out, and it must belong to the panel's item.
            var shown = m_Me.Hands.weapons.FindAll(weapon => weapon.Object.Active);
            SoakFault.Unless(shown is [var only] && only.currentItem == item, $"{item.title} cannot be drawn");

            var rounds = shown[0].Rounds;
            Game.Note("tries", item.title);
            Game.Tap(Key.MouseLeft, 0.3f);
            // A weapon with 5 rounds must show 4 or fewer after the click. One with none left
            // proves nothing, nor does a dead player.
            SoakFault.Unless(!IsAlive || rounds == 0 || shown[0].Rounds < rounds, $"{item.title} does not work");
        }
    }

    private static bool IsASoldiersRifle(Item item) => item.Get<DroppedWeapon>() != null;

    private Census Bag() => new(Carried.Select(item => (item.title, item.stackSize)));

    /// <summary>
    /// The place is part of the name, so a thing that has moved counts as a change. Loot in a
    /// fallen soldier's box is named like loose items, because it lies loose after a load. The
    /// panel's index serves as a count, so another panel in hand shows up as well.
    /// </summary>
    private Census Belongings() => new(
    [
        .. m_Me.Carried.Select(place => (place, 1)),
        .. DepotVisitor.LooseItems().Concat(LootOfTheFallen).Select(item => ($"loose {item.title}", item.stackSize)),
        ("panel in hand", m_Me.Hands.GetActiveWeaponIndex()),
    ]);
}
