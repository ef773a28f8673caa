using System.Globalization;

namespace Vantrel.Survival;

/// <summary>What a level's boxes hold. Each text is a list in which a bar follows every member.</summary>
public sealed class LootBoxData : SaveRecord
{
    private const char k_Bar = '|';

    public string lootBoxSceneNames = null!;

    /// <summary>One text for each box: its items' titles, and their stack sizes.</summary>
    public string[] itemNames = null!, stackSize = null!;

    internal string[] Names => Split(lootBoxSceneNames);

    internal override bool IsSound =>
        lootBoxSceneNames != null && Names.Length == itemNames?.Length && itemNames.Length == stackSize?.Length
        && itemNames.Zip(stackSize).All(box =>
            SizesAreSound(Split(box.First).Length, [.. Sizes(box.Second).Select(size => size ?? 0)]));

    internal override int Things => itemNames.Length + itemNames.Sum(titles => Split(titles).Length);

    public static LootBoxData Of(List<LootBox> boxes) => new()
    {
        lootBoxSceneNames = Join(boxes.Select(box => box.Object.Name)),
        itemNames = [.. boxes.Select(box => Join(box.lootBoxItems.Select(item => item.title)))],
        stackSize = [.. boxes.Select(box => Join(box.lootBoxItems.Select(SizeText)))],
    };

    /// <summary>A size that is no integer is left open.</summary>
    internal (string Title, int? StackSize)[] ContentsOf(int box) => [.. Split(itemNames[box]).Zip(Sizes(stackSize[box]))];

    private static string SizeText(Item item) => item.stackSize.ToString(CultureInfo.InvariantCulture);

    private static string Join(IEnumerable<string> members) => string.Concat(members.Select(member => member + k_Bar));

    private static string[] Split(string list) => list.Split(k_Bar, StringSplitOptions.RemoveEmptyEntries);

    private static IEnumerable<int?> Sizes(string list) =>
        Split(list).Select(text => int.TryParse(text, CultureInfo.InvariantCulture, out var size) ? size : (int?)null);
}
