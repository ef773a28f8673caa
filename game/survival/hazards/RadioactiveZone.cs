namespace Vantrel.Survival;

/// <summary>Drains the player's health in two rings around it, each with the sound of a Geiger counter.</summary>
public sealed class RadioactiveZone : Component
{
    /// <summary>Heard in the outer ring, and in the inner one.</summary>
    public SceneObject heigerSource = null!, heigerSourceHi = null!;

    public float lowRadDistance = 15f, highRadDistance = 5f;

    /// <summary>For each tick. Only whole points are taken, so less than 1 takes nothing.</summary>
    public float damageLow = 0.5f, damageHi = 2f;

    /// <summary>Of the next tick. The first comes before the zone has looked where the player is.</summary>
    public float damage = 1f;

    /// <summary>Seconds from tick to tick.</summary>
    public float timeToDamage;

    /// <summary>The time of the last tick.</summary>
    public float timer;

    private Transform? player;
    private PlayerStats? playerStats;

    protected override void OnFrame(float dt)
    {
        if (!player.Exists())
            (player, playerStats) = (KitPlayer.Find()?.Transform, Scenes.FindFirst<PlayerStats>());
        if (Clock.Time <= timer + timeToDamage)
            return;

        playerStats?.health -= (int)damage; // without a cry and without the red edge
        timer = Clock.Time;
    }

    protected override void OnLate(float dt)
    {
        if (!player.Exists())
            return;

        var distance = Vector3.Distance(player.Position, Transform.Position);
        var (isInside, isNear) = (distance <= lowRadDistance, distance < highRadDistance);
        (heigerSource.Active, heigerSourceHi.Active) = (isInside && !isNear, isInside && isNear);
        damage = !isInside ? 0f : isNear ? damageHi : damageLow;
    }
}
