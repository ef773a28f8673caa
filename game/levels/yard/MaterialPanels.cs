/*
 * Makes a wall of panels, one for each material number, with a coloured box, a collider and the
 * surface that a bullet meets. PlaceOf turns the number into a spot, so a panel can be found again
 * by its material.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>One panel of each material, in rows about the origin, to see and hear what a bullet does to it.</summary>
internal static class MaterialPanels
{
    private const int k_Columns = 6;
    private const float k_Spacing = 0.62f;

    /// <summary>
    /// Indexed by material, so it needs at least FpsSurfaceMaterial.count entries, or Panel throws.
    /// </summary>
    private static readonly uint[] s_Colors =
    [
        0xB8B2A6, 0x9A9C9F, 0xD6CCB9, 0x8A6A48, 0x5F8F45, 0x8C867C,
        0x8F5E34, 0x3F7FB0, 0x3A3D48, 0xD2A088, 0x7E858F, 0xA9AFB6,
        0x5F6670, 0x72777E, 0x7FA9BF, 0x3E7A58, 0xC2C6CB, 0xD8D8D0,
    ];

    public static IEnumerable<byte> Materials =>
        Enumerable.Range(0, FpsSurfaceMaterial.count).Select(material => (byte)material);

    public static IEnumerable<SceneObject> Build() => Materials.Select(Panel);

    /// <summary>
    /// The division is of whole numbers: material 8 lands in column 2 of row 1, at x = (2 - 2.5) *
    /// 0.62 = -0.31 and y = 0.
    /// </summary>
    public static Vector3 PlaceOf(byte material) =>
        new Vector3(material % k_Columns - 2.5f, 1f - material / k_Columns, 0f) * k_Spacing;

    private static SceneObject Panel(byte material)
    {
        var size = new Vector3(0.58f, 0.58f, 0.02f);
        return new SceneObject(FpsSurfaceMaterial.names[material], PlaceOf(material), components:
        [
            new MeshView { Mesh = Shapes.Box(size, Color.Hex(s_Colors[material])) },
            new BoxCollider { Size = size },
            new SimpleSurface { m_Surface = material },
        ]);
    }
}
