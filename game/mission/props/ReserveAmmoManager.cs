using Vantrel.App;
using Vantrel.Shooter;

namespace Vantrel.Mission;

/// <summary>Fills the player up from the ammunition crate, at the cost of his profile's reserve.</summary>
public sealed class ReserveAmmoManager : Component
{
    private const int k_Cost = 150; // whatever the crate gives

    public void UseAmmo()
    {
        if (!GameVar.imp.Exists() || GameVar.cih.OrNone()?.Get<ICharacter>() is not { } character)
            return;
        GameVar.imp.Interact(character);
        LocalPlayer.ReservedAmmo = Math.Max(0, LocalPlayer.ReservedAmmo - k_Cost);
        ShowReserve();
    }

    protected override void OnFirstFrame() => ShowReserve();

    private static void ShowReserve() => GameSceneController.instance?.reservedAmmoText.Text = $"{LocalPlayer.ReservedAmmo} AMMO";
}
