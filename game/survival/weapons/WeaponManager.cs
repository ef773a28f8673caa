namespace Vantrel.Survival;

/// <summary>Shows one of the weapons below it at a time: that of an equipment panel's item, or the grenade.</summary>
public sealed class WeaponManager : Component
{
    private const float k_HideSeconds = 0.5f, k_TouchUnhideSeconds = 0.6f;
    private const float k_BlockedSeconds = 0.5f; // after a weapon has come up
    private const int k_LivelyLayer = 1;

    public static WeaponManager? weaponManager;

    public readonly List<Weapon> weapons = [];
    public List<EquipmentPanel> equipmentPanel = [];

    /// <summary>Has the states "Hide" and "Unhide", and a second layer for the living.</summary>
    public Animator weaponHolderAnimator = null!;

    public Weapon? activeWeapon;

    /// <summary>What <see cref="UnhideWeapon"/> will show.</summary>
    public Weapon? weaponToUnhide;

    public string grenadeItemName = CvFPSInventoryExtended.GrenadeTitle;

    /// <summary>Blocks the panels' keys and buttons.</summary>
    public bool ChangingWeapon;

    private CvInventory inventory = null!;
    private SoundManager? soundManager;
    private Weapon? m_PutAway;
    private bool m_IsLowering;

    private bool HasGrenades => inventory.CheckIfItemExist(CvFPSInventoryExtended.GrenadeTitle);

    public Weapon? GetWeapon(Item? item) => item == null ? null : GetWeapon(item.title);

    public Weapon? GetWeapon(string name) => weapons.Find(weapon => weapon.weaponName == name);

    /// <summary>The panel that holds the item of the active weapon, or of one that waits to come back; or -1.</summary>
    public int GetActiveWeaponIndex() => PanelOf(activeWeapon ?? m_PutAway);

    public void SlotInput()
    {
        if (InputManager.WentDown(Key.G) && HasGrenades)
            Change(GetWeapon(grenadeItemName), item: null);

        foreach (var panel in equipmentPanel)
        {
            if (ChangingWeapon || !InputManager.WentDown(panel.activateKey) || panel.equipedItem is not { } item)
                continue;
            if (activeWeapon?.currentItem == item)
                break;
            Change(GetWeapon(item), item);
        }

        if (activeWeapon?.weaponName == CvFPSInventoryExtended.GrenadeTitle && !HasGrenades)
            Lower();
    }

    /// <summary>A touch button: unlike a key, it lets the old weapon sink before the new one comes.</summary>
    public void MobileSlotInput(int index)
    {
        var item = ItemIn(index);
        if (ChangingWeapon || activeWeapon?.Object.Name == item?.title || !Pick(GetWeapon(item), item))
            return;

        ChangingWeapon = true;
        Lower();
        After(k_TouchUnhideSeconds, UnhideWeapon);
    }

    public void HideWeapon()
    {
        StopLowering();
        if (activeWeapon == null)
            return;

        activeWeapon.Object.Active = false;
        activeWeapon = null;
        soundManager?.WeaponPicking(hide: true);
    }

    public void UnhideWeapon()
    {
        if (weaponToUnhide != null)
            Show(weaponToUnhide);
        weaponToUnhide = null;
        CancelTimers(SetChangingWeaponFalse);
        After(k_BlockedSeconds, SetChangingWeaponFalse);
    }

    public void SetChangingWeaponFalse() => ChangingWeapon = false;

    /// <summary>Hides the model. It stays the active weapon, which <see cref="BringBack"/> shows again.</summary>
    public void HideAll()
    {
        Log.Info("Hide weapon works");
        if (activeWeapon == null)
            return;

        activeWeapon.Object.Active = false;
        weaponHolderAnimator.Play("Hide");
    }

    /// <summary>Hides the weapon, and remembers it for <see cref="BringBack"/>.</summary>
    public void PutAway()
    {
        m_PutAway = activeWeapon ?? m_PutAway;
        HideWeapon();
    }

