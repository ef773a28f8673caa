namespace Vantrel.Engine;

/// <summary>One live particle. Position and velocity are in its emitter's space, angles in degrees.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public Vector3 Angles;

    /// <summary>Degrees a second.</summary>
    public Vector3 Spin;

    public float Size;
    public Color Color;
    public float Lifetime;

    /// <summary>Seconds; at 0 or less it is gone.</summary>
    public float LifeLeft;
}

/// <summary>What the particles of an emitter move along with.</summary>
public enum ParticleSpace
{
    World,
    Local,

    /// <summary>The emitter's <see cref="ParticleEmitter.RelativeTo"/>.</summary>
    Relative,
}

/// <summary>Where particles are born and which way they leave.</summary>
public enum EmitterShape
{
    /// <summary>From a disc, forward within the spread.</summary>
    Cone,

    /// <summary>From inside a ball, outwards.</summary>
    Ball,

    /// <summary>
    /// Evenly and in order along the forward axis, from the radius behind to the radius ahead; they leave sideways.
    /// </summary>
    Line,
}

public enum ParticleFacing
{
    Camera,

    /// <summary>Drawn out along its velocity: a spark.</summary>
    Motion,

    /// <summary>Square to the forward axis of its own angles: a decal.</summary>
    Angles,
}
