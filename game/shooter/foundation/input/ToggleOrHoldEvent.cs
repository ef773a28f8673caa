/*
 * Turns the activate and deactivate hooks of its base into plain events; loading raises one of
 * them even if the state is unchanged.
 */
namespace Vantrel.Shooter;

/// <summary>A <see cref="ToggleOrHold"/> that tells listeners in code.</summary>
public sealed class ToggleOrHoldEvent(Func<bool>? isBlockedCallback = null) : ToggleOrHold(isBlockedCallback)
{
    public ToggleOrHoldEvent(Action? activate, Action? deactivate, Func<bool>? isBlockedCallback = null) : this(isBlockedCallback)
    {
        // Null leaves the event without a listener.
        onActivate = activate;
        onDeactivate = deactivate;
    }

    public event Action? onActivate;
    public event Action? onDeactivate;

    protected override void OnActivate() => onActivate?.Invoke();
    protected override void OnDeactivate() => onDeactivate?.Invoke();
}
