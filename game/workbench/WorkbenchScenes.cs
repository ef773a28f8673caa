namespace Vantrel.Workbench;

/// <summary>The scenes that show one feature alone. Only <c>--scene NAME</c>, shots and tests lead to them.</summary>
public static class WorkbenchScenes
{
    public static readonly SceneDefinition[] All =
    [
        new("Gallery", GalleryScene.Build),
        new("InputLog", InputLog.Scene),
        new(HallScene.Name, HallScene.Build),
        new(MinimalScene.Name, MinimalScene.Build),
        new(ImpactRange.Name, ImpactRange.Build),
        new(SaveYard.Name, SaveYard.Build),
        new(TowerTour.Name, TowerTour.Build),
        new(SkirmishScene.Name, SkirmishScene.Build),
    ];
}
