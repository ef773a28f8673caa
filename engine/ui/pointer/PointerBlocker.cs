namespace Vantrel.Engine;

/// <summary>Keeps the pointer from what lies beneath a panel or a dimmer.</summary>
public sealed class PointerBlocker : Component, IPointerTarget;
