/*
 * Builds a level's daylight as one object that carries the lighting and a dome for the sky. Dome
 * joins each entry of s_Sky to the one before it with a ring of faces, and the colours at their
 * corners make the gradient. Haze colours both the fog and the sky at the horizon, so distant
 * things fade into what lies behind them.
 */
namespace Vantrel.Levels;

/// <summary>A clear afternoon: the sun, a sky that pales towards the horizon, and haze of the horizon's colour.</summary>
internal static class Daylight
{
    /// <summary>Of the sky at the horizon.</summary>
    public static readonly Color Haze = Color.Hex(0xD9E0E4);

    private const float k_Radius = 700f;
    private const int k_Sides = 16;

    /// <summary>
    /// Dome joins neighbours, so the angles must keep rising.
    /// </summary>
    private static readonly (float Degrees, Color Color)[] s_Sky = // from the ground up
    [
        (-90f, Haze),
        (  0f, Haze),
        (  6f, Color.Hex(0xB9D2EA)),
        ( 20f, Color.Hex(0x86B2E4)),
        ( 50f, Color.Hex(0x5A8ED6)),
        ( 90f, Color.Hex(0x4A7CCA)),
    ];

    public static SceneObject Create() =>
        new("Daylight", components:
        [
            new Lighting
            {
                Sky = new(0.54f, 0.58f, 0.66f),
                Ground = new(0.56f, 0.5f, 0.42f), // thrown back by the pale stone
                Direction = new(0.45f, -1f, 0.55f),
                FogColor = Haze.ToLinear().AsVector3(),
                FogDensity = 0.003f,
            },
            new MeshView { Mesh = Dome(), IsFixed = true, CastsShadow = false },
        ]);

    private static Mesh Dome()
    {
        static Vertex Corner(int ring, int side)
        {
            // Side 16 comes out at 360 degrees, the direction of side 0, so the last face closes
            // the ring without wrapping the index.
            var outwards = Quaternion.FromAngles(-s_Sky[ring].Degrees, side * 360f / k_Sides, 0f) * Vector3.Forward;
            return new(outwards * k_Radius, -outwards, s_Sky[ring].Color.ToLinear());
        }

        var dome = new MeshBuilder();
        for (var ring = 1; ring < s_Sky.Length; ring++)
        {
            for (var side = 0; side < k_Sides; side++)
            {
                dome.AddFace(Material.Backdrop,
                    Corner(ring - 1, side), Corner(ring, side), Corner(ring, side + 1), Corner(ring - 1, side + 1));
            }
        }
        return dome.Build();
    }
}
