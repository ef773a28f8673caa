namespace Vantrel.Engine;

/// <summary>An sRGB colour with opacity, each from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    private const float k_Gamma = 2.2f;

    public static Color White => new(1f, 1f, 1f);

    public static Color Black => new(0f, 0f, 0f);

    public static Color Clear => default;

    /// <summary>As designers write it: <c>Color.Hex(0xE7C15A, 0.42f)</c>.</summary>
    public static Color Hex(uint rgb, float opacity = 1f) =>
        new((byte)(rgb >> 16) / 255f, (byte)(rgb >> 8) / 255f, (byte)rgb / 255f, opacity);

    public static Color FromLinear(Vector3 light) =>
        new(MathF.Pow(light.X, 1f / k_Gamma), MathF.Pow(light.Y, 1f / k_Gamma), MathF.Pow(light.Z, 1f / k_Gamma));

    /// <summary>The share is clamped to 0 to 1.</summary>
    public static Color Lerp(Color from, Color to, float share)
    {
        var mixed = Vector4.Lerp(from.ToVector(), to.ToVector(), Maths.Clamp01(share));
        return new Color(mixed.X, mixed.Y, mixed.Z, mixed.W);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Color WithAlpha(float opacity) => this with { A = opacity };

    public Color Clamped() => new(Maths.Clamp01(R), Maths.Clamp01(G), Maths.Clamp01(B), Maths.Clamp01(A));

    public Vector4 ToVector() => new(R, G, B, A);

    /// <summary>In amounts of light, as vertex colours and lighting count.</summary>
    public Vector4 ToLinear() => new(MathF.Pow(R, k_Gamma), MathF.Pow(G, k_Gamma), MathF.Pow(B, k_Gamma), A);
}
