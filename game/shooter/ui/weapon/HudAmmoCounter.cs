/*
 * Shows one of two groups for the selected item: a firearm's magazine, reserve and ammunition
 * type, or a stack's quantity. OnSelectionChanged passes the item to FollowFirearm and
 * FollowStack, where null lets go of the old one and hides its group. A firearm can change its
 * reloader or ammunition while held, so each is followed by a handler of its own. These methods
 * move the subscription first and then write the present value, without waiting for an event.
 */
namespace Vantrel.Shooter;

/// <summary>The magazine and the reserve of the firearm in hand, or how many there are of a thing that stacks.</summary>
public sealed class HudAmmoCounter : SelectionHudBase
{
    /// <summary>
    /// Stands for no number written yet, so that a first count of 0 still differs and gets written.
    /// </summary>
    private const int k_NoCount = -1;

    internal SceneObject m_StackedGroup = null!;
    internal UiText m_StackCountText = null!;
    internal SceneObject m_FirearmGroup = null!;
    internal UiText m_MagazineText = null!;
    internal UiText m_TotalText = null!;
    internal UiText m_AmmoTypeText = null!;

    private int m_MagazineCount = k_NoCount; // as last written
    private int m_TotalCount = k_NoCount;
    private IInventoryItem? m_Wieldable; // only one that stacks
    private IModularFirearm? m_Firearm;
    private IReloader? m_Reloader;
    private IAmmo? m_Ammo;

    public void Enable() => Object.Active = true;

    public void Disable() => Object.Active = false;

    protected override void OnSelectionChanged(int slot, IQuickSlotItem? item)
    {
        var held = item as IInventoryItem;
        // Has to run before FollowStack, whose argument depends on the m_Firearm set here. A
        // firearm takes precedence over a stack, and an item with a maximum quantity of 1 that is
        // no firearm shows neither group.
        FollowFirearm(held?.GetInChildren<IModularFirearm>(includeInactive: true));
        FollowStack(m_Firearm == null && held?.maxQuantity > 1 ? held : null);
    }

    private static void Write(UiText text, ref int written, int count)
    {
        // Skips building a string when the number already stands there, as when an ammunition
        // change repeats the magazine count.
        if (count != written)
            (written, text.Text) = (count, $"{count}");
    }

    private void FollowFirearm(IModularFirearm? firearm)
    {
        m_Firearm?.onReloaderChange -= OnReloaderChange;
        m_Firearm?.onAmmoChange -= OnAmmoChange;
        m_Firearm = firearm;
        m_Firearm?.onReloaderChange += OnReloaderChange;
        m_Firearm?.onAmmoChange += OnAmmoChange;

        // The reloader goes first because OnAmmoChange leads to OnCurrentAmmoChange, which reads
        // m_Reloader; in the other order it would write the old weapon's magazine. With no firearm
        // both calls get null, which also ends the subscriptions to the old parts.
        OnReloaderChange(firearm, firearm?.reloader);
        OnAmmoChange(firearm, firearm?.ammo);
        m_FirearmGroup.Active = firearm != null;
    }

    private void FollowStack(IInventoryItem? stack)
    {
        m_Wieldable?.onQuantityChange -= OnWieldableQuantityChange;
        m_Wieldable = stack;
        m_Wieldable?.onQuantityChange += OnWieldableQuantityChange;

        OnWieldableQuantityChange();
        m_StackedGroup.Active = stack != null;
    }

    private void OnWieldableQuantityChange()
    {
        // Without a stack the old text stays, unseen in the hidden group.
        if (m_Wieldable != null)
            m_StackCountText.Text = $"{m_Wieldable.quantity}/{m_Wieldable.maxQuantity}";
    }

    private void OnReloaderChange(IModularFirearm? firearm, IReloader? reloader)
    {
        m_Reloader?.onCurrentMagazineChange -= OnCurrentMagazineChange;
        m_Reloader = reloader;
        m_Reloader?.onCurrentMagazineChange += OnCurrentMagazineChange;

        // The remembered count is reset together with the placeholder. If it stayed at 30, a next
        // reloader that also holds 30 would count as already written and the dashes would remain.
        if (reloader != null)
            OnCurrentMagazineChange(firearm, reloader.currentMagazine);
        else
            (m_MagazineCount, m_MagazineText.Text) = (k_NoCount, "--");
    }

    private void OnAmmoChange(IModularFirearm? firearm, IAmmo? ammo)
    {
        m_Ammo?.onCurrentAmmoChange -= OnCurrentAmmoChange;
        m_Ammo = ammo;
        m_Ammo?.onCurrentAmmoChange += OnCurrentAmmoChange;

        m_AmmoTypeText.Text = ammo?.printableName ?? "---";
        // Resets the count along with the text, for the same reason as in OnReloaderChange.
        if (ammo != null)
            OnCurrentAmmoChange(firearm, ammo.currentAmmo);
        else
            (m_TotalCount, m_TotalText.Text) = (k_NoCount, "---");
    }

    private void OnCurrentMagazineChange(IModularFirearm? firearm, int count) =>
        Write(m_MagazineText, ref m_MagazineCount, count);

    // A reloader without a magazine reports a part of the reserve, and announces no change of its own.
    private void OnCurrentAmmoChange(IModularFirearm? firearm, int count)
    {
        Write(m_TotalText, ref m_TotalCount, count);
        if (m_Reloader != null)
            OnCurrentMagazineChange(firearm, m_Reloader.currentMagazine);
    }
}
