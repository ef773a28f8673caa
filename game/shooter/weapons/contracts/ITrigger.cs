namespace Vantrel.Shooter;

/// <summary>Turns presses into shots.</summary>
public interface ITrigger : IFirearmModule
{
    event Action? onShoot;
    event Action<bool>? onShootContinuousChanged;

    /// <summary>Raised by every press (true) and every release (false).</summary>
    event Action<bool>? onStateChanged;

    bool blocked { get; set; }
    bool pressed { get; }

    /// <summary>A request to reload cancels this trigger instead.</summary>
    bool cancelOnReload { get; }

    /// <summary>May be called in every frame for as long as the control is held.</summary>
    void Press();

    void Release();

    /// <summary>Drops what is pending, without a shot.</summary>
    void Cancel();
}
