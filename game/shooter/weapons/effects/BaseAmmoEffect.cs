/*
 * Gives ammunition effects their shared ways to deal damage and to push what was struck. A
 * subclass implements Hit and calls Damage and Push from it. Both ignore amounts of zero or less.
 */
namespace Vantrel.Shooter;

/// <summary>What a round does where it lands.</summary>
public abstract class BaseAmmoEffect : Component, IAmmoEffect, IFirearmModuleValidity
{
    /// <summary>
    /// Filled and emptied within each call of Damage, so that a hit needs no new list and no
    /// handler is held on to.
    /// </summary>
    private static readonly List<IDamageHandler> s_DamageHandlers = new(4);

    internal DamageType m_DamageType = DamageType.Default;

    public DamageType damageType => m_DamageType;
    public virtual bool isModuleValid => true;

    public abstract void Hit(Hit hit, Vector3 rayDirection, float totalDistance, float speed, IDamageSource? damageSource);

    /// <summary>Hands the damage to every handler on the collider.</summary>
    protected static void Damage(Hit hit, float damage, IDamageSource? source)
    {
        if (damage <= 0f)
            return;

        hit.Collider.GetAll(s_DamageHandlers);
        for (var i = 0; i < s_DamageHandlers.Count; i++)
            s_DamageHandlers[i].AddDamage(damage, hit, source);
        s_DamageHandlers.Clear();
    }

    protected static void Push(Hit hit, Vector3 direction, float force)
    {
        if (force <= 0f)
            return;

        // A handler on the collider takes the push in place of the body; with neither, nothing is
        // pushed.
        if (hit.Collider.Get<IImpactHandler>() is { } handler)
            handler.HandlePointImpact(hit.Point, direction * force);
        else
            hit.Body?.AddForceAt(direction * force, hit.Point, ForceKind.Impulse);
    }
}
