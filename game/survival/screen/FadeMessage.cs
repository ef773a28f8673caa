namespace Vantrel.Survival;

/// <summary>A line of text that fades away by itself.</summary>
public sealed class FadeMessage : Component
{
    public static UiText? _text;

    /// <summary>Opacity lost in a second.</summary>
    public float fadeSpeed = 3f;

    /// <summary>The opacity that is left.</summary>
    public float decrease = 1f;

    /// <summary>Takes the place of the last message, with all its time.</summary>
    public static void Show(string message)
    {
        if (!_text.Exists())
            return;

        _text.Text = message;
        _text.Require<FadeMessage>().decrease = 1f;
    }

    protected override void OnEnabled() => _text = Require<UiText>();

    protected override void OnFrame(float dt)
    {
        var text = Require<UiText>();
        if (text.Text.Length == 0)
            return;

        decrease -= dt * fadeSpeed;
        if (decrease <= 0f)
            (decrease, text.Text) = (1f, "");
        text.Color = Color.White.WithAlpha(decrease);
    }

    protected override void OnDestroyed()
    {
        if (_text?.Object == Object)
            _text = null;
    }
}
