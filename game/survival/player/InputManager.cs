namespace Vantrel.Survival;

/// <summary>The keys that a soldier who follows the player listens to.</summary>
public sealed class InputManager : Component
{
    public Key Run = Key.LeftShift;

    public new bool IsRunning() => Input.IsHeld(Run);
}
