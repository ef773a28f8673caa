using Vantrel.Shooter;

namespace Vantrel.Survival;

/// <summary>Soldiers and blasts hurt only a health manager. This one hands that on to the <see cref="PlayerStats"/>.</summary>
public sealed class DamageRelay : BasicHealthManager
{
    public override void AddDamage(float damage, bool critical, IDamageSource? source) =>
        Require<PlayerStats>().ApplyDamage((int)MathF.Round(damage));
}
