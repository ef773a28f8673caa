namespace Vantrel.Engine;

/// <summary>Lets a scene wire the press and the release of an object, for buttons that act while they are held.</summary>
public sealed class PressEvents : Component, IPointerTarget
{
    public WiredEvent Pressed { get; } = new();

    public WiredEvent Released { get; } = new();

    void IPointerTarget.OnPointerDown(UiPointer pointer) => Pressed.Raise();

    void IPointerTarget.OnPointerUp(UiPointer pointer) => Released.Raise();
}
