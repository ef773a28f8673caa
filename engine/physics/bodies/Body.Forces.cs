namespace Vantrel.Engine;

// Every push changes the velocity at once. Kinematic bodies ignore them all.
public sealed partial class Body
{
    public void AddForce(Vector3 force, ForceKind kind = ForceKind.Force) => Velocity += ImpulseOf(force, kind) / Mass;

    /// <summary>Pushes at a point in the world, which also spins the body.</summary>
    public void AddForceAt(Vector3 force, Vector3 point, ForceKind kind = ForceKind.Force)
    {
        if (Rigid is not null && !IsKinematic)
        {
            CatchUp();
            Rigid.ApplyImpulse(ImpulseOf(force, kind).ToJitter(), point.ToJitter());
        }
    }

    /// <summary>
    /// Pushes away from a centre, less with distance and not at all from the radius on; radius 0 reaches everywhere.
    /// </summary>
    /// <param name="force">The strength at the centre.</param>
    /// <param name="center">Where it explodes.</param>
    /// <param name="radius">How far it reaches.</param>
    /// <param name="lift">The push seems to come from so many metres lower, which throws things up.</param>
    /// <param name="kind">How the strength is meant.</param>
    public void AddExplosionForce(float force, Vector3 center, float radius, float lift = 0f, ForceKind kind = ForceKind.Force)
    {
        var offset = CenterOfMass - center;
        var share = radius > 0f ? MathF.Max(0f, 1f - offset.Length() / radius) : 1f;
        var away = offset + Vector3.UnitY * lift;
        AddForce((away == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(away)) * (force * share), kind);
    }

    private Vector3 ImpulseOf(Vector3 force, ForceKind kind) => force * kind switch
    {
        ForceKind.Force => Clock.StepTime,
        ForceKind.VelocityChange => Mass,
        ForceKind.Acceleration => Mass * Clock.StepTime,
        _ => 1f,
    };
}
