namespace Vantrel.Shooter;

/// <summary>A shape with the full shake inside it, fading to nothing over a distance around it.</summary>
public abstract class ShakeZone : Component, IShakeZone
{
    internal float m_Strength = 1f;
    internal float m_FalloffDistance = 5f;

    public float multiplier { get; set => field = Maths.Clamp01(value); } = 1f;

    public float GetStrengthAtPosition(Vector3 position) => m_Strength * multiplier * ShareAt(position);

    /// <summary>1 inside the shape, 0 beyond its reach.</summary>
    protected abstract float ShareAt(Vector3 position);

    protected float Falloff(float distance, float edge) => 1f - Maths.Share(MathF.Abs(distance) - edge, m_FalloffDistance);

    protected override void Validate() => m_Strength = Maths.Clamp(m_Strength, 0f, 10f);

    protected override void OnEnabled() => ShakeHandler.AddShaker(this);

    protected override void OnDisabled() => ShakeHandler.RemoveShaker(this);
}

public class SphereShakeZone : ShakeZone
{
    internal float m_InnerRadius = 5f;

    protected override float ShareAt(Vector3 position) => Falloff(Vector3.Distance(position, Transform.Position), m_InnerRadius);
}

/// <summary>A circle on the ground that reaches up and down without end.</summary>
public class CircleShakeZone : ShakeZone
{
    internal float m_InnerRadius = 5f;

    protected override float ShareAt(Vector3 position) =>
        Falloff(((position - Transform.Position) with { Y = 0f }).Length(), m_InnerRadius);
}

public class BoxShakeZone : ShakeZone
{
    internal Vector3 m_Size = Vector3.One;

    protected override float ShareAt(Vector3 position)
    {
        var (local, edge) = (Transform.PointToLocal(position), m_Size / 2f);
        return Falloff(local.X, edge.X) * Falloff(local.Y, edge.Y) * Falloff(local.Z, edge.Z);
    }
}

/// <summary>A rectangle on the ground that reaches up and down without end.</summary>
public class BoxShakeZone2D : ShakeZone
{
    internal Vector2 m_Size = Vector2.One;

    protected override float ShareAt(Vector3 position)
    {
        var (local, edge) = (Transform.PointToLocal(position), m_Size / 2f);
        return Falloff(local.X, edge.X) * Falloff(local.Z, edge.Y);
    }
}
