/*
 * Draws the parts of meshes with variants of one shader, each made on first use from a set of
 * Features. Begin must come before Draw whenever the camera's matrix changes or another pass has
 * used its own shader. Draw then picks the lights for a part, Paint derives the features and sends
 * the part's values, and Use switches to the variant. Values that hold for a whole Begin are sent
 * once to each variant. The light arrays and the triangle choice are shared scratch space,
 * overwritten from part to part.
 */
namespace Vantrel.Engine;

/// <summary>Draws meshes, each part with the leanest shader that it can do with.</summary>
internal sealed class MeshPass(MeshCache meshes, ShadowPass shadows)
{
    private const float k_FogOnGlow = 0.35f;
    private const int k_LensUnit = 3; // after the material's picture and the two shadow maps

    /// <summary>
    /// Kept across frames, so that a combination is compiled once.
    /// </summary>
    private readonly Dictionary<Features, ShaderProgram> m_Programs = [];
    /// <summary>
    /// NearestLights.Pick fills both arrays and Look carries only the count, so a part must be
    /// painted before the next Pick.
    /// </summary>
    private readonly Vector4[] m_Lights = new Vector4[2 * NearestLights.Most];
    private readonly Vector4[] m_Cones = new Vector4[NearestLights.Most];
    /// <summary>
    /// The variants that have had the matrix, eye, lighting and shadow maps since the last Begin.
    /// </summary>
    private readonly HashSet<Features> m_Prepared = [];
    private readonly TriangleChoice m_Choice = new();
    /// <summary>
    /// Null at first, so the first Begin warms up; a change of shadow quality does so again,
    /// because it leads to other variants.
    /// </summary>
    private ShadowQuality? m_WarmedUpFor;
    private ShadowQuality? m_ConesAndLensesWarmedUpFor;
    private Features? m_InUse;
    private Matrix4x4 m_WorldToClip;
    private Vector3 m_Eye;

    /// <summary>The shader's switches, by their names in it.</summary>
    [Flags]
    private enum Features
    {
        /// <summary>
        /// The names reach the shader through ToString, so renaming a member changes which switch
        /// is set. Each value needs a bit of its own.
        /// </summary>
        None = 0,
        LIT = 1,
        TEXTURED = 2,
        POINT_LIGHTS = 4,
        SHADOWS = 8,
        SOFT_SHADOWS = 16,
        CONES = 32,
        LENS = 64,
    }

    /// <summary>
    /// SOFT_SHADOWS comes only together with SHADOWS, so Use need only test for the latter.
    /// </summary>
    private static Features ShadowFeatures => Quality.Shadows switch
    {
        ShadowQuality.None => Features.None,
        ShadowQuality.Plain => Features.SHADOWS,
        _ => Features.SHADOWS | Features.SOFT_SHADOWS,
    };

    /// <summary>
    /// Forgets the shader in use, as other passes have bound theirs since, and marks all variants
    /// as unprepared, so that they get the new matrix. Both happen before the warm-up, which draws
    /// through Use.
    /// </summary>
    public void Begin(Matrix4x4 worldToClip, Vector3 eye)
    {
        (m_WorldToClip, m_Eye, m_InUse) = (worldToClip, eye, null);
        m_Prepared.Clear();
        if (m_WarmedUpFor != Quality.Shadows)
            WarmUp();
        if (m_ConesAndLensesWarmedUpFor != Quality.Shadows && Stage.Announcements.Count > 0)
            WarmUpConesAndLenses();
    }

    /// <param name="visible">What to draw.</param>
    /// <param name="seeThrough">Which of its parts: the see-through ones or the others.</param>
    /// <param name="sight">Thins out large meshes; none for what is in hand.</param>
    public void Draw(in VisibleMesh visible, bool seeThrough, Sight? sight)
    {
        var (view, mesh, bounds, _) = visible;
        // Placed at most once for all parts, and only if one is drawn, because Place bends and
        // uploads the vertices of a skinned mesh.
        Matrix4x4? placed = null;
        for (var slot = 0; slot < mesh.Parts.Length; slot++)
        {
            // The view's own material replaces those of all parts.
            var material = view.Material ?? mesh.Parts[slot].Material;
            if (material.IsSeeThrough != seeThrough || mesh.Parts[slot].Indices.Length == 0)
                continue;

            var loaded = meshes[mesh];
            var localToWorld = placed ??= loaded.Place(view);
            var isLit = material.Shading == Shading.Lit;
            // Fixed meshes leave out baked lights, which their vertex colours can already hold.
            var lights = isLit ? NearestLights.Pick(bounds, withBaked: !view.IsFixed, m_Lights, m_Cones) : 0;
            var look = new Look(material, view.ValuesOrUnchanged(slot), lights, localToWorld);
            var shadowed = isLit && view.TakesShadow ? ShadowFeatures : Features.None;
            // Things in hand, see-through parts and meshes without chunks are drawn whole.
            if (sight is null || mesh.Chunks is null)
            {
                Paint(look, shadowed);
                loaded.DrawPart(slot);
                continue;
            }

            // The cheaper triangles go first, and spare the work on the dearer ones that they hide.
            var towardsKey = shadowed == Features.None ? Vector3.Zero : -Lighting.Current.Direction;
            mesh.Chunks[slot].Select(sight, localToWorld, towardsKey, m_Choice);
            // Triangles turned away from the key light get none of it, so looking up its shadow
            // would change nothing. Both lists must be drawn before the next Select reuses them.
            DrawChosen(loaded, m_Choice.TurnedAway, look, Features.None);
            DrawChosen(loaded, m_Choice.FacingKey, look, shadowed);
        }
    }

