namespace Vantrel.Shooter;

/// <summary>How a button is listed in the options, and the keys it starts with.</summary>
public readonly record struct InputButtonInfo(
    string name,
    string displayName,
    InputCategory category,
    Key defaultPrimary = Key.None,
    Key defaultSecondary = Key.None,
    KeyBindingContext context = KeyBindingContext.Default);

/// <summary>The heading under which the options list a button.</summary>
public enum InputCategory
{
    Miscellaneous,
    Movement,
    Combat,
    Interaction,
    Inventory,
    Driving,
}
