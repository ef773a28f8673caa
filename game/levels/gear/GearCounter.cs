using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A counter on which gear is laid out, each kind before a sign that names its buttons.</summary>
internal static class GearCounter
{
    private const float k_Spacing = 1.4f;
    private const float k_InRow = 0.3f; // between things of one kind

    /// <summary>The offers lie from left to right around the given point.</summary>
    public static IEnumerable<SceneObject> Build(Vector3 at, params Offer[] offers) =>
    [
        FixedGeometry.Merge(LevelProps.Counter(at, offers.Length * k_Spacing)),
        .. offers.SelectMany((offer, place) => LaidOut(offer, at + Vector3.Right * Centred(place, offers.Length) * k_Spacing)),
    ];

    private static IEnumerable<SceneObject> LaidOut(Offer offer, Vector3 at) =>
    [
        FixedGeometry.Merge(
            Signs.Board(offer.Item.Object.Name, offer.Help, at + Vector3.Forward * 0.52f, clearance: 1.05f, size: 0.07f)),
        .. Enumerable.Range(0, offer.Count).Select(one =>
            LevelItems.Lying(offer.Item, at + new Vector3(Centred(one, offer.Count) * k_InRow, LevelProps.CounterHeight, -0.1f))),
    ];

    private static float Centred(int index, int count) => index - (count - 1) / 2f;

    /// <summary>The help has lines of up to some twenty-five letters, with buttons in braces.</summary>
    public sealed record Offer(QuickSlotItemBase Item, string Help, int Count = 1);
}
