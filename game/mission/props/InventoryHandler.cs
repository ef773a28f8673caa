namespace Vantrel.Mission.Props;

/// <summary>Shows one of several guns, and marks its button.</summary>
public sealed class InventoryHandler : Component
{
    internal SceneObject[] guns = [];

    /// <summary>One for each gun.</summary>
    internal UiImage[] gunSelectionImage = [];

    public void SelectGun(int gunNo)
    {
        for (var i = 0; i < guns.Length; i++)
            guns[i].Active = gunSelectionImage[i].Enabled = i == gunNo;
    }

    protected override void OnFirstFrame() => SelectGun(0);
}
