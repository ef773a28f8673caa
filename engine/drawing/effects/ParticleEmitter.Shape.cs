/*
 * Gives new particles their first values and turns the live ones into quads. Emit has NewParticle
 * draw each particle in the emitter's own axes and store it in the space of Anchor, or in the
 * world when there is none. Build takes it from there to the world through the same Anchor, so a
 * change of Space while particles live makes them jump.
 */
namespace Vantrel.Engine;

// Where a particle is born and how it looks.
public sealed partial class ParticleEmitter
{
    private const float k_StreakSeconds = 0.02f;

    internal override void Build(QuadBatch quads)
    {
        var toWorld = Anchor?.LocalToWorld ?? Matrix4x4.Identity;
        var frame = Facing == ParticleFacing.Angles ? Anchor?.Rotation ?? Quaternion.Identity : quads.EyeRotation;
        foreach (ref readonly var particle in Particles)
        {
            // A caller can end a particle through the Particles span, and it stays there until the
            // next Move.
            if (particle.LifeLeft <= 0f)
                continue;
            var left = particle.LifeLeft / particle.Lifetime;
            // The share left falls from 1 to 0, and its square makes the growth quickest at first:
            // with Growth 3, half a life gives 2.5 times the size.
            var half = particle.Size * float.Lerp(Growth, 1f, left * left) / 2f;
            // With Fade 0.5, a quarter of the life left gives half the alpha.
            var color = particle.Color with { A = particle.Color.A * (left < Fade ? left / Fade : 1f) };
            var at = Vector3.Transform(particle.Position, toWorld);

            if (Facing == ParticleFacing.Motion)
            {
                var velocity = Vector3.TransformNormal(particle.Velocity, toWorld);
                var along = velocity.Normalized * half + velocity * k_StreakSeconds / 2f;
                quads.Add(at, along, quads.Across(velocity, at) * half, color);
            }
            else
            {
                var rotation = frame * Quaternion.FromAngles(particle.Angles);
                quads.Add(at, rotation * Vector3.Right * half, rotation * Vector3.Up * half, color);
            }
        }
    }

    private static float Draw((float Min, float Max) range) =>
        range.Min == range.Max ? range.Min : Chance.Range(range.Min, range.Max);

    private static Vector3 Direction(float leastForward)
    {
        // An even draw of the forward part spreads directions evenly over the sphere, so that they
        // do not crowd at the axis.
        var forward = Chance.Range(leastForward, 1f);
        return Sideways() * MathF.Sqrt(1f - forward * forward) + Vector3.UnitZ * forward;
    }

    private static Vector3 Sideways()
    {
        var (sin, cos) = MathF.SinCos(Chance.Range(0f, MathF.Tau));
        return new(cos, sin, 0f);
    }

    /// <param name="share">Its place, from 0 to 1, among those that are emitted together.</param>
    private Particle NewParticle(float share)
    {
        var direction = Shape switch
        {
            EmitterShape.Cone => Direction(MathF.Cos(float.DegreesToRadians(Spread))),
            EmitterShape.Ball => Direction(-1f),
            _ => Sideways(),
        };
        // The roots spread births evenly over disc and ball, which would else crowd at the centre.
        // On a line, four particles get -0.75, -0.25, 0.25 and 0.75 of the radius.
        var position = Radius * Shape switch
        {
            EmitterShape.Cone => Sideways() * MathF.Sqrt(Chance.Value()),
            EmitterShape.Ball => direction * MathF.Cbrt(Chance.Value()),
            _ => Vector3.UnitZ * (2f * share - 1f),
        };

        var toSpace = Anchor is { } anchor ? Transform.LocalToWorld * anchor.WorldToLocal : Transform.LocalToWorld;
        var lifetime = Draw(Lifetime);
        return new()
        {
            Position = Vector3.Transform(position, toSpace),
            Velocity = Vector3.TransformNormal(direction * Draw(Speed), toSpace),
            Angles = Angles + Vector3.UnitZ * Draw(Roll),
            Spin = Vector3.UnitZ * Draw(Spin),
            Size = Draw(Size),
            Color = Color,
            Lifetime = lifetime,
            LifeLeft = lifetime,
        };
    }
}
