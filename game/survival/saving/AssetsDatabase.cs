/*
 * Looks templates up by the names that a save holds, and gives null for a name it does not know.
 * Callers get the template itself and must clone or spawn it.
 */
using Vantrel.Mission;

namespace Vantrel.Survival;

/// <summary>The templates of all that a save can name.</summary>
public sealed class AssetsDatabase : Component
{
    /// <summary>Each carries an <see cref="Item"/>.</summary>
    public List<SceneObject> items = [];

    public List<SceneObject> NPCs = [];
    public SceneObject? zombie;

    public Item? FindItem(string name)
    {
        // Of two templates with one title, the first in the list wins.
        var item = items.Select(template => template.Require<Item>()).FirstOrDefault(known => known.title == name);
        if (item == null)
            Log.Info($"Find item with arg: {name} Item not found in database");
        return item;
    }

    public SceneObject? FindNPC(string name) => NPCs.Find(template => template.Require<NPC>().NPCNameInDatabase == name);

    public SceneObject? ReturnZombie() => zombie;
}
