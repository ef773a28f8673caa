namespace Vantrel.Engine;

/// <summary>Movements as routines: <c>yield return Wait.For(Tween.Over(0.3f, t => chip.Position = …, Ease.Out))</c>.</summary>
public static class Tween
{
    /// <summary>Calls the action in every frame with the share of the way, starting with 0 and ending with exactly 1.</summary>
    public static IEnumerator<Wait> Over(float seconds, Action<float> apply, Func<float, float>? ease = null,
        bool realTime = false)
    {
        for (var passed = 0f; passed < seconds; passed += realTime ? Clock.UnscaledFrameTime : Clock.FrameTime)
        {
            apply(ease?.Invoke(passed / seconds) ?? passed / seconds);
            yield return Wait.NextFrame;
        }
        apply(1f);
    }
}
