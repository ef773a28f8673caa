/*
 * Carries the player's numbers, place and view as one record, which counts no things towards a
 * load's limit.
 */
namespace Vantrel.Survival;

/// <summary>The player's vitals, his place and his view.</summary>
public sealed class PlayerStatsData : SaveRecord
{
    public int health = k_Missing;
    public bool useConsumeSystem;
    public int hydratation = k_Missing;
    public float hydratationSubstractionRate = k_Missing;
    public int thirstDamage = k_Missing;
    public float hydratationTimer = k_Missing;
    public int satiety = k_Missing;
    public float satietySubstractionRate = k_Missing;
    public int hungerDamage = k_Missing;
    public float satietyTimer = k_Missing;
    public Vector3Data playerPosition = null!;
    public RotationData playerRotation = null!, camRotation = null!;
    public Vector2Data targetDirection = null!, mouseAbsolute = null!, smoothMouse = null!;

    /// <summary>
    /// A number that the text lacks stays at k_Missing, about -2.1 billion and so beyond the bound
    /// of one million. Health must also be at least 1, which refuses a dead player. A missing
    /// useConsumeSystem goes unnoticed and reads as false.
    /// </summary>
    internal override bool IsSound =>
        health >= 1
        && InBounds(health, hydratation, hydratationSubstractionRate, thirstDamage, hydratationTimer)
        && InBounds(satiety, satietySubstractionRate, hungerDamage, satietyTimer)
        && AreSound(playerPosition, playerRotation, camRotation, targetDirection, mouseAbsolute, smoothMouse);
}
