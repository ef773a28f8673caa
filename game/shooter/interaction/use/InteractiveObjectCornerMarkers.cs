namespace Vantrel.Shooter;

/// <summary>Puts brackets on the corners of a usable thing's boxes while the player looks at it.</summary>
public class InteractiveObjectCornerMarkers : Component
{
    // A bracket's arms lie along its own three axes; the angles turn them onto the edges that meet in its corner.
    private static readonly (Vector3 Side, Vector3 Angles)[] s_Corners =
    [
        (new( 1,  1,  1), new(90, 180, 0)),
        (new(-1,  1,  1), new(90,  90, 0)),
        (new(-1, -1,  1), new( 0,  90, 0)),
        (new( 1, -1,  1), new( 0, 180, 0)),
        (new( 1,  1, -1), new(90, -90, 0)),
        (new(-1,  1, -1), new(90,   0, 0)),
        (new(-1, -1, -1), new( 0,   0, 0)),
        (new( 1, -1, -1), new( 0, -90, 0)),
    ];

    internal BoxCollider?[] m_BoxColliders = []; // none: all on and below the object
    internal SceneObject? m_CornerObject; // none: a golden one

    private SceneObject[] m_Corners = [];

    public void Show() => Array.ForEach(m_Corners, corner => corner.Active = true);

    public void Hide() => Array.ForEach(m_Corners, corner => corner.Active = false);

    protected override void Validate()
    {
        m_CornerObject ??= GoldenBracket();
        if (m_BoxColliders.Length == 0)
            m_BoxColliders = [.. GetAllInChildren<BoxCollider>([], includeInactive: true)];
    }

    protected override void OnFirstFrame()
    {
        var usable = Require<IInteractiveObject>();
        usable.onCursorEnter += Show;
        usable.onCursorExit += Hide;
        m_Corners = [.. from box in m_BoxColliders where box.Exists() from corner in s_Corners select Bracket(box, corner)];
        Hide();
    }

    private static SceneObject GoldenBracket()
    {
        const float length = 0.1f, thickness = 0.012f;
        var (bracket, gold) = (new MeshBuilder(), new Material { Color = Palette.PaleGold, Shading = Shading.Glow });
        foreach (var axis in (Vector3[])[Vector3.Right, Vector3.Up, Vector3.Forward])
        {
            var arm = Shapes.Box(new Vector3(thickness) + axis * length, Color.White);
            bracket.Add(arm, Matrix4x4.CreateTranslation(axis * length / 2f), gold);
        }
        return new SceneObject("Corner", components: [new MeshView { Mesh = bracket.Build(), CastsShadow = false }]);
    }

    private SceneObject Bracket(BoxCollider box, (Vector3 Side, Vector3 Angles) corner)
    {
        var bracket = m_CornerObject!.Spawn(box.Transform).Transform;
        bracket.SetLocalPose(box.Center + corner.Side * box.Size / 2f, Quaternion.FromAngles(corner.Angles));

        // It keeps its size however the box is stretched.
        bracket.LocalScale = Vector3.One / Vector3.Abs(bracket.LocalRotation.Inverted * box.Transform.Scale);
        return bracket.Object;
    }
}
