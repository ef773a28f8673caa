namespace Vantrel.Mission;

/// <summary>Gives the scene the light of the floor that the camera is on, and changes it gradually on the stairs.</summary>
public sealed class FloorLighting : Component
{
    private const float k_EyeHeight = 1.7f;

    internal int[] m_Moods = [.. Enumerable.Range(0, FloorPlan.Count)]; // for each storey, the floor whose light it has

    private Lighting m_Lighting = null!;

    protected override void OnCreated() => m_Lighting = Require<Lighting>();

    protected override void OnLate(float dt)
    {
        var height = Camera.Main?.Transform.Position.Y ?? 0f;
        var storey = Maths.Clamp((height - k_EyeHeight) / FloorPlan.StoreyHeight, 0f, m_Moods.Length - 1);
        var (below, above) = (MoodOf((int)storey), MoodOf((int)MathF.Ceiling(storey)));
        var share = Maths.InverseLerp(0.3f, 0.7f, storey % 1f); // a jump or a crouch changes nothing

        var fog = Vector4.Lerp(new(below.Fog), new(above.Fog), share);
        m_Lighting.Direction = below.Direction;
        m_Lighting.Sky = Vector3.Lerp(below.Up, above.Up, share);
        m_Lighting.Ground = Vector3.Lerp(below.Down, above.Down, share);
        m_Lighting.Key = Vector3.Lerp(below.Key, above.Key, share);
        (m_Lighting.FogColor, m_Lighting.FogDensity) = (fog.AsVector3(), fog.W);
    }

    private FloorPlan.Mood MoodOf(int storey) => FloorPlan.Of(m_Moods[storey]).Lighting;
}
