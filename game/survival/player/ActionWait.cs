namespace Vantrel.Survival;

/// <summary>Holds the player, with empty hands, while something takes its time, and counts the seconds down.</summary>
public sealed class ActionWait : Component
{
    /// <summary>Seconds left; below 0 he is free.</summary>
    public float actionTimer = -1f;

    public string actionText = "";
    public UiText ActionTextUI = null!;
    public SceneObject ActionPanelUI = null!;

    private WeaponManager? m_Weapons;

    protected override void OnFirstFrame() => m_Weapons = Scenes.FindFirst<WeaponManager>();

    protected override void OnFrame(float dt)
    {
        actionTimer -= dt;
        if (actionTimer >= 0f)
        {
            Hold();
            return;
        }

        if (!FPSController.canMove)
            m_Weapons?.BringBack();
        (ActionPanelUI.Active, FPSController.canMove) = (false, true);
    }

    private void Hold()
    {
        ActionPanelUI.Active = true;
        if (actionTimer > 0f)
            ActionTextUI.Text = $"{actionText} :{(int)actionTimer + 1}";
        m_Weapons?.PutAway();
        FPSController.canMove = InventoryManager.showInventory = false;
    }
}
