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
    public static bool aimIsOn; // from one press of the aim button to the next
    public static bool reload;
    public static bool use; // cleared by whoever handles it
    public static bool releaseUse; // likewise
    public static bool doJump;
    public static bool doCrouch;
    public static int slotNo = k_NoSlot;

    private static bool IsFullAtCrate =>
        GameVar.cih.OrNone() is { highlighted: InteractiveMultiPickup crate } hands && crate.HasNothingFor(hands.m_Character);

    public static void Shoot() => SetShooting(true);

    public static void ReleaseShoot() => SetShooting(false);

    public static void Aim() => SetAiming(!aimIsOn);

    public static void Reload() => reload = true;

    public static void ReleaseReload() => reload = false;

    public static void DoJump() => doJump = true;

    public static void NoJump() => doJump = false;

    public static void DoCrouch() => doCrouch = !doCrouch;

    /// <summary>The crate does not open for nothing: it takes the player's reserve, or a video, unless he is full.</summary>
    public static void Use()
    {
        if (GameVar.interactionObjectName != k_AmmoCrateName || IsFullAtCrate)
        {
            (use, releaseUse) = (true, false); // a release that is still waiting belongs to the press before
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

    // With auto aim the fire button aims too, and no shot leaves without that.
    internal static void SetAiming(bool on) => (aim, aimIsOn) = (on || (shoot && GameVar.autoAim), on);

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
        shoot = shooting;
        SetAiming(aimIsOn);
    }
}
