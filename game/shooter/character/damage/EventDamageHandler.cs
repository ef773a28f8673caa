namespace Vantrel.Shooter;

/// <summary>Tells the scene of each hit, with or without a health manager to take it.</summary>
public class EventDamageHandler : DamageHandlerBase
{
    /// <summary>The damage, the direction in which it travelled (zero when unknown), and whether it was critical.</summary>
    internal readonly WiredEvent<float, Vector3, bool> m_OnDamage = new();

    // The health manager is not told of the source, so its rule against hurting oneself does not apply.
    protected override bool Deliver(float damage, Hit? hit, IDamageSource? source)
    {
        if (hit is { } point)
            healthManager?.AddDamage(damage, m_Critical, point);
        else
            healthManager?.AddDamage(damage, m_Critical);

        var from = source?.damageSourceTransform.OrNone() ?? Transform;
        m_OnDamage.Raise(damage, (Transform.Position - from.Position).Normalized, m_Critical);
        return true;
    }
}
