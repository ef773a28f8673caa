namespace Vantrel.Engine;

/// <summary>Throws small pictures: chips, dust, smoke, sparks, bullet holes. Pairs are the limits of a random draw.</summary>
public sealed partial class ParticleEmitter : EffectView
{
    /// <summary>When there are this many, a new one takes the place of the oldest.</summary>
    public int Capacity = 128;

    /// <summary>Seconds for which one <see cref="Play"/> emits.</summary>
    public float Duration = 1f;

    public bool Loops;
    public bool PlaysOnEnable;

    /// <summary>Particles at the start of each <see cref="Play"/>.</summary>
    public int Burst;

    /// <summary>Particles a second while it plays.</summary>
    public float Rate;

    public ParticleSpace Space;
    public Transform? RelativeTo;

    public EmitterShape Shape;
    public float Radius;

    /// <summary>Degrees between the cone's axis and its side.</summary>
    public float Spread = 25f;

    public (float Min, float Max) Lifetime = (1f, 1f);
    public (float Min, float Max) Speed = (1f, 1f);
    public (float Min, float Max) Size = (0.1f, 0.1f);

    /// <summary>Degrees about its own forward axis, added to <see cref="Angles"/>.</summary>
    public (float Min, float Max) Roll;

    /// <summary>Degrees a second about its own forward axis.</summary>
    public (float Min, float Max) Spin;

    public Vector3 Angles;
    public Color Color = Color.White;
    public ParticleFacing Facing;

    /// <summary>The downward pull in metres a second squared.</summary>
    public float Gravity;

    /// <summary>The share of its speed that a particle loses in a second, roughly.</summary>
    public float Drag;

    /// <summary>Its size at the end of its life, as a multiple of that at the start.</summary>
    public float Growth = 1f;

    /// <summary>The last share of its life, in which it fades away.</summary>
    public float Fade = 0.5f;

    private Particle[] m_Particles = [];
    private int m_Count;
    private float m_Played;
    private float m_Owed; // the fraction of a particle that the rate has run up

    public bool IsPlaying { get; private set; }

    /// <summary>The live particles, the oldest first, to read and to change.</summary>
    public Span<Particle> Particles => m_Particles.AsSpan(0, m_Count);

    internal override bool MovesWithObject => Space != ParticleSpace.World;

    internal override bool IsEmpty => m_Count == 0;

    private Transform? Anchor => Space switch
    {
        ParticleSpace.Local => Transform,
        ParticleSpace.Relative when RelativeTo.Exists() => RelativeTo,
        _ => null,
    };

    /// <summary>Starts this emitter and those below it from the beginning.</summary>
    public void Play() => Each(Transform, emitter => emitter.Begin());

    /// <summary>Stops this emitter and those below it; their particles live on.</summary>
    public void Stop() => Each(Transform, emitter => emitter.IsPlaying = false);

    /// <summary>Removes the particles of this emitter and of those below it.</summary>
    public void Clear() => Each(Transform, emitter => emitter.m_Count = 0);

    public void Emit(int count)
    {
        count = Math.Clamp(count, 0, Capacity);
        if (m_Particles.Length < Capacity)
            Array.Resize(ref m_Particles, Capacity);

        var kept = Math.Min(m_Count, Capacity - count);
        Particles[^kept..].CopyTo(m_Particles);
        m_Count = kept;
        for (var i = 0; i < count; i++)
            m_Particles[m_Count++] = NewParticle((i + 0.5f) / count);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysOnEnable)
            Begin();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        (IsPlaying, m_Count) = (false, 0);
    }

    protected override void OnLate(float dt)
    {
        Move(dt);
        if (!IsPlaying)
            return;

        m_Owed += Rate * (Loops ? dt : MathF.Min(dt, Duration - m_Played));
        Emit((int)m_Owed);
        m_Owed %= 1f;
        m_Played += dt;
        IsPlaying = Loops || m_Played < Duration;
    }

    private static void Each(Transform top, Action<ParticleEmitter> act)
    {
        if (top.Object.Get<ParticleEmitter>() is { } emitter)
            act(emitter);
        for (var i = 0; i < top.Children.Count; i++)
            Each(top.Children[i], act);
    }

    private void Begin()
    {
        (IsPlaying, m_Played, m_Owed) = (true, 0f, 0f);
        Emit(Burst);
    }

    private void Move(float dt)
    {
        if (m_Count == 0)
            return;
        var fall = new Vector3(0f, -Gravity * dt, 0f);
        if (Anchor is { } anchor)
            fall = Vector3.TransformNormal(fall, anchor.WorldToLocal);
        var slowing = 1f / (1f + Drag * dt);

        var alive = 0;
        foreach (ref var particle in Particles)
        {
            particle.LifeLeft -= dt;
            particle.Velocity = (particle.Velocity + fall) * slowing;
            particle.Position += particle.Velocity * dt;
            particle.Angles += particle.Spin * dt;
            if (particle.LifeLeft > 0f)
                m_Particles[alive++] = particle;
        }
        m_Count = alive;
    }
}
