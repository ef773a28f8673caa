/*
 * Polls the player's stats and the active weapon late in each frame and copies them into bars,
 * texts and plates. It keeps only the two numbers last shown, so that a text is rebuilt when its
 * number changes and not in every frame.
 */
namespace Vantrel.Survival;

/// <summary>Shows the vitals and the rounds for the weapon in hand. Its canvas gives way to the inventory and to menus.</summary>
public sealed class KitHud : Component
{
    internal PlayerStats m_Stats = null!;
    internal UiBar m_HealthBar = null!, m_HydrationBar = null!, m_SatietyBar = null!;
    internal UiText m_Health = null!, m_Rounds = null!, m_LoadHint = null!;
    internal SceneObject m_RoundsPlate = null!, m_DeathNotice = null!;
    internal UiGroup m_Sights = null!; // reticle and use cursor

    /// <summary>
    /// Health is clamped to 0 or more before it is shown, so -1 makes the first frame write it.
    /// </summary>
    private int m_ShownHealth = -1, m_ShownRounds = -1;

    protected override void OnLate(float dt)
    {
        Require<UiCanvas>().Enabled = !InventoryManager.showInventory && !InputManager.IsMenuUp;
        m_Sights.Opacity = FPSController.IsFree ? 1f : 0f;
        // Must come before the notice is switched on below: the notice is still off only as death
        // begins, so CanLoad is not asked in each frame after it.
        if (PlayerStats.isPlayerDead && !m_DeathNotice.Active)
            m_LoadHint.Text = SaveData.CanLoad() ? "loads this level's save" : "begins a new game";
        m_DeathNotice.Active = PlayerStats.isPlayerDead;

        Write(m_Health, ref m_ShownHealth, Math.Max(0, m_Stats.health));
        // Without the cast this would be an integer division, and anything below Full would give
        // 0.
        m_HealthBar.Amount = (float)m_Stats.health / PlayerStats.Full;
        m_HydrationBar.Amount = (float)m_Stats.hydration / PlayerStats.Full;
        m_SatietyBar.Amount = (float)m_Stats.satiety / PlayerStats.Full;

        var weapon = PlayerStats.isPlayerDead ? null : WeaponManager.weaponManager?.activeWeapon;
        m_RoundsPlate.Active = weapon is { Object.Active: true };
        Write(m_Rounds, ref m_ShownRounds, weapon?.Rounds ?? 0);
    }

    private static void Write(UiText text, ref int shown, int number)
    {
        if (number != shown)
            text.Text = $"{shown = number}";
    }
}
