using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Workbench;

/// <summary>A wall with one panel of each material. A click fires at it.</summary>
internal sealed class ImpactRange : Component
{
    public const string Name = "Impacts";

    private const int k_Columns = 6;
    private const float k_Spacing = 0.62f;
    private const float k_UnitsPerMetre = 500f; // on the canvas, at the wall

    private static readonly uint[] s_PanelColors =
    [
        0xB8B2A6, 0x9A9C9F, 0xD6CCB9, 0x8A6A48, 0x5F8F45, 0x8C867C,
        0x8F5E34, 0x3F7FB0, 0x3A3D48, 0xD2A088, 0x7E858F, 0xA9AFB6,
        0x5F6670, 0x72777E, 0x7FA9BF, 0x3E7A58, 0xC2C6CB, 0xD8D8D0,
    ];

    public static readonly Shot[] Shots =
    [
        new("impacts", Name, range => FireAtEach(range, thenSeconds: 0.1f), Width: 1920, Height: 1080),
        new("impacts-holes", Name, range => FireAtEach(range, thenSeconds: 2f), Width: 1920, Height: 1080),
    ];

    private static IEnumerable<byte> Materials =>
        Enumerable.Range(0, FpsSurfaceMaterial.count).Select(material => (byte)material);

    public static IEnumerable<SceneObject> Build() =>
    [
        new("Light", components: [new Lighting { Direction = new(0.4f, -0.6f, 0.8f) }]),
        new("Eye", new Vector3(0f, 0f, -3f), components:
        [
            new Camera { FieldOfView = 39.6f, Background = Palette.Night },
            new SoundListener(),
            new ImpactRange(),
        ]) { Tag = Camera.MainTag },
        .. Panels(),
        Canvas("Names", Materials.Select(material => TagLabel("Name", FpsSurfaceMaterial.names[material],
            Centered(220f, 34f, PlaceOf(material).X * k_UnitsPerMetre, (0.24f - PlaceOf(material).Y) * k_UnitsPerMetre)))),
    ];

    protected override void OnFrame(float dt)
    {
        if (Input.WentDown(Key.MouseLeft))
            Fire(Require<Camera>().ScreenRay(Input.MousePosition));
    }

    private static Vector3 PlaceOf(byte material) =>
        new Vector3(material % k_Columns - 2.5f, 1f - material / k_Columns, 0f) * k_Spacing;

    /// <summary>All panels, about the origin.</summary>
    public static IEnumerable<SceneObject> Panels() => Materials.Select(Panel);

    private static SceneObject Panel(byte material)
    {
        var size = new Vector3(0.58f, 0.58f, 0.02f);
        return new SceneObject(FpsSurfaceMaterial.names[material], PlaceOf(material), components:
        [
            new MeshView { Mesh = Shapes.Box(size, Color.Hex(s_PanelColors[material])) },
            new BoxCollider { Size = size },
            new SimpleSurface { m_Surface = material },
        ]);
    }

    private static void Fire(Ray ray)
    {
        if (PhysicsExtensions.RaycastNonAllocSingle(ray, out var hit))
            SurfaceManager.ShowBulletHit(hit, ray.Direction, size: 1f);
    }

    private static void FireAtEach(Driver range, float thenSeconds)
    {
        var eye = Camera.Main!.Transform.Position;
        foreach (var material in Materials)
            Fire(new Ray(eye, (PlaceOf(material) - eye).Normalized));
        range.Run(thenSeconds);
    }
}
