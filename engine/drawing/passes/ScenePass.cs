/*
 * Runs the whole 3D frame. For each camera, Prepare collects and sorts the visible meshes and
 * draws the shadow maps, a surface is bound, Paint draws solid things and then see-through ones,
 * and FinishPass brings the picture to its target. The lists and the sight are shared between
 * these steps, so each Prepare must be followed by its Paint before the next. The caches are
 * cleaned once, after the last camera.
 */
namespace Vantrel.Engine;

/// <summary>Draws what the cameras see: those with a target first, then the one that fills the window.</summary>
internal sealed unsafe class ScenePass
{
    // What is in hand gets the front of the depth range to itself, and so lies before all of the world.
    private const double k_HandDepth = 0.05;

    // So that a shadow does not vanish the moment that its caster leaves the view.
    private const float k_ShadowMargin = 0.75f;

    private readonly MeshCache m_Cache = new();
    private readonly ShadowPass m_Shadows;
    private readonly MeshPass m_Meshes;
    private readonly EffectPass m_Effects = new();
    private readonly FinishPass m_Finish = new();
    private readonly Sight m_Sight = new();
    /// <summary>
    /// Filled by Prepare and emptied at the end of Paint.
    /// </summary>
    private readonly List<VisibleMesh> m_World = [];
    private readonly List<VisibleMesh> m_Hand = [];

    public ScenePass()
    {
        // Both passes share one cache, so a mesh drawn by either is uploaded once.
        m_Shadows = new(m_Cache);
        m_Meshes = new(m_Cache, m_Shadows);
    }

    /// <summary>Draws into the surface with this id, and leaves OpenGL as the 2D drawing expects it.</summary>
    public void Draw(int width, int height, uint window)
    {
        Gl.FrontFace(Gl.Clockwise);
        // Colours are expected to be already multiplied by their alpha.
        Gl.BlendFuncSeparate(Gl.One, Gl.OneMinusSourceAlpha, Gl.One, Gl.OneMinusSourceAlpha);

        for (var i = 0; i < Stage.Cameras.Count; i++) // those who hear of a picture may switch cameras
        {
            var camera = Stage.Cameras[i];
            if (camera.Target is not { } target)
                continue;
            Prepare(camera);
            // Must follow Prepare, which binds the shadow maps' own surfaces; otherwise Paint
            // would draw into one of those.
            var picture = m_Finish.Begin(target.Width, target.Height);
            Paint(camera);
            m_Finish.ToTexture(picture, target);
            camera.NoteDrawn();
        }
        // Only the last camera without a target is drawn. If there is none, the window's picture
        // is left alone.
        if (Stage.Cameras.FindLast(camera => camera.Target is null) is { } main)
        {
            Prepare(main);
            var edges = main.AntiAliasing ?? Quality.AntiAliasing;
            var picture = m_Finish.BeginWindow(edges);
            Paint(main);
            m_Finish.ToWindow(picture, window, width, height, edges);
            main.NoteDrawn();
        }

        m_Finish.EndFrame();
        m_Cache.EndFrame(keepsAny: Stage.Meshes.Count > 0);
        Gl.BindFramebuffer(Gl.Framebuffer, window);
        Gl.Viewport(0, 0, width, height);
        Gl.BindVertexArray(0);
        Gl.FrontFace(Gl.CounterClockwise);
        Gl.Enable(Gl.Blend);
    }

    private static void SetState(bool solid)
    {
        // See-through things are still tested against the depth of solid ones, but write none, or
        // they would cut holes into what is drawn behind them later.
        Gl.DepthMask(solid ? (byte)1 : (byte)0);
        Gl.Switch(Gl.Blend, !solid);
    }

