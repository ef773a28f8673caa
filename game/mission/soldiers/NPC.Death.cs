using Vantrel.App;
using Vantrel.Player;
using Vantrel.Shooter;
using Vantrel.Survival;

namespace Vantrel.Mission;

// His death, and what it means for the mission.
public sealed partial class NPC
{
    private static readonly string[] s_FloorNames = ["GROUND FLOOR", "SECOND FLOOR", "THIRD FLOOR"];

    /// <summary>His death has been dealt with.</summary>
    public bool didCheckHealth;

    public SoundSource? painSfxAudioSource;
    public SoundClip[] painSFX = [];
    public Item? dropWeaponItem;

    internal bool m_CountsInMission = true; // off in a level that has no floors to clear

    public void PlayPainClip() => PlayOneOf(painSFX, painSfxAudioSource);

    public void Death()
    {
        if (didCheckHealth)
            return;
        PlayPainClip();
        if (m_CountsInMission)
            GameVar.killcount++;
        LeaveTheFight();
        Collapse();
        CountOff();
    }

    /// <summary>Announces a cleared floor by toasts, and then opens its stairs.</summary>
    public static IEnumerator<Wait> CheckWin(float seconds, string message)
    {
        Toast(message);
        yield return Wait.Seconds(seconds);
        Toast("Find a stairs to go up");
        GameSceneController.instance.OrNone()?.UpdateLadderStatus();

        void Toast(string text) =>
            GeneralFX.instance.OrNone()?.ShowToast(text, seconds - 0.2f, GameSceneController.instance.OrNone()?.tostHolder);
    }

    /// <summary>One enemy fewer on this floor; with the last one, the floor is clear.</summary>
    private void CountOff()
    {
        if (!m_CountsInMission || GameVar.getEnemyCount <= 0f)
            return;
        var controller = GameSceneController.instance.OrNone();
        GameVar.getEnemyCount--;
        controller?.enemyLeftText.Text = $"{GameVar.getEnemyCount}";
        if (GameVar.getEnemyCount >= 1f)
            return;

        GameVar.getEnemyCount = 0f;
        GameVar.didDied = false;
        GameVar.ladderCount++;
        if (GameVar.floorNo <= 4)
            GameVar.floorNo++;
        MobileInputHandler.inputFirearm.OrNone()?.Get<IModularFirearm>()?.trigger?.Release(); // the player's

        if (GameVar.floorNo is >= 1 and <= 3)
        {
            controller?.StartRoutine(controller.setFloorCleared(2f, s_FloorNames[GameVar.floorNo - 1]));
        }
        else if (GameVar.floorNo == 4)
        {
            controller?.winPanel.Active = true;
            controller?.WinInfoUpdate();
        }
    }

    /// <summary>A soldier who cannot be put on the ground must not keep his floor from being cleared.</summary>
    private void Vanish()
    {
        Log.Error($"{Object.Path} at {Position} is not near the navigation mesh and is removed.");
        LeaveTheFight();
        Object.Destroy();
        CountOff();
    }

    private void LeaveTheFight()
    {
        didCheckHealth = true;
        CoverList.sceneActiveNPC.Remove(this);
        CancelTimers();
        FreeCover();
        m_ArmAim?.Enabled = false;
        m_Animator.Enabled = m_Control.Enabled = m_Agent.Enabled = Enabled = false;
    }

    /// <summary>
    /// His limbs become a ragdoll and let go of his weapon. His own object stays where he stood and stops nothing.
    /// </summary>
    private void Collapse()
    {
        var colliders = GetAllInChildren<Collider>([]);
        for (var i = 0; i < colliders.Count; i++)
        {
            colliders[i].Enabled = true;
            colliders[i].Object.Layer = PhysicsFilter.LayerIndex.CharacterRagdoll; // stops bullets, but nobody's feet
            colliders[i].Object.Tag = "Flesh";
            foreach (var other in colliders.Take(i))
                colliders[i].Ignore(other);
        }

        foreach (var body in GetAllInChildren<Body>([]))
            body.IsKinematic = body == m_Rigidbody;
        DropWeapon();
        healthBar?.Object.Active = false;
        Object.Layer = PhysicsFilter.LayerIndex.Dead;
    }

    private void DropWeapon()
    {
        if (!dropWeaponItem.Exists())
            return;
        dropWeaponItem.Transform.SetParent(null);
        dropWeaponItem.Get<Body>()?.AngularVelocity = dropWeaponItem.Transform.Forward * 4f; // or it would land upright
    }
}
