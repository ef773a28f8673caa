namespace Vantrel.Shooter;

/// <summary>What every receiver of damage asks of its source, and tells it.</summary>
internal static class DamageRules
{
    /// <summary>Damage without a source passes every filter.</summary>
    public static bool CheckDamageCollision(this DamageFilter filter, IDamageSource? source) =>
        source == null || source.outDamageFilter.CollidesWith(filter, FpsGameMode.friendlyFire);

    /// <summary>Lets the attacker's crosshair show the hit.</summary>
    public static void ReportHit(this IDamageSource? source, float damage, bool critical)
    {
        if (damage > 0f)
            source?.controller?.currentCharacter?.ReportTargetHit(critical);
    }
}
