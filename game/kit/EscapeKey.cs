namespace Vantrel.Kit;

/// <summary>
/// Lets Escape close a dialog or panel while nothing lies over its middle. That press then does nothing else in the scene.
/// </summary>
[RunOrder(-2000)] // before all others that listen for the key, but for an ad
public sealed class EscapeKey(Action close) : Component
{
    private bool IsOnTop => Ui.ObjectAt(UiRect.WorldArea.Center)?.Transform.IsWithin(Transform) ?? false;

    protected override void OnFrame(float dt)
    {
        if (Input.WentDown(Key.Escape) && IsOnTop && Input.Take(Key.Escape))
            close();
    }
}
