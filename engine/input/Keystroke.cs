namespace Vantrel.Engine;

/// <summary>One step of typing, for text fields: either text, or a key that went down or repeats while it is held.</summary>
/// <param name="Key">The key by its label in the player's layout; none for text.</param>
/// <param name="Text">The typed text; empty for a key.</param>
/// <param name="Shift">Whether Shift was held.</param>
/// <param name="Shortcut">Whether the system's key for shortcuts was held: Command on macOS, Control elsewhere.</param>
public readonly record struct Keystroke(Key Key, string Text = "", bool Shift = false, bool Shortcut = false);
