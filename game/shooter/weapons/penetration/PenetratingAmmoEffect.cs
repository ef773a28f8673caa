namespace Vantrel.Shooter;

/// <summary>Which effects a round has on what is too thick for it.</summary>
public enum OnFailToPenetrate
{
    InitialEffect,
    SecondHitEffect,
    Both,
}

/// <summary>A round that goes through one thin thing, whatever that is made of.</summary>
public abstract class PenetratingAmmoEffect : PassingAmmoEffect
{
    private const string k_Endless = "You want infinitely recursive bullet penetration? Are you insane??!?";

    internal BaseAmmoEffect? m_InitialHitEffect; // where it goes in
    internal BaseAmmoEffect? m_SecondHitEffect; // where it lands after that
    internal OnFailToPenetrate m_OnFailToPenetrate;
    internal float m_MaxPenetration = 0.15f;
    internal float m_MaxScatterAngle = 15f;
    internal float m_ExitEffectSize = 1f;

    public override bool isModuleValid => m_InitialHitEffect != null && m_SecondHitEffect != null;

    protected Vector3 DrawWayThrough(in Strike strike) => Scatter(strike.Direction, m_MaxScatterAngle, -strike.Hit.Normal);

    protected void FailToPenetrate(in Strike strike)
    {
        if (m_OnFailToPenetrate != OnFailToPenetrate.SecondHitEffect)
            strike.HandTo(m_InitialHitEffect);
        if (m_OnFailToPenetrate != OnFailToPenetrate.InitialEffect)
            strike.HandTo(m_SecondHitEffect);
    }

    protected override void Validate()
    {
        RefuseItself(ref m_InitialHitEffect, k_Endless);
        RefuseItself(ref m_SecondHitEffect, k_Endless);
        m_MaxPenetration = Maths.Clamp(m_MaxPenetration, 0.01f, 1f);
        m_MaxScatterAngle = Maths.Clamp(m_MaxScatterAngle, 0f, 45f);
        m_ExitEffectSize = MathF.Max(0f, m_ExitEffectSize);
    }
}
