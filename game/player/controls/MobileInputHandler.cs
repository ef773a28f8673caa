using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>
/// What the on-screen buttons ask for. They only set and clear these flags; the input handlers act on them each frame.
/// </summary>
public sealed class MobileInputHandler : Component
{
    public const int k_NoSlot = -1;
    public const string k_AmmoCrateName = "Ammo Crate";

    public static InputFirearm? inputFirearm;
    public static bool shoot;
    public static bool aim;
    public static bool aimIsOn; // the firearm's answer to aim
    public static bool reload;
    public static bool use; // cleared by whoever handles it
    public static bool releaseUse; // likewise
    public static bool doJump;
    public static bool doCrouch;
    public static int slotNo = k_NoSlot;

    public static void Shoot() => SetShooting(true);

    public static void ReleaseShoot() => SetShooting(false);

    public static void Aim() => (aim, aimIsOn) = (!aimIsOn, false);

    public static void Reload() => reload = true;

    public static void ReleaseReload() => reload = false;

    public static void DoJump() => doJump = true;

    public static void NoJump() => doJump = false;

    public static void DoCrouch() => doCrouch = !doCrouch;

    /// <summary>The crate does not open for nothing: it takes the player's reserve, or a video.</summary>
    public static void Use()
    {
        if (GameVar.interactionObjectName != k_AmmoCrateName)
        {
            use = true;
        }
        else if (LocalPlayer.ReservedAmmo > 0)
        {
            GameSceneController.instance?.reservedAmmo.Active = true;
        }
        else
        {
            GameVar.rewardNo = GameVar.k_RewardAmmo;
            CoreAdmob.instance.OrNone()?.ShowRewardedVideo();
        }
    }

    public static void ReleaseUse() => releaseUse = true;

    public static void SetSlotNo(int no) => slotNo = no;

    public static void ResetSlotNo() => slotNo = k_NoSlot;

    /// <summary>For a frame without any finger on the screen.</summary>
    public static void ResetBools() => use = shoot = reload = false;

    // A button that was held when the last mission ended must not act in this one.
    protected override void OnFirstFrame()
    {
        ResetBools();
        ResetSlotNo();
        aim = aimIsOn = releaseUse = doJump = doCrouch = false;
        After(1f, FindFirearm);
    }

    protected override void OnFrame(float dt)
    {
        // Each gun has its own, so the one in hand changes with the gun.
        if (!inputFirearm.Exists() || !inputFirearm.Object.IsActiveInScene)
            FindFirearm();
    }

    private static void FindFirearm() => inputFirearm = Scenes.FindFirst<InputFirearm>();

    private static void SetShooting(bool shooting)
    {
        if (GameVar.autoAim)
            aim = shooting;
        shoot = shooting;
    }
}
