namespace Vantrel.Engine;

/// <summary>Draws meshes, each part with the leanest shader that it can do with.</summary>
internal sealed class MeshPass(MeshCache meshes, ShadowPass shadows)
{
    private const float k_FogOnGlow = 0.35f;

    private readonly Dictionary<Features, ShaderProgram> m_Programs = [];
    private readonly Vector4[] m_Lights = new Vector4[2 * NearestLights.Most];
    private readonly HashSet<Features> m_Prepared = [];
    private Features? m_InUse;
    private Matrix4x4 m_WorldToClip;
    private Vector3 m_Eye;

    /// <summary>The shader's switches, by their names in it.</summary>
    [Flags]
    private enum Features
    {
        None = 0,
        LIT = 1,
        TEXTURED = 2,
        POINT_LIGHTS = 4,
        SHADOWS = 8,
        SOFT_SHADOWS = 16,
    }

    private static Features LitFeatures => Quality.Shadows switch
    {
        ShadowQuality.None => Features.LIT,
        ShadowQuality.Plain => Features.LIT | Features.SHADOWS,
        _ => Features.LIT | Features.SHADOWS | Features.SOFT_SHADOWS,
    };

    public void Begin(Matrix4x4 worldToClip, Vector3 eye)
    {
        (m_WorldToClip, m_Eye, m_InUse) = (worldToClip, eye, null);
        m_Prepared.Clear();
    }

    /// <param name="visible">What to draw.</param>
    /// <param name="seeThrough">Which of its parts: the see-through ones or the others.</param>
    /// <param name="sight">Thins out large meshes; none for what is in hand.</param>
    public void Draw(in VisibleMesh visible, bool seeThrough, Sight? sight)
    {
        var (view, mesh, bounds, _) = visible;
        Matrix4x4? placed = null;
        for (var slot = 0; slot < mesh.Parts.Length; slot++)
        {
            var material = view.Material ?? mesh.Parts[slot].Material;
            if (material.IsSeeThrough != seeThrough)
                continue;

            var loaded = meshes[mesh];
            var localToWorld = placed ??= loaded.Place(view);
            var lights = material.Shading == Shading.Lit ? NearestLights.Pick(bounds, withBaked: !view.IsFixed, m_Lights) : 0;
            Paint(material, view.ValuesOrUnchanged(slot), lights).Set("localToWorld", localToWorld);
            if (sight is null)
                loaded.DrawPart(slot);
            else
                loaded.DrawVisible(slot, sight, localToWorld);
        }
    }

    private ShaderProgram Paint(Material material, MaterialValues values, int lights)
    {
        var program = Use((material.Shading == Shading.Lit ? LitFeatures : Features.None)
            | (lights > 0 ? Features.POINT_LIGHTS : Features.None)
            | (material.Texture is null ? Features.None : Features.TEXTURED));
        program.Set("tint", (material.Color * values.Tint).ToLinear());
        program.Set("fogShare", material.Shading switch { Shading.Lit => 1f, Shading.Glow => k_FogOnGlow, _ => 0f });
        program.Set("_Highlight", values.Highlight);
        program.Set("_Glow", values.Glow);
        if (material.Texture is not null)
            Gl.BindTextureTo(0, material.Texture.Id);
        if (lights > 0)
        {
            program.Set("lightCount", lights);
            program.Set("lights", m_Lights.AsSpan(0, 2 * lights));
        }
        return program;
    }

    private ShaderProgram Use(Features features)
    {
        if (!m_Programs.TryGetValue(features, out var program))
            m_Programs[features] = program = new("mesh", features.ToString().Split(", "));
        if (m_InUse != features)
            program.Use();
        m_InUse = features;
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
        return program;
    }
}
