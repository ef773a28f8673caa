using Vantrel.Shooter;
using static Vantrel.Shooter.FpsInventoryKey;
using static Vantrel.Shooter.FpsSwappableCategory;

namespace Vantrel.Levels;

/// <summary>A counter with things to hold. Every life starts with the knife.</summary>
internal static class ItemStation
{
    private const float k_Height = 0.9f;

    private static readonly YardItems.Kind[] s_Kinds =
    [
        //  name        model       hold        key                     category slot most size, and middle
        new("Knife",    "knife",    "knife",    MeleeKnife,             Melee,   5,   1,   new(0.06f, 0.06f, 0.3f),
            Vector3.Forward * 0.08f),
        new("Club",     "missile",  "knife",    MeleeBaton,             Melee,   6,   1,   new(0.1f, 0.1f, 0.4f)),
        new("Launcher", "launcher", "launcher", FirearmGrenadeLauncher, Firearm, 7,   1,   new(0.16f, 0.24f, 1f),
            Vector3.Up * 0.05f),
        new("Grenade",  "grenade",  "grenade",  ThrownFragGrenade,      Thrown,  8,   3,   new(0.08f, 0.12f, 0.08f)),
    ];

    public static SceneObject Build(Yard yard)
    {
        var items = Array.ConvertAll(s_Kinds, kind => YardItems.Wieldable(yard, kind));
        yard.StartingItems.Add(items[0]);
        return new("Items", children:
        [
            CourseScene.Block(Vector3.Zero, new(4f, k_Height, 0.8f), YardProps.Ivory),
            YardProps.Sign("Things to hold", Vector3.Up * 1.8f),
            Lying(items[1], -1.4f),
            Lying(items[2], -0.1f),
            Lying(items[3], 1f),
            Lying(items[3], 1.5f),
        ]);
    }

    private static SceneObject Lying(QuickSlotItemBase item, float along) => YardItems.Lying(item, new(along, k_Height, 0f));
}
