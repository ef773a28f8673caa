/*
 * Plays the sounds through one SoundSource, which is fetched in the first frame, so a call that
 * comes earlier is silently dropped; WeaponPicking chooses its clip by whether the weapon goes
 * away.
 */
namespace Vantrel.Survival;

/// <summary>The sounds of the inventory and of changing weapons.</summary>
public sealed class SoundManager : Component
{
    public SoundClip? pickupSound, inventoryOpenSound, clickSound, weaponHide, weaponUnhide;

    private SoundSource? source;

    public void Pickup() => source?.PlayOnce(pickupSound);

    public void InventoryOpen() => source?.PlayOnce(inventoryOpenSound);

    public void Click() => source?.PlayOnce(clickSound);

    public void WeaponPicking(bool hide) => source?.PlayOnce(hide ? weaponHide : weaponUnhide);

    protected override void OnFirstFrame() => source = Require<SoundSource>();
}
