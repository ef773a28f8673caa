/*
 * Looks item templates up by title in list order, so of two with the same title only the first is
 * found.
 */
namespace Vantrel.Survival;

/// <summary>A named list of item templates.</summary>
public sealed class ItemDatabase : Asset
{
    public List<Item> items = [];

    public string databaseName { get => Name; set => Name = value; }

    public void ScanProjectItems(List<Item> found) => items = found;

    public Item? FindItem(string title) => items.Find(item => item.title == title);
}
