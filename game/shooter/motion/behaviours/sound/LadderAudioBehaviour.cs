/*
 * Plays rung sounds by the distance climbed along the ladder that the transform parameter holds.
 * OnEnter looks up the ladder and its surface, Update gathers distance into a cycle and plays a
 * sound when that passes 1, and OnExit lets the ladder go. The cycle is saved.
 */
namespace Vantrel.Shooter;

/// <summary>The sound of hands and feet on a ladder's rungs.</summary>
public sealed class LadderAudioBehaviour : MotionGraphBehaviour
{
    private static readonly TolvSerializationKey k_CycleKey = new("cycle");

    internal SurfaceAudioData? m_AudioData;
    internal TransformParameter? m_LadderTransform;
    internal float m_SpacingMultiplier = 3f; // rungs from one sound to the next
    internal float m_MinimumSpeed = 0.01f;

    private ILadder? m_Ladder;
    private FpsSurfaceMaterial m_Surface;
    private float m_StepCycle;

    public override void Validate()
    {
        m_SpacingMultiplier = Maths.Clamp(m_SpacingMultiplier, 0.1f, 10f);
        m_MinimumSpeed = Maths.Clamp(m_MinimumSpeed, 0f, 10f);
    }

    public override void OnEnter()
    {
        FindLadder();
        m_StepCycle = 0f;
    }

    public override void Update()
    {
        if (m_Ladder == null)
            FindLadder(); // a load enters the state before it fills the parameter
        // Rejects a missing ladder as well as a spacing that is not positive, which the division
        // below could not take.
        if (m_Ladder is not { spacing: > 0f })
            return;

        // Only motion along the ladder's up counts, and down counts like up.
        var speed = MathF.Abs(Vector3.Dot(characterController.velocity, m_Ladder.up));
        if (speed <= m_MinimumSpeed)
            return;

        // With rungs 0.3 apart and a multiplier of 3, one sound falls due every 0.9 of climbing.
        m_StepCycle += speed * Clock.StepTime / (m_Ladder.spacing * m_SpacingMultiplier);
        if (m_StepCycle <= 1f)
            return;

        // Taking off one instead of zeroing keeps the surplus for the next sound; an update plays
        // one at most.
        m_StepCycle--;
        controller.Get<ICharacterAudioHandler>()?.PlaySurfaceClip(m_AudioData, m_Surface, FpsCharacterAudioSource.Body);
    }

    public override void OnExit() => m_Ladder = null;

    public override void WriteProperties(ITolvSerializer writer) => writer.WriteValue(k_CycleKey, m_StepCycle);

    public override void ReadProperties(ITolvDeserializer reader) => reader.Read(k_CycleKey, ref m_StepCycle);

    private void FindLadder()
    {
        var ladder = m_LadderTransform?.value;
        m_Ladder = ladder?.Get<ILadder>();
        m_Surface = ladder?.Get<BaseSurface>()?.GetSurface() ?? FpsSurfaceMaterial.Default;
    }
}
