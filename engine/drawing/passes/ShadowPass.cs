using System.Runtime.CompilerServices;

namespace Vantrel.Engine;

/// <summary>
/// Draws the key light's two shadow maps: a large one of the fixed meshes, only when they or the light change, and in every
/// frame a small one of what moves in front of the camera.
/// </summary>
internal sealed unsafe class ShadowPass(MeshCache meshes)
{
    private const float k_FixedReach = 48f, k_FixedGrid = 16f, k_MovingReach = 14f, k_Depth = 80f; // metres

    private readonly ShaderProgram m_Program = new("shadow");
    private readonly Map m_Fixed = new(2048);
    private readonly Map m_Moving = new(1024);
    private (int Meshes, Matrix4x4 WorldToClip) m_FixedContent;

    public void Draw(Camera camera, List<VisibleMesh> visible)
    {
        var direction = Lighting.Current.Direction;
        var worldToLight = Matrix4x4.CreateFromQuaternion(Quaternion.Looking(direction, Vector3.Forward).Inverted);
        m_Program.Use();
        DrawFixed(worldToLight, Vector3.Transform(camera.Transform.Position, worldToLight));

        // Moved by whole texels, or the edges would crawl as the camera moves.
        var texel = 2f * k_MovingReach / m_Moving.Surface.Width;
        var middle = Vector3.Transform(camera.Transform.Position + camera.Transform.Forward * k_MovingReach * 0.7f, worldToLight);
        var region = Bounds.Around(Vector3.Round(middle / texel) * texel, new(2f * k_MovingReach, 2f * k_MovingReach, k_Depth));
        m_Moving.Begin(worldToLight * ToClip(region));
        foreach (var (view, _, bounds, _) in visible)
        {
            if (!view.IsFixed && Casts(view) && region.Touches(bounds.Transformed(worldToLight)))
                Cast(m_Moving, view, meshes[view.Mesh!].ShadowShape);
        }
    }

    /// <summary>Hands both maps to a shader that is in use.</summary>
    public void Apply(ShaderProgram program)
    {
        m_Fixed.Apply(program, 1, "fixedMap", "worldToFixedMap");
        m_Moving.Apply(program, 2, "movingMap", "worldToMovingMap");
    }

    private static bool Casts(MeshView view) =>
        view is { CastsShadow: true, Mesh: not null, Material: not { IsSeeThrough: true } };

    private static Matrix4x4 ToClip(Bounds region) =>
        Matrix4x4.CreateTranslation(-region.Center) * Matrix4x4.CreateScale(new Vector3(2f) / region.Size);

    private void DrawFixed(Matrix4x4 worldToLight, Vector3 eye)
    {
        Bounds? casters = null;
        var content = 0;
        foreach (var view in Stage.Meshes)
        {
            if (!view.IsFixed || !Casts(view))
                continue;
            var bounds = view.Bounds.Transformed(worldToLight);
            casters = casters?.Including(bounds) ?? bounds;
            content += HashCode.Combine(RuntimeHelpers.GetHashCode(view.Mesh), bounds);
        }

        // A level that fits into the map keeps it for good; in a wider one it follows the camera in large steps.
        var region = (casters ?? default).Grown(0.5f);
        if (MathF.Max(region.Size.X, region.Size.Y) > 2f * k_FixedReach)
            region = Bounds.Around(Vector3.Round(eye / k_FixedGrid) * k_FixedGrid,
                new(2f * k_FixedReach, 2f * k_FixedReach, 2f * k_Depth));

        var wanted = (content, worldToLight * ToClip(region));
        if (wanted == m_FixedContent)
            return;
        m_FixedContent = wanted;
        m_Fixed.Begin(m_FixedContent.WorldToClip);
        foreach (var view in Stage.Meshes)
        {
            if (view.IsFixed && Casts(view))
                Cast(m_Fixed, view, view.Mesh!);
        }
    }

    private void Cast(Map map, MeshView view, Mesh mesh)
    {
        var loaded = meshes[mesh];
        m_Program.Set("localToClip", loaded.Place(view) * map.WorldToClip);
        loaded.DrawWhole();
    }

    private sealed class Map(int size)
    {
        private const int k_Rim = 2; // texels

        public DrawSurface Surface { get; } = DrawSurface.ShadowMap(size);

        public Matrix4x4 WorldToClip { get; private set; }

        public void Begin(Matrix4x4 worldToClip)
        {
            WorldToClip = worldToClip;
            Surface.Bind();
            Gl.Clear(Gl.DepthBit);
            Gl.Viewport(k_Rim, k_Rim, size - 2 * k_Rim, size - 2 * k_Rim);
        }

        public void Apply(ShaderProgram program, int unit, string map, string matrix)
        {
            var inner = 0.5f - (float)k_Rim / size;
            Gl.BindTextureTo((uint)unit, Surface.Texture);
            program.Set(map, unit);
            program.Set(matrix, WorldToClip * Matrix4x4.CreateScale(inner, inner, 0.5f) * Matrix4x4.CreateTranslation(new(0.5f)));
        }
    }
}
