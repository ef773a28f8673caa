namespace Vantrel.Engine;

/// <summary>
/// A named movement of one widget. The keys of each track are spread evenly over its time; a track may be left out.
/// </summary>
public sealed record UiAnimation(string Name, float Seconds)
{
    public bool Loops { get; init; }

    /// <summary>Anchored positions.</summary>
    public Vector2[] Positions { get; init; } = [];

    public float[] Scales { get; init; } = [];

    /// <summary>For the object's graphic.</summary>
    public Color[] Colors { get; init; } = [];

    /// <summary>For the object's image: each is shown for an equal time.</summary>
    public Texture[] Frames { get; init; } = [];

    /// <summary>Operations with the second at which each is called.</summary>
    public (float Time, Action Call)[] Calls { get; init; } = [];
}

/// <summary>Plays its object's animations by name, one at a time, in game seconds.</summary>
public sealed class UiAnimator : Component
{
    private Routine? m_Playing;

    public UiAnimation[] Animations { get; init; } = [];

    /// <summary>The animation that starts whenever the object is activated.</summary>
    public string? PlaysOnEnable { get; init; }

    public bool IsPlaying => m_Playing is { IsDone: false };

    /// <summary>Starts an animation from its beginning. A routine can wait for what this returns.</summary>
    public Routine? Play(string name)
    {
        var animation = Array.Find(Animations, animation => animation.Name == name)
            ?? throw new ArgumentException($"{this} has no animation named {name}.");
        Stop();
        return m_Playing = StartRoutine(Run(animation));
    }

    public void Stop() => m_Playing?.Stop();

    protected override void OnEnabled()
    {
        if (PlaysOnEnable != null)
            Play(PlaysOnEnable);
    }

    private static T Sample<T>(T[] keys, float share, Func<T, T, float, T> blend)
    {
        var position = share * (keys.Length - 1);
        var index = (int)position;
        return blend(keys[index], keys[Math.Min(index + 1, keys.Length - 1)], Ease.InOut(position - index));
    }

    private IEnumerator<Wait> Run(UiAnimation animation)
    {
        for (var (before, now) = (-1f, 0f); ; (before, now) = (now, now + Clock.FrameTime))
        {
            Show(animation, MathF.Min(1f, now / animation.Seconds));
            foreach (var (time, call) in animation.Calls)
            {
                if (time > before && time <= now)
                    Guarded.Call(call, this);
            }
            if (now >= animation.Seconds)
            {
                if (!animation.Loops)
                    yield break;
                now = -float.Epsilon;
            }
            yield return Wait.NextFrame;
        }
    }

    private void Show(UiAnimation animation, float share)
    {
        if (animation.Positions.Length > 0)
            UiRect.AnchoredPosition = Sample(animation.Positions, share, Vector2.Lerp);
        if (animation.Scales.Length > 0)
            Transform.LocalScale = new Vector3(Sample(animation.Scales, share, float.Lerp));
        if (animation.Colors.Length > 0)
            Require<UiGraphic>().Color = Sample(animation.Colors, share, Color.Lerp);
        if (animation.Frames is { Length: > 0 and var count } frames)
            Require<UiImage>().Texture = frames[Math.Min((int)(share * count), count - 1)];
    }
}
