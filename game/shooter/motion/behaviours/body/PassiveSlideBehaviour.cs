/*
 * Moves the controller's slope friction between the value found on entry and m_SlideFriction. Each
 * update judges the ground angle and the input and sets slideAmount to 0 or 1; the setter writes
 * the friction only when that is a change. Exit puts the entry friction back.
 */
namespace Vantrel.Shooter;

/// <summary>Lets a character that is given no input slip down steep ground.</summary>
public sealed class PassiveSlideBehaviour : MotionGraphBehaviour
{
    private static readonly TolvSerializationKey k_SlideKey = new("slide");
    private static readonly TolvSerializationKey k_EntryFrictionKey = new("entryFriction");

    internal FloatDataReference m_SlideAngle = 30f;
    internal float m_SlideFriction = 0.5f;

    private float m_SlideAmount;
    private float m_EntryFriction;

    /// <summary>0 grips as on entry, 1 slides. Nothing changes unless sliding has less friction.</summary>
    public float slideAmount
    {
        get => m_SlideAmount;
        set
        {
            if (value == m_SlideAmount || m_SlideFriction >= m_EntryFriction)
                return;
            m_SlideAmount = value;
            // With an entry friction of 1 and a slide friction of 0.5, an amount of 1 gives 0.5
            // and an amount of 0 gives 1.
            characterController.slopeFriction = Maths.LerpClamped(m_EntryFriction, m_SlideFriction, value);
        }
    }

    public override void OnEnter()
    {
        // Must come before slideAmount is set, as the setter compares and blends with it.
        m_EntryFriction = characterController.slopeFriction;
        slideAmount = 0f;
    }

    public override void Update()
    {
        var steep = Vector3.Angle(characterController.groundSurfaceNormal, characterController.up) > m_SlideAngle.value;
        // Input above 0.01 brings the grip back, however steep the ground.
        slideAmount = steep && controller.inputMoveScale <= 0.01f ? 1f : 0f;
    }

    public override void OnExit()
    {
        characterController.slopeFriction = m_EntryFriction;
        m_SlideAmount = -1f; // so that the next entry counts as a change
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        writer.WriteValue(k_SlideKey, m_SlideAmount);
        // The setter and OnExit both need this value, which otherwise only OnEnter fills.
        writer.WriteValue(k_EntryFrictionKey, m_EntryFriction);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        reader.Read(k_SlideKey, ref m_SlideAmount);
        reader.Read(k_EntryFrictionKey, ref m_EntryFriction);
    }
}
