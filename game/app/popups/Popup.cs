namespace Vantrel.App;

/// <summary>The root of a dialog or popup. It covers the window whatever it was put under.</summary>
public sealed class Popup : Component, ILayout
{
    private const float k_FadeTime = 0.2f;

    public bool IsOpen => Object.IsActiveInScene && !IsDestroyed;

    /// <summary>It takes no more clicks from now on, fades and is destroyed.</summary>
    public void Close()
    {
        Object.Active = false;
        Object.Destroy(k_FadeTime);
    }

    public void Arrange()
    {
        UiRect.Size = Ui.Size;
        Transform.Position = (Ui.Size / 2f).WithZ(0f);
    }

    protected override void OnEnabled() => Arrange();
}
