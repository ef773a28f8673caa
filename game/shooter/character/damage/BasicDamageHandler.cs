/*
 * Hands damage that is left after protection, multiplier and filter to the health manager,
 * together with the hit where one is known.
 */
namespace Vantrel.Shooter;

/// <summary>Passes the damage that its collider takes on to the health manager.</summary>
public class BasicDamageHandler : DamageHandlerBase
{
    public override DamageResult AddDamage(float damage)
    {
        Log.Info("I'm getting damage");
        var result = base.AddDamage(damage);
        if (result is DamageResult.Standard or DamageResult.Critical)
            Log.Info("I'm getting damage 2");
        return result;
    }

    protected override bool Deliver(float damage, Hit? hit, IDamageSource? source)
    {
        if (hit is { } point)
            healthManager?.AddDamage(damage, m_Critical, source, point);
        else
            healthManager?.AddDamage(damage, m_Critical, source);
        // Without a health manager this is false, so the caller answers Ignored and reports no hit
        // to the attacker.
        return healthManager != null;
    }
}
