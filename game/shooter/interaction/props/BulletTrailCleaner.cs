namespace Vantrel.Shooter;

/// <summary>Keeps a pooled projectile's trail to its flight: no line from its last one, and none across a teleport.</summary>
public sealed class BulletTrailCleaner : Component
{
    internal float m_EmitDelay; // seconds of flight without a trail

    private TrailView m_Trail = null!;
    private State m_State;
    private float m_Timer;

    public enum State
    {
        Start,
        Flying,
        Impacted,
        Disabled,
    }

    protected override void OnCreated()
    {
        m_Trail = Require<TrailView>();
        if (GetInParents<IProjectile>() is not { } projectile)
            return;
        projectile.onTeleported += m_Trail.Clear;
        projectile.onHit += () => (m_State, m_Timer) = (State.Impacted, m_Trail.Lifetime);
    }

    protected override void OnEnabled() => Wipe(State.Start);

    protected override void OnFrame(float dt)
    {
        if (m_State == State.Start)
        {
            if (m_Timer > m_EmitDelay)
                (m_State, m_Trail.IsEmitting) = (State.Flying, true);
            m_Timer += dt;
        }
        else if (m_State == State.Impacted && (m_Timer -= dt) <= 0f)
        {
            Wipe(State.Disabled);
        }
    }

    private void Wipe(State next)
    {
        (m_State, m_Timer, m_Trail.IsEmitting) = (next, 0f, false);
        m_Trail.Clear();
    }
}
