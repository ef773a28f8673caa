namespace Vantrel.Shooter;

/// <summary>A <see cref="ToggleOrHold"/> whose listeners a scene can wire.</summary>
public sealed class ToggleOrHoldWiredEvent(Func<bool>? isBlockedCallback = null) : ToggleOrHold(isBlockedCallback)
{
    public WiredEvent onActivate { get; } = new();
    public WiredEvent onDeactivate { get; } = new();

    protected override void OnActivate() => onActivate.Raise();
    protected override void OnDeactivate() => onDeactivate.Raise();
}
