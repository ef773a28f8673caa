using System.Text;

namespace Vantrel.Shooter;

/// <summary>Makes typed text safe for a place in the save folder.</summary>
public static class SaveGameUtilities
{
    /// <summary>Keeps letters, digits, space, '-' and '_', and single separators between them, as '/'.</summary>
    public static string FilterPathString(string text)
    {
        var kept = new StringBuilder();
        foreach (var letter in text)
        {
            if (char.IsLetterOrDigit(letter) || letter is ' ' or '-' or '_')
                kept.Append(letter);
            else if (letter is '/' or '\\' && kept is [.., not '/'])
                kept.Append('/');
        }
        return kept.ToString().TrimEnd('/');
    }
}
