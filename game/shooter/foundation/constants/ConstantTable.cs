using System.Globalization;

namespace Vantrel.Shooter;

/// <summary>
/// The names of the id types that wrap one number, taken from their constants so that the two cannot drift apart.
/// </summary>
internal static class ConstantTable
{
    public static string[] NamesOf<T>() =>
    [
        .. from constant in typeof(T).GetFields()
           where constant.IsLiteral && constant.Name != "count"
           orderby constant.GetRawConstantValue()
           select constant.Name,
    ];

    public static string NameOf(string[] names, int id) =>
        id >= 0 && id < names.Length ? names[id] : id.ToString(CultureInfo.InvariantCulture);
}
