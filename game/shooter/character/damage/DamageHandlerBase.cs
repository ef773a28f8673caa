namespace Vantrel.Shooter;

/// <summary>A part of something that can be hit, with its own multiplier. Its receivers sit on or above its object.</summary>
public abstract class DamageHandlerBase : Component, IDamageHandler
{
    internal float m_Multiplier = 1f;
    internal bool m_Critical;
    internal DamageFilter m_InDamageFilter = DamageFilter.AllDamageAllTeams;

    public IHealthManager? healthManager { get; set; }
    public DamageFilter inDamageFilter { get => m_InDamageFilter; set => m_InDamageFilter = value; }

    public virtual DamageResult AddDamage(float damage) => Take(damage, null, null);
    public virtual DamageResult AddDamage(float damage, IDamageSource? source) => Take(damage, null, source);
    public virtual DamageResult AddDamage(float damage, Hit hit) => Take(damage, hit, null);
    public virtual DamageResult AddDamage(float damage, Hit hit, IDamageSource? source) => Take(damage, hit, source);

    /// <summary>Lets whatever protects the part take its share. True when that leaves nothing.</summary>
    protected virtual bool Blocks(ref float damage, IDamageSource? source) => false;

    /// <summary>Passes on what has got through, multiplied. False when nobody is there to take it.</summary>
    protected abstract bool Deliver(float damage, Hit? hit, IDamageSource? source);

    protected override void OnCreated() => healthManager = GetInParents<IHealthManager>();

    // Protection is spent first, even on damage that the filter then refuses.
    private DamageResult Take(float damage, Hit? hit, IDamageSource? source)
    {
        if (!float.IsFinite(damage))
            return DamageResult.Ignored;
        if (Blocks(ref damage, source))
            return DamageResult.Blocked;

        damage *= m_Multiplier;
        if (m_Multiplier <= 0f || !m_InDamageFilter.CheckDamageCollision(source) || !Deliver(damage, hit, source))
            return DamageResult.Ignored;
        source.ReportHit(damage, m_Critical);
        return m_Critical ? DamageResult.Critical : DamageResult.Standard;
    }
}
