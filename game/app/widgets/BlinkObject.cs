namespace Vantrel.App;

/// <summary>Hides and shows its object by turns.</summary>
public class BlinkObject : Component
{
    internal float blinkrate = 1f; // seconds until the first turn
    internal float repeatrate = 0.5f;

    public void blink() => Object.Active = !Object.Active;

    public void cancleinvoke() => CancelTimers();

    protected override void OnFirstFrame() => Every(repeatrate, blink, first: blinkrate, whileInactive: true);
}

/// <summary>Blinks at the usual pace.</summary>
public sealed class Blinkeobject : BlinkObject;
