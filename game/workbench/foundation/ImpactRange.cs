/*
 * Builds a wall of material panels with their names and shows what a bullet does to each. Clicks
 * and scripted shots both end in Fire, which casts a ray and shows a hit where it lands, or does
 * nothing on a miss. The two shots differ only in how long they run afterwards.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;
using static Vantrel.Levels.MaterialPanels;

namespace Vantrel.Workbench;

/// <summary>A wall with one panel of each material. A click fires at it.</summary>
internal sealed class ImpactRange : Component
{
    public const string Name = "Impacts";

    /// <summary>
    /// Ties the labels to the camera: from 3 away, a height of 39.6 degrees spans 2 * 3 * tan(19.8)
    /// = 2.16, and 2.16 * 500 = 1080. A change to the eye's distance or field of view needs a new
    /// value here.
    /// </summary>
    private const float k_UnitsPerMetre = 500f; // on the canvas, at the wall

    public static readonly Shot[] Shots =
    [
        new("impacts", Name, range => FireAtEach(range, thenSeconds: 0.1f), Width: 1920, Height: 1080),
        new("impacts-holes", Name, range => FireAtEach(range, thenSeconds: 2f), Width: 1920, Height: 1080),
    ];

    public static IEnumerable<SceneObject> Build() =>
    [
        new("Light", components: [new Lighting { Direction = new(0.4f, -0.6f, 0.8f) }]),
        new("Eye", new Vector3(0f, 0f, -3f), components:
        [
            new Camera { FieldOfView = 39.6f, Background = Palette.Night },
            new SoundListener(),
            new ImpactRange(),
        ]) { Tag = Camera.MainTag },
        .. MaterialPanels.Build(),
        Canvas("Names", Materials.Select(material => TagLabel("Name", FpsSurfaceMaterial.names[material],
            Centered(220f, 34f, PlaceOf(material).X * k_UnitsPerMetre, (0.24f - PlaceOf(material).Y) * k_UnitsPerMetre)))),
    ];

    protected override void OnFrame(float dt)
    {
        if (Input.WentDown(Key.MouseLeft))
            Fire(Require<Camera>().ScreenRay(Input.MousePosition));
    }

    private static void Fire(Ray ray)
    {
        if (PhysicsExtensions.RaycastNonAllocSingle(ray, out var hit))
            SurfaceManager.ShowBulletHit(hit, ray.Direction, size: 1f);
    }

    private static void FireAtEach(Driver range, float thenSeconds)
    {
        var eye = Camera.Main!.Transform.Position;
        // All are fired before any time runs, so the marks have the same age in the picture.
        foreach (var material in Materials)
            Fire(new Ray(eye, (PlaceOf(material) - eye).Normalized));
        range.Run(thenSeconds);
    }
}