    /// <summary>Shows the weapon that had to wait, if he still has it and is on dry land.</summary>
    public void BringBack()
    {
        var weapon = activeWeapon ?? m_PutAway;
        if (weapon is not { Object.Active: false } || PlayerStats.isPlayerDead)
            return;

        if (FPSController.isSwimming)
            PutAway();
        else if (weapon.weaponName == grenadeItemName ? HasGrenades : PanelOf(weapon) >= 0)
            Show(weapon);
    }

    /// <summary>Forgets what he held, and any change that is under way.</summary>
    public void EmptyHands()
    {
        CancelTimers();
        activeWeapon?.Object.Active = false;
        activeWeapon = weaponToUnhide = m_PutAway = null;
        ChangingWeapon = m_IsLowering = false;
    }

    public void HideWeaponOnDeath() => React(layerWeight: 0f);

    public void UnhideWeaponOnRespawn() => React(layerWeight: 1f);

    /// <summary>A panel that is missing or empty draws nothing.</summary>
    public void ActivateByIndexOnLoad(int index)
    {
        if (!Pick(GetWeapon(ItemIn(index)), ItemIn(index)))
            return;

        Log.Info($"weapon to unhide on load :{weaponToUnhide!.weaponName}");
        UnhideWeapon();
    }

    public void EquipmentPanelDisableRemovedWeapon(Item? item)
    {
        if (item == null)
            return;

        if (activeWeapon?.weaponName == item.title)
            HideWeapon();
        if (weaponToUnhide?.weaponName == item.title)
            weaponToUnhide = null;
    }

    /// <summary>Shows an item's weapon if his hands are empty. In the water it waits until he is out.</summary>
    public void AutoEquip(Item? item)
    {
        if (activeWeapon != null || GetWeapon(item) is not { } weapon)
            return;

        weapon.currentItem = item;
        if (FPSController.isSwimming)
            m_PutAway = weapon;
        else
            Show(weapon);
    }

    public void UneqipWeapon(Item? item)
    {
        foreach (var weapon in weapons)
        {
            if (item == null)
                Log.Info("Unequip weapon: items you try to unequip is null");
            else if (weapon.weaponName == item.title && weapon.Object.IsActiveInScene)
                Lower();
        }
    }

    protected override void OnCreated()
    {
        weaponManager = this;
        GetAllInChildren(weapons, includeInactive: true);
    }

    protected override void OnFirstFrame() =>
        (inventory, soundManager) = (Scenes.FindFirst<CvInventory>()!, Scenes.FindFirst<SoundManager>());

    protected override void OnFrame(float dt)
    {
        if (!PlayerStats.isPlayerDead)
            SlotInput();
    }

    protected override void OnDestroyed()
    {
        if (weaponManager == this)
            weaponManager = null;
    }

    private Item? ItemIn(int panel) => equipmentPanel.ElementAtOrDefault(panel)?.equipedItem;

    private int PanelOf(Weapon? weapon) =>
        weapon?.currentItem is { } item ? equipmentPanel.FindIndex(panel => panel.equipedItem == item) : -1;

    private bool Pick(Weapon? weapon, Item? item)
    {
        if (weapon == null)
            return false;

        (weaponToUnhide, weapon.currentItem) = (weapon, item);
        return true;
    }

    private void Change(Weapon? weapon, Item? item)
    {
        if (!Pick(weapon, item))
            return;

        ChangingWeapon = true;
        weaponHolderAnimator.Play("Hide");
        HideWeapon();
        UnhideWeapon();
    }

    private void Show(Weapon weapon)
    {
        StopLowering(); // what was meant for the last weapon must not take this one
        activeWeapon?.Object.Active = false;
        (activeWeapon, m_PutAway) = (weapon, null);
        weapon.Object.Active = true;
        soundManager?.WeaponPicking(hide: false);
        weaponHolderAnimator.Play("Unhide");
    }

    private void Lower()
    {
        if (m_IsLowering)
            return;

        m_IsLowering = true;
        weaponHolderAnimator.Play("Hide");
        After(k_HideSeconds, HideWeapon);
    }

    private void StopLowering()
    {
        if (m_IsLowering)
            CancelTimers(HideWeapon);
        m_IsLowering = false;
    }

    private void React(float layerWeight)
    {
        weaponHolderAnimator.SetLayerWeight(k_LivelyLayer, layerWeight);
        weaponHolderAnimator.Play("Hide");
    }
}
