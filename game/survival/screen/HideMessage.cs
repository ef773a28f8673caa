namespace Vantrel.Survival;

/// <summary>A text that F1 hides and shows again.</summary>
public sealed class HideMessage : Component
{
    public bool visible = true;

    private UiText text = null!;

    protected override void OnCreated() => text = Require<UiText>();

    protected override void OnFrame(float dt)
    {
        visible ^= InputManager.WentDown(Key.F1);
        text.Color = visible ? Color.White : Color.Clear;
    }
}
