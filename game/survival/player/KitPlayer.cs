namespace Vantrel.Survival;

/// <summary>What several parts of the kit ask of the player as a whole.</summary>
internal static class KitPlayer
{
    public const string Tag = "Player";

    public static SceneObject? Find() => Scenes.FindByTag(Tag);

    public static bool IsPlayer(this Collider collider) => collider.Object.Tag == Tag;

    /// <summary>At once, so that every item is in one place: a dragged one on its cells, and open loot in its box.</summary>
    public static void CloseScreen() => Scenes.FindFirst<InventoryManager>()?.Close();

    /// <summary>Closes the screen and ends placing.</summary>
    public static void Interrupt()
    {
        CloseScreen();
        Scenes.FindFirst<ObjectPlacement>()?.Cancel();
    }

    /// <summary>Takes him to a scene, by its place in the list. The water that he may be in lets go of him as it ends.</summary>
    public static void GoTo(int scene)
    {
        Interrupt();
        Scenes.Load(Scenes.Definitions[scene].Name);
    }
}
