namespace Vantrel.Survival;

/// <summary>One kind of thing that the player can build.</summary>
public sealed class BuildingDataAssets : Asset
{
    public string BuildingName = "";
    public string Description = "";

    /// <summary>It has an <see cref="ObjectPlaceUtility"/>.</summary>
    public SceneObject BuildingTemplate = null!;

    public Texture? BuildingIcon;

    /// <summary>The templates of the items that it costs, and how many whole stacks of each.</summary>
    public SceneObject[] buildingCostItems = [];

    public int[] builingCostItemsAmont = [];
}
