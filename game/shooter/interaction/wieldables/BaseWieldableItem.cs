/*
 * Blocks an item while it is being drawn, by means of a countdown that starts whenever the item is
 * enabled. CheckIsBlocked joins that countdown with the lowering state kept by the base class.
 * Loading swaps the countdown for one with the saved remaining time, and disabling stops it. Draw
 * and lower sounds go through the wielder's audio handler, and without one there is no sound.
 */
namespace Vantrel.Shooter;

/// <summary>A simple thing to hold, such as a tool: it is drawn and lowered with a sound from its wielder.</summary>
public abstract class BaseWieldableItem : WieldableBase, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_DrawTimerKey = new("drawTimer");

    internal string m_AnimKeyDraw = "Draw"; // without it, drawing takes no time
    internal string m_AnimKeyLower = ""; // without it, lowering takes no time
    internal SoundClip? m_AudioDeselect;
    internal float m_DrawDuration = 0.5f;

    private Routine? m_BlockingCoroutine;
    private float m_DrawTimer;

    protected override (string Draw, string Lower) Triggers => (m_AnimKeyDraw, m_AnimKeyLower);
    /// <summary>
    /// Needs both a trigger and a positive duration; either one alone makes lowering immediate.
    /// </summary>
    protected override bool LoweringTakesTime => !string.IsNullOrWhiteSpace(m_AnimKeyLower) && m_LowerDuration > 0f;

    private bool IsBeingDrawn => m_BlockingCoroutine is { IsDone: false };

    public override Waitable? Deselect()
    {
        Play(m_AudioDeselect);
        return base.Deselect();
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        // The time is written only for a default save in the middle of a draw. Without it, loading
        // leaves the countdown as it is.
        if (saveMode == SaveMode.Default && IsBeingDrawn && m_DrawTimer > 0f)
            writer.WriteValue(k_DrawTimerKey, m_DrawTimer);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Replaces a countdown already begun by OnEnabled: with 0.2 of 0.5 seconds left in the
        // save, only 0.2 remain to wait. An inactive item gets its full draw time when it is next
        // enabled.
        if (reader.TryReadValue(k_DrawTimerKey, out float left) && Object.IsActiveInScene)
            Block(left);
    }

    /// <summary>Whether the item cannot be used because it is being drawn or lowered.</summary>
    protected virtual bool CheckIsBlocked() => IsBeingDrawn || IsBeingLowered;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Without a draw trigger the duration is forced to 0, so the countdown in OnEnabled ends
        // without waiting a frame.
        if (string.IsNullOrWhiteSpace(m_AnimKeyDraw))
            m_DrawDuration = 0f;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Block(m_DrawDuration);
        if (IsInHand)
            Play(m_AudioSelect);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_BlockingCoroutine?.Stop();
    }

    private void Play(SoundClip? clip)
    {
        if (clip != null)
            wielder?.audioHandler?.PlayClip(clip, FpsCharacterAudioSource.Body, 1f);
    }

    private void Block(float seconds)
    {
        // Two countdowns at once would both lower m_DrawTimer and shorten the block.
        m_BlockingCoroutine?.Stop();
        m_BlockingCoroutine = StartRoutine(CountDown(seconds));
    }

    private IEnumerator<Wait> CountDown(float seconds)
    {
        // The field holds what is left, which is the value that gets saved: after 0.3 of 0.5
        // seconds it is 0.2.
        for (m_DrawTimer = seconds; m_DrawTimer > 0f; m_DrawTimer -= Clock.FrameTime)
            yield return Wait.NextFrame;
    }
}
