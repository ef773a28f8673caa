namespace Vantrel.Engine;

/// <summary>Hides the parts of an upright object's children that lie outside its rectangle, also from the pointer.</summary>
public sealed class UiClip : Component;
