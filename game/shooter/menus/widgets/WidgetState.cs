namespace Vantrel.Shooter;

/// <summary>What a menu widget's tint says.</summary>
public enum WidgetState
{
    Normal,
    Highlighted,

    /// <summary>Left and right change its value.</summary>
    Focussed,
    Pressed,
    Disabled,
}
