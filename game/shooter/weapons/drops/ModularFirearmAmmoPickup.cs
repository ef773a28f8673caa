/*
 * Moves rounds from a dropped weapon's magazine into the inventory of the character who triggers
 * the pickup. The count is not kept here: quantity reads and writes the reloader of the weapon
 * pickup's item. The collider starts off until EnablePickup(true), and setting quantity to zero
 * switches the whole object off again.
 */
namespace Vantrel.Shooter;

/// <summary>The rounds in a dropped firearm's magazine. Whoever takes them leaves the firearm that much emptier.</summary>
public class ModularFirearmAmmoPickup : Pickup
{
    internal InteractivePickup? m_WeaponPickup;
    internal FpsInventoryAmmo? m_AmmoObject; // a template
    internal SceneObject? m_DisplayMesh;

    public FpsInventoryAmmo? ammo => m_AmmoObject;

    public int quantity
    {
        get => MagazineOf(m_WeaponPickup)?.startingMagazine ?? 0;
        set
        {
            if (MagazineOf(m_WeaponPickup) is not { } magazine)
                return;
            magazine.startingMagazine = magazine.currentMagazine = value;
            EnablePickup(value > 0);
        }
    }

    public override void Trigger(ICharacter character)
    {
        base.Trigger(character);
        if (m_AmmoObject == null || character.inventory is not { } inventory || quantity == 0)
            return;

        var rounds = m_AmmoObject.SpawnHiddenUnder(Transform);
        rounds.quantity = quantity;
        // A stack may hold less than the magazine. With 40 rounds and a stack of 30, 10 are beyond
        // it: a full add leaves those 10, and one that leaves 5 in the stack leaves 15.
        var beyondAnyStack = quantity - rounds.quantity;
        var result = inventory.AddItem(rounds);
        var left = beyondAnyStack + (result == InventoryAddResult.Full ? 0 : rounds.quantity);
        // After a full add the inventory has the spawned object itself, so it must stay.
        if (result != InventoryAddResult.Full)
            rounds.Object.Destroy();

        if (left == 0)
            OnPickedUp();
        else if (result != InventoryAddResult.Rejected)
            OnPickedUpPartial(left);
    }

    public virtual void EnablePickup(bool value)
    {
        m_DisplayMesh?.Active = value;
        Require<Collider>().Enabled = value;
        Object.Active = value;
    }

    /// <summary>The magazine of the firearm that a pickup offers.</summary>
    internal static IReloader? MagazineOf(InteractivePickup? pickup) => pickup.OrNone()?.item?.Get<ModularFirearm>()?.reloader;

    protected virtual void OnPickedUp()
    {
        // The sound comes first, since a quantity of zero deactivates this object.
        this.PlayPartingSound();
        quantity = 0;
    }

    protected virtual void OnPickedUpPartial(int left)
    {
        Get<SoundSource>()?.Play();
        quantity = left;
    }

    protected override void OnCreated() => Require<Collider>().Enabled = false;
}
