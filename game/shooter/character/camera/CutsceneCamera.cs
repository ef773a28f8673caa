/*
 * Switching a cutscene on takes the view from the first person camera, remembers that camera and
 * switches the previous cutscene off. The camera is kept in a static field, so cutscenes that
 * follow each other hand it on, and only the end of the last one gives the view back. Disabling
 * the current cutscene, skipping it and calling EndCutscene all end it the same way.
 */
namespace Vantrel.Shooter;

/// <summary>Takes the view and the input from the player for as long as it is on. Holding Use can skip it.</summary>
public class CutsceneCamera : FpsInput
{
    private static FirstPersonCameraBase? m_FirstPersonCamera;
    private static CutsceneCamera? m_Current;

    internal bool m_CanSkip;
    internal float m_SkipHold = 2f; // real seconds; with 0 a press is enough
    internal readonly WiredEvent m_OnSkip = new();

    /// <summary>
    /// The share of the hold that is done, not seconds.
    /// </summary>
    private float m_SkipTimer;

    public static event Action<CutsceneCamera?>? onCutsceneCameraChanged;

    /// <summary>From 0 to 1.</summary>
    public event Action<float>? onSkipProgressChanged;

    /// <summary>The one that came on last; it stays after its cutscene has ended.</summary>
    public static CutsceneCamera? current
    {
        get => m_Current;
        set
        {
            if (m_Current == value)
                return;
            m_Current = value;
            onCutsceneCameraChanged?.Invoke(value);
        }
    }

    public override FpsInputContext inputContext => FpsInputContext.Cutscene;

    public static void EndCutscene()
    {
        current?.Object.Active = false;
        if (m_FirstPersonCamera is { IsRunning: true } eyes)
            eyes.LookThrough(true);
        // Switching the object off leads back here through OnDisabled; with the field cleared, the
        // other pass finds no camera to switch.
        m_FirstPersonCamera = null;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!m_FirstPersonCamera.Exists())
        {
            m_FirstPersonCamera = FirstPersonCameraBase.current;
            m_FirstPersonCamera?.LookThrough(false);
        }

        var previous = current;
        // Must come before the previous one goes off: still being current, that one would end the
        // cutscene in its OnDisabled and switch this one off.
        current = this;
        if (previous != this)
            previous?.Object.Active = false;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (current == this)
            EndCutscene();
    }

    protected override void OnDestroyed()
    {
        if (current == this)
            current = null;
    }

    protected override void UpdateInput()
    {
        if (!m_CanSkip || !(m_SkipHold == 0f ? GetButtonDown(FpsInputButton.Use) : IsHeldLongEnough()))
            return;
        // Listeners run while the cutscene is still on.
        m_OnSkip.Raise();
        EndCutscene();
    }

    private bool IsHeldLongEnough()
    {
        // With a hold of 2 seconds, a frame of 0.02 adds 0.01; letting go starts over. A hold of 0
        // never gets here, so nothing is divided by it.
        var progress = GetButton(FpsInputButton.Use) ? m_SkipTimer + Clock.UnscaledFrameTime / m_SkipHold : 0f;
        if (progress != m_SkipTimer)
        {
            m_SkipTimer = progress > 1f ? 0f : progress;
            onSkipProgressChanged?.Invoke(m_SkipTimer);
        }
        return progress > 1f;
    }
}
