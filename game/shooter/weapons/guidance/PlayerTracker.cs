/*
 * Counts a delay down in the missile's steps and only then reports the player's character as the
 * target. The character is taken on enabling, or in the first step after a load, and is dropped as
 * soon as the local player's character changes, so the missile then has no target.
 */
namespace Vantrel.Shooter;

/// <summary>After a delay, sends its missile at the middle of the character whom the player had when it was fired.</summary>
public class PlayerTracker : Component, IGuidedProjectileTargetTracker, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_TimerKey = new("timer");

    internal float m_TrackingDelay = 5f;

    private ITolvCharacterController? m_Controller;
    private float m_Timer;
    private bool m_WasLoaded; // a load may bring the missile back before the player

    public bool GetTargetPosition(out Vector3 targetPosition)
    {
        if (m_WasLoaded)
            TakePlayer();
        m_Timer -= Clock.StepTime;
        // The timer keeps falling below zero. With a delay of 0 the first step already makes it
        // negative, so tracking starts at once.
        var body = m_Timer < 0f ? m_Controller.OrNone() : null;
        targetPosition = body == null ? Vector3.Zero : body.Transform.Position + body.up * body.height / 2f;
        return body != null;
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_TimerKey, m_Timer);

    /// <summary>
    /// A missing key keeps the present timer, and a saved one cannot exceed the configured delay.
    /// </summary>
    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        (m_Timer, m_WasLoaded) = (MathF.Min(reader.ValueOr(k_TimerKey, m_Timer), m_TrackingDelay), true);

    protected override void OnEnabled()
    {
        FpsSoloCharacter.onLocalPlayerCharacterChange += OnPlayerChanged;
        m_Timer = m_TrackingDelay;
        TakePlayer();
    }

    protected override void OnDisabled()
    {
        // The event is static and would go on holding and calling a disabled tracker.
        FpsSoloCharacter.onLocalPlayerCharacterChange -= OnPlayerChanged;
        (m_Controller, m_WasLoaded) = (null, false);
    }

    private void TakePlayer() =>
        (m_Controller, m_WasLoaded) = (FpsSoloCharacter.localPlayerCharacter?.motionController?.characterController, false);

    private void OnPlayerChanged(FpsSoloCharacter? character) => m_Controller = null;
}
