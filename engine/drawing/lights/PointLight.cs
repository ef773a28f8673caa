namespace Vantrel.Engine;

/// <summary>Light from a point, all round or in a cone, without shadows. Each mesh takes the four that reach it best.</summary>
public sealed class PointLight : Component
{
    public Color Color = Color.White;
    public float Intensity = 1f;

    /// <summary>Metres at which it has faded to nothing.</summary>
    public float Range = 5f;

    /// <summary>
    /// A lamp whose light is in the vertex colours of the fixed meshes already, so that it lights only the others.
    /// </summary>
    public bool IsBaked;

    /// <summary>Degrees from side to side of a cone along its object's forward axis. At 0 it shines all round.</summary>
    public float ConeAngle;

    /// <summary>The outer share of the cone's angle, in which the light fades away.</summary>
    public float ConeSoftness = 0.5f;

    internal bool HasCone => ConeAngle > 0f;

    /// <summary>Its dot product with (a direction from the light, 1) is 0 on the rim and 1 where the fading begins.</summary>
    internal Vector4 Cone
    {
        get
        {
            if (!HasCone)
                return Vector4.UnitW;

            var rim = Maths.Cos(ConeAngle / 2f);
            var core = Maths.Cos(ConeAngle / 2f * (1f - Maths.Clamp01(ConeSoftness)));
            return new Vector4(Transform.Forward, -rim) / MathF.Max(core - rim, 1e-4f);
        }
    }

    protected override void OnEnabled() => Stage.Lights.Add(this);

    protected override void OnDisabled() => Stage.Lights.Remove(this);
}
