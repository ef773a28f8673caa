/*
 * Photographs the listed levels from a fixed eye, without HUD or hands, at 554 by 312. Of runs the
 * scene for a second, adds a camera that looks from eye to target, and then switches off the
 * canvases and the objects in hand.
 */
using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>
/// The pictures of the main menu's level list. After a level has changed, copy its shot "level-picture-yard.png" to
/// "assets/levels/yard.png", and so on.
/// </summary>
internal static class LevelPictures
{
    public static readonly Shot[] All =
    [
        Of("Course", eye: new(0f, 11f, 14f), target: new(0f, 0f, 46f)),
        Of("Yard", eye: new(-5f, 2.2f, 14f), target: new(-11f, 1.2f, 20f)),
        Of("Facility", eye: FacilityScene.Rooms[4].Origin + new Vector3(8f, 1.9f, 0f),
            target: FacilityScene.Rooms[4].Origin + new Vector3(0f, 1.5f, 0f)),
        Of("Arena", eye: new(6f, 9f, -24f), target: new(0f, 3.5f, 5f)),
        Of("Depot", eye: new(1.4f, 1.7f, -4.6f), target: new(-1f, 1f, 0f), scene: DepotScene.Name),
    ];

    /// <summary>
    /// Without a scene given, the title is looked up in LevelList and its first scene is used;
    /// First throws if no level has that title. The title also names the shot: "Yard" becomes
    /// "level-picture-yard".
    /// </summary>
    private static Shot Of(string title, Vector3 eye, Vector3 target, string? scene = null) => new(
        $"level-picture-{title.ToLowerInvariant()}",
        scene ?? LevelList.All.First(level => level.Title == title).Scenes[0].Name,
        d =>
        {
            d.Run(1f);
            Scenes.Add(new SceneObject("Eye", eye, Quaternion.Looking(target - eye).Angles,
                components: [new Camera { FieldOfView = 50f, AntiAliasing = AntiAliasing.Full }]));
            Scenes.FindAll<UiCanvas>([]).ForEach(canvas => canvas.Object.Active = false);
            Scenes.FindAll<InHand>([]).ForEach(hand => hand.Object.Active = false);
        },
        Width: 554, Height: 312);
}
