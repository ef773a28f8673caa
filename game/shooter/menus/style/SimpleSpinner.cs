namespace Vantrel.Shooter;

/// <summary>A picture that turns, also while game time is frozen.</summary>
public sealed class SimpleSpinner : UiSpinner
{
    internal Transform? m_SpinTransform;
    internal float m_SpinRate = 90f; // degrees a second
    internal bool m_Clockwise = true;

    protected override void Validate() => m_SpinTransform ??= Transform;

    protected override void Tick() => m_SpinTransform!.Spin((m_Clockwise ? -m_SpinRate : m_SpinRate) * Clock.UnscaledFrameTime);

    protected override IEnumerator<Wait> ShowTransition() => HideTransition();

    protected override IEnumerator<Wait> HideTransition()
    {
        yield return Wait.NextFrame;
    }
}
