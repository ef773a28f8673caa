/*
 * Compares the camera with the box each frame and swaps the fog of the first Lighting found, going
 * back to the values read on the first frame.
 */
namespace Vantrel.Levels;

/// <summary>Turns the scene's fog thick and blue while the camera is inside this object's box.</summary>
internal sealed class WaterHaze : Component
{
    private static readonly (Vector3 Color, float Density) s_Water = (Paint.Water.ToLinear().AsVector3() * 0.6f, 0.22f);

    private BoxCollider m_Box = null!;
    private Lighting? m_Lighting;
    private (Vector3 Color, float Density) m_Air;
    private bool m_WasInside;

    protected override void OnFirstFrame()
    {
        (m_Box, m_Lighting) = (Require<BoxCollider>(), Scenes.FindFirst<Lighting>());
        if (m_Lighting != null)
            m_Air = (m_Lighting.FogColor, m_Lighting.FogDensity);
    }

    protected override void OnLate(float dt)
    {
        if (m_Lighting == null || Camera.Main is not { } camera)
            return;
        // Measured from the box's centre in the object's own axes, so a turned box works too.
        var offset = Vector3.Abs(Transform.PointToLocal(camera.Transform.Position) - m_Box.Center);
        var inside = Vector3.LessThanAll(offset, m_Box.Size / 2f);
        // The air is put back once, on the first frame outside; later frames leave the fog alone.
        if (inside || m_WasInside)
            (m_Lighting.FogColor, m_Lighting.FogDensity) = inside ? s_Water : m_Air;
        m_WasInside = inside;
    }
}
