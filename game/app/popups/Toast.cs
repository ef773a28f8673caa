namespace Vantrel.App;

/// <summary>
/// A line that fades in, stays and fades out, sinking as it fades. It counts real time, so it also works in a pause.
/// </summary>
public sealed class Toast : Component
{
    public const float k_FadeTime = 0.25f;

    private const float k_SinkWay = 25f; // canvas units for each fade

    internal float duration = 2f; // seconds fully shown
    internal UiGroup m_Plate = null!;

    /// <summary>Starts the toast so that it is gone after this many seconds.</summary>
    public void ShowFor(float seconds)
    {
        // A toast in the same place gives way, or the two texts would show through each other.
        foreach (var other in Transform.Parent!.Children)
        {
            if (other != Transform)
                other.Get<Toast>()?.Object.Destroy();
        }

        duration = seconds - 2f * k_FadeTime;
        startToast();
    }

    public void startToast() => StartRoutine(waitingProcess());

    /// <summary>Fades it out now.</summary>
    public void clicked()
    {
        StopRoutines();
        StartRoutine(FadeOut());
    }

    // It would otherwise stand there for good when its panel is shown again.
    protected override void OnDisabled() => Object.Destroy();

    private IEnumerator<Wait> waitingProcess()
    {
        yield return Wait.For(Tween.Over(k_FadeTime, share => Show(share, above: 1f - share), realTime: true));
        yield return Wait.RealSeconds(duration);
        yield return Wait.For(FadeOut());
    }

    private IEnumerator<Wait> FadeOut()
    {
        var from = m_Plate.Opacity;
        yield return Wait.For(Tween.Over(k_FadeTime, share => Show(from * (1f - share), above: -share), realTime: true));
        Object.Destroy();
    }

    private void Show(float opacity, float above) =>
        (m_Plate.Opacity, m_Plate.UiRect.AnchoredPosition) = (opacity, new(0f, above * k_SinkWay));
}
