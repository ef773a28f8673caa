/*
 * Swaps each button name in braces for its key, and does so again on the sign's WorldText whenever
 * a key is rebound, from creation until destruction.
 */
using System.Text.RegularExpressions;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Keeps the keys that a sign names in step with the player's bindings.</summary>
internal sealed partial class KeysInText : Component
{
    /// <summary>
    /// Keeps the braces. Fill needs them each time, as the text on show names only keys.
    /// </summary>
    internal string m_Text = "";

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex ButtonName { get; }

    /// <summary>Turns "{Use} opens" into "[F] opens".</summary>
    public static string Fill(string text) => ButtonName.Replace(text, name =>
        Array.IndexOf(FpsInputButton.names, name.Groups[1].Value) is var button and >= 0
            ? $"[{(KeyNames.Of(button) is { Length: > 0 } key ? key : "no key")}]"
            : throw new ArgumentException($"There is no button {name} for the sign \"{text}\"."));

    protected override void OnCreated() => FpsSettings.keyBindings.onRebind += OnRebind;

    protected override void OnDestroyed() => FpsSettings.keyBindings.onRebind -= OnRebind;

    private void OnRebind(FpsInputButton button, bool primary, Key to) => Require<WorldText>().Text = Fill(m_Text);
}