    private void Prepare(Camera camera)
    {
        m_Sight.Aim(camera);
        foreach (var view in Stage.Meshes)
        {
            if (view.Mesh is not { } mesh)
                continue;
            var bounds = view.Bounds;
            var distance = Vector3.Distance(bounds.Center, m_Sight.Eye);
            var shown = distance > view.FarDistance ? view.FarMesh ?? mesh : mesh;
            // The last value is the distance to the far side of a sphere around the bounds: a
            // centre 10 m away and a diagonal of 3 m give 11.5.
            var visible = new VisibleMesh(view, shown, bounds, distance + bounds.Size.Length() / 2f);
            if (InHand.Holds(view))
                m_Hand.Add(visible);
            else if (m_Sight.Sees(view.CastsShadow && mesh.Skin is null ? bounds.Grown(k_ShadowMargin) : bounds))
                m_World.Add(AsFineAsSeen(visible));
        }
        m_World.Sort();

        Gl.Enable(Gl.DepthTest);
        Gl.Enable(Gl.CullFace);
        // Clearing and drawing a depth map both need depth writing, so this comes before the
        // shadows and the clear in Paint.
        SetState(solid: true);
        if (Quality.Shadows != ShadowQuality.None)
            m_Shadows.Draw(camera, m_World);
    }

    private VisibleMesh AsFineAsSeen(VisibleMesh visible)
    {
        var (nearest, scale) = (Vector3.Clamp(m_Sight.Eye, visible.Bounds.Min, visible.Bounds.Max), visible.View.Transform.Scale);
        // Turns a size in the world into one in the mesh's own units. Dividing by the largest
        // scale keeps enough detail along each axis: 0.02 at a scale of (1, 2, 1) becomes 0.01.
        var detail = m_Sight.FinestDetail(nearest) / MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        return visible with { Mesh = visible.Mesh.WithoutDetailsBelow(detail) };
    }

    private void Paint(Camera camera)
    {
        Gl.ClearColor(camera.Background.R, camera.Background.G, camera.Background.B, 1f);
        Gl.Clear(Gl.ColorBit | Gl.DepthBit);
        var showsHand = camera.Target is null;
        // Solid things in hand go first, so that the world behind them fails the depth test and
        // costs no shading. Among see-through things the hand comes last, because blending needs
        // the nearer on top.
        if (showsHand)
            PaintSolids(camera, inHand: true);
        PaintSolids(camera, inHand: false);

        SetState(solid: false);
        PaintSeeThrough(camera, inHand: false);
        if (showsHand)
            PaintSeeThrough(camera, inHand: true);

        m_World.Clear();
        m_Hand.Clear();
        // FinishPass draws its window triangle next, which must be neither depth-tested nor
        // blended.
        Gl.DepthRange(0, 1);
        Gl.DepthMask(1);
        Gl.Disable(Gl.DepthTest);
        Gl.Disable(Gl.Blend);
    }

    private void PaintSolids(Camera camera, bool inHand)
    {
        foreach (var visible in BeginMeshes(camera, inHand))
            m_Meshes.Draw(visible, seeThrough: false, inHand ? null : m_Sight);
    }

    private void PaintSeeThrough(Camera camera, bool inHand)
    {
        var meshes = BeginMeshes(camera, inHand);
        // Switched on each time, because the effects of an earlier call have left it off.
        Gl.Enable(Gl.CullFace);
        // Backwards through the order in which solid parts are drawn.
        for (var i = meshes.Count - 1; i >= 0; i--)
            m_Meshes.Draw(meshes[i], seeThrough: true, sight: null);
        Gl.Disable(Gl.CullFace);
        m_Effects.Draw(camera, inHand, m_Sight);
    }

    private List<VisibleMesh> BeginMeshes(Camera camera, bool inHand)
    {
        // The range also holds for the effects that follow the meshes, so those in hand stay in
        // front too.
        Gl.DepthRange(inHand ? 0 : k_HandDepth, inHand ? k_HandDepth : 1);
        m_Meshes.Begin(camera.WorldToClip(inHand), m_Sight.Eye);
        return inHand ? m_Hand : m_World;
    }
}
