/*
 * Bends a fading line by laying it anew through the positions of moving particles. Show emits them
 * along the shot, and Age widens the line and calls FollowParticles, so the line takes on their
 * drift frame by frame.
 */
namespace Vantrel.Shooter;

/// <summary>A tracer whose line runs through drifting particles, so that it curls and widens like smoke.</summary>
public class NoisyLineHitscanTrail : FadingLineTrail
{
    private const int k_LeastPoints = 10;
    private const int k_MaxPoints = 2048;

    internal float m_PointsPerMeter = 4f;
    internal int m_MaxPoints = 500;
    internal float m_EndSizeMultiplier = 3f;

    private ParticleEmitter m_ParticleSystem = null!;
    private float m_WidthMultiplier;

    public override void Show(Vector3 start, Vector3 end, float size, float duration)
    {
        base.Show(start, end, size, duration);
        m_WidthMultiplier = size;
        // Set before emitting, with both ends of the range equal, so that the particles last as
        // long as the fade.
        m_ParticleSystem.Lifetime = (duration, duration);
        // At 4 points per metre, 50 metres give 200 particles, while 200 metres would give 800 and
        // are held to 500.
        EmitAlong(start, end, m_PointsPerMeter, m_MaxPoints);
        FollowParticles();
    }

    protected override void Age()
    {
        base.Age();
        // With a size of 0.1 and a multiplier of 3, the width is 0.2 halfway and 0.3 at the end.
        m_LineRenderer.Width = m_WidthMultiplier * float.Lerp(1f, m_EndSizeMultiplier, Faded);
        FollowParticles();
    }

    protected override void Validate() => m_MaxPoints = Math.Clamp(m_MaxPoints, k_LeastPoints, k_MaxPoints);

    protected override void OnCreated()
    {
        base.OnCreated();
        m_ParticleSystem = Require<ParticleEmitter>();
        m_ParticleSystem.Capacity = m_MaxPoints;
    }

    private void FollowParticles()
    {
        m_LineRenderer.Points.Clear();
        foreach (ref readonly var particle in m_ParticleSystem.Particles)
            m_LineRenderer.Points.Add(particle.Position);
    }
}
