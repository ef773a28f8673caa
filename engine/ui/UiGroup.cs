namespace Vantrel.Engine;

/// <summary>Fades, locks or hides from the pointer a whole tree of widgets at once.</summary>
public sealed class UiGroup : Component
{
    public float Opacity { get; set => field = Maths.Clamp01(value); } = 1f;

    /// <summary>When off, the controls inside look and act disabled.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When off, the pointer passes through to what lies beneath.</summary>
    public bool TakesPointer { get; set; } = true;
}
