using Vantrel.Shooter;
using static Vantrel.Shooter.FpsInventoryKey;

namespace Vantrel.Levels;

/// <summary>A counter with things to hold. Every life starts with the knife.</summary>
internal static class ItemStation
{
    public const string Help = """
        {Use} picks up, {DropWeapon} drops
        Number keys or the wheel choose
        {Holster} empties your hands
        """;

    private static readonly Vector3 s_Counter = new(0f, 0f, 3f);

    private static readonly YardItems.Kind[] s_Kinds =
    [
        //  name        model       hold        key                     slot most size, and middle
        new("Knife",    "knife",    "knife",    MeleeKnife,             5,   1,   new(0.06f, 0.06f, 0.3f),
            Vector3.Forward * 0.08f),
        new("Club",     "missile",  "knife",    MeleeBaton,             6,   1,   new(0.1f, 0.1f, 0.4f)),
        new("Launcher", "launcher", "launcher", FirearmGrenadeLauncher, 7,   1,   new(0.16f, 0.24f, 1f),
            Vector3.Up * 0.05f),
        new("Grenade",  "grenade",  "grenade",  ThrownFragGrenade,      8,   3,   new(0.08f, 0.12f, 0.08f)),
    ];

    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        var items = Array.ConvertAll(s_Kinds, kind => YardItems.Wieldable(yard, kind));
        yard.StartingItems.Add(items[0]);
        return
        [
            YardProps.Counter(s_Counter, length: 4f),
            Lying(items[1], -1.4f),
            Lying(items[2], -0.1f),
            Lying(items[3], 1f),
            Lying(items[3], 1.5f),
        ];
    }

    private static SceneObject Lying(QuickSlotItemBase item, float along) =>
        YardItems.Lying(item, s_Counter + new Vector3(along, YardProps.CounterHeight, 0f));
}
