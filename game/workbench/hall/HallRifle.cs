using Vantrel.App;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>The player's rifle without a player, and with endless rounds. The left mouse button fires it and R reloads.</summary>
internal sealed class HallRifle : Component
{
    private ModularFirearm Firearm => Require<ModularFirearm>();

    public static SceneObject Create()
    {
        var rifle = Arsenal.Rifle(new FpsInventoryWieldable()).Object;
        rifle.Require<ModularFirearm>().m_RequiresWielder = false;
        return rifle.With(new InfiniteAmmo { m_Effect = rifle.Require<IAmmoEffect>() }, new InHand(), new HallRifle());
    }

    protected override void OnFirstFrame()
    {
        GameVar.autoAim = false; // or no shot would leave
        Firearm.Select();
    }

    protected override void OnFrame(float dt)
    {
        if (Input.WentDown(Key.R))
            Firearm.Reload();
        if (Input.IsHeld(Key.MouseLeft))
            Firearm.trigger?.Press();
        else
            Firearm.trigger?.Release();
    }
}