    // Drivers finish a shader only when it first draws, which must not be in the light of the first muzzle flash.
    private void WarmUp()
    {
        m_WarmedUpFor = Quality.Shadows;
        DrawSpecks(Features.None, Features.POINT_LIGHTS, ShadowFeatures, ShadowFeatures | Features.POINT_LIGHTS);
    }

    // A lens is too small to have triangles that are spared the shadows. The kind of its picture counts for the driver too.
    private void WarmUpConesAndLenses()
    {
        m_ConesAndLensesWarmedUpFor = Quality.Shadows;
        var (cone, lens) = (Features.POINT_LIGHTS | Features.CONES, ShadowFeatures | Features.LENS);
        // The lens variants read from this unit, so it needs a picture even though no material has
        // set one.
        Gl.BindTextureTo(k_LensUnit, Texture.Blank(2, 2).Id);
        DrawSpecks(cone, cone | ShadowFeatures, lens, lens | Features.POINT_LIGHTS);
    }

    private void DrawSpecks(params ReadOnlySpan<Features> extras)
    {
        // A box of size zero has all corners in one point, so the draw reaches the driver but
        // covers no pixels.
        var speck = meshes[Shapes.Box(Vector3.Zero, Color.White)];
        foreach (var extra in extras)
        {
            Use(Features.LIT | extra);
            speck.DrawWhole();
        }
    }

    private void DrawChosen(LoadedMesh mesh, List<int> indices, in Look look, Features shadowed)
    {
        // Spares a change of shader and its values when there is nothing to draw.
        if (indices.Count == 0)
            return;
        Paint(look, shadowed);
        mesh.Draw(indices);
    }

    private void Paint(in Look look, Features shadowed)
    {
        var (material, values, lights, localToWorld) = look;
        // A cone of (0, 0, 0, 1) counts as none; one other value among the picked lights is enough
        // for CONES. With no lights the span is empty and this is false.
        var hasCones = m_Cones.AsSpan(0, lights).ContainsAnyExcept(Vector4.UnitW);
        // For example, a lit, textured part under plain shadows, with no lights or lens near it,
        // gets 1 + 2 + 8 = 11.
        var program = Use(shadowed
            | (hasCones ? Features.CONES : Features.None)
            | (values.Lens is null ? Features.None : Features.LENS)
            | (material.Shading == Shading.Lit ? Features.LIT : Features.None)
            | (lights > 0 ? Features.POINT_LIGHTS : Features.None)
            | (material.Texture is null ? Features.None : Features.TEXTURED));
        program.Set("localToWorld", localToWorld);
        program.Set("tint", (material.Color * values.Tint).ToLinear());
        program.Set("fogShare", material.Shading switch { Shading.Lit => 1f, Shading.Glow => k_FogOnGlow, _ => 0f });
        program.Set("_Highlight", values.Highlight);
        program.Set("_Glow", values.Glow);
        if (material.Texture is not null)
            Gl.BindTextureTo(0, material.Texture.Id);
        if (lights > 0)
        {
            program.Set("lightCount", lights);
            // Two vectors for each light, so 3 lights send 6 and leave stale entries out.
            program.Set("lights", m_Lights.AsSpan(0, 2 * lights));
        }

        if (hasCones)
            program.Set("cones", m_Cones.AsSpan(0, lights));
        if (values.Lens is { } lens)
        {
            Gl.BindTextureTo(k_LensUnit, lens.Picture.Id);
            program.Set("lensOpacity", lens.Opacity);
            program.Set("lensRing", new Vector4(lens.Parallax, lens.Ring, lens.Softness));
        }
    }

    private ShaderProgram Use(Features features)
    {
        // Several flags print as "LIT, SHADOWS", which is split into one name for each switch.
        if (!m_Programs.TryGetValue(features, out var program))
            m_Programs[features] = program = new("mesh", features.ToString().Split(", "));
        if (m_InUse != features)
            program.Use();
        m_InUse = features;
        // A shader keeps its values while others are in use, so a variant that was prepared since
        // Begin needs none of the following again.
        if (!m_Prepared.Add(features))
            return program;

        var lighting = Lighting.Current;
        program.Set("worldToClip", m_WorldToClip);
        program.Set("eye", m_Eye);
        program.Set("fog", new Vector4(lighting.FogColor, lighting.FogDensity));
        program.Set("skyLight", lighting.Sky);
        program.Set("groundLight", lighting.Ground);
        program.Set("keyLight", lighting.Key);
        program.Set("towardsKey", -lighting.Direction.Normalized);
        if (features.HasFlag(Features.SHADOWS))
            shadows.Apply(program);
        // Tells the shader only the unit; Paint binds the picture there for each part.
        if (features.HasFlag(Features.LENS))
            program.Set("lensPicture", k_LensUnit);
        return program;
    }

    /// <summary>What the shader is told about one part of one mesh.</summary>
    private readonly record struct Look(Material Material, MaterialValues Values, int Lights, Matrix4x4 LocalToWorld);
}
