/*
 * Turns the character's speed into a cycle that grows by one per step interval, and plays a
 * surface clip at the feet each time it passes 1. Entry restarts the cycle, Update advances it,
 * and the save keeps it.
 */
namespace Vantrel.Shooter;

/// <summary>Footsteps that it paces itself, by the distance covered.</summary>
public sealed class FootstepAudioBehaviour : SurfaceProbeBehaviour
{
    private static readonly TolvSerializationKey k_CycleKey = new("cycle");

    internal float m_StepInterval = 3f; // metres
    internal float m_MinimumSpeed = 0.01f;
    internal float m_MaximumSpeed = 10f; // beyond it the steps get no faster

    private float m_StepCycle;
    private FpsSurfaceMaterial m_LastSurfaceId;

    public override void Validate()
    {
        LimitSpeeds(ref m_MinimumSpeed, ref m_MaximumSpeed);
        // The lower bound keeps the division in Update away from zero.
        m_StepInterval = Maths.Clamp(m_StepInterval, 0.1f, 10f);
    }

    public override void OnEnter() => m_StepCycle = 0f;

    public override void Update()
    {
        if (audioHandler == null || m_AudioData == null)
            return;

        var speed = characterController.velocity.Length();
        // At speed 6 and interval 3 the cycle gains 2 a second, a step every half second.
        if (speed > m_MinimumSpeed)
            m_StepCycle += MathF.Min(speed, m_MaximumSpeed) * Clock.StepTime / m_StepInterval;

        // A long update can owe several steps: 2.3 plays two and leaves 0.3.
        for (; m_StepCycle > 1f; m_StepCycle--)
        {
            // A ray that misses keeps the last material found.
            m_LastSurfaceId = GetGroundSurface() ?? m_LastSurfaceId;
            audioHandler.PlaySurfaceClip(m_AudioData, m_LastSurfaceId, FpsCharacterAudioSource.Feet);
        }
    }

    public override void WriteProperties(ITolvSerializer writer) => writer.WriteValue(k_CycleKey, m_StepCycle);

    // A damaged save must not ask for steps without end.
    public override void ReadProperties(ITolvDeserializer reader)
    {
        if (reader.TryReadValue(k_CycleKey, out float cycle) && cycle is >= 0f and <= 1f)
            m_StepCycle = cycle;
    }
}
