namespace Vantrel.Shooter;

/// <summary>A message that stays until something is done, and cannot be dismissed.</summary>
public sealed class SpinnerPopup : MessagePopup<SpinnerPopup>
{
    /// <summary>
    /// Turned by OnFrame, and set upright again by Show.
    /// </summary>
    internal Transform m_SpinnerTransform = null!;
    internal float m_SpinRate; // degrees a second

    private float m_MinTime; // real seconds
    private Func<bool>? m_CheckComplete;
    private Action? m_OnComplete;

    public static void ShowPopup(string message, Func<bool>? checkComplete, Action? onComplete, float minTime)
    {
        // Without a popup Find runs onComplete at once, with neither the minimum time nor the
        // check.
        if (Find("spinner", onComplete) is not { } popup)
            return;
        (popup.m_CheckComplete, popup.m_OnComplete, popup.m_MinTime) = (checkComplete, onComplete, minTime);
        popup.Open(message);
    }

    public override void Show()
    {
        base.Show();
        m_SpinnerTransform.LocalRotation = Quaternion.Identity;
        StartRoutine(AwaitCompletion());
    }

    public override void Back() { }

    /// <summary>
    /// Unscaled time keeps the sign turning while game time is frozen.
    /// </summary>
    protected override void OnFrame(float dt) => m_SpinnerTransform.Spin(m_SpinRate * Clock.UnscaledFrameTime);

    private IEnumerator<Wait> AwaitCompletion()
    {
        if (m_MinTime > 0f)
            yield return Wait.RealSeconds(m_MinTime);
        // The field is read at each poll, so a check that is replaced meanwhile takes effect.
        // Without a check the wait ends here, after the minimum time alone.
        yield return Wait.Until(() => m_CheckComplete?.Invoke() ?? true);
        Answer(ref m_OnComplete);
    }
}
