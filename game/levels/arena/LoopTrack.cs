using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>
/// A closed track that stands on edge and is walked on its inside. With a smaller radius, or fewer slabs, a sprinter lifts off.
/// </summary>
internal static class LoopTrack
{
    public const float Radius = 5f;
    public const float Straight = 10f;

    private const float k_Width = 4f;
    private const float k_Thickness = 0.3f;
    private const int k_Slabs = 24; // to each half circle
    private const int k_StraightSlabs = 15;
    private const float k_Turn = 180f / k_Slabs;

    /// <summary>It runs along z. The given point is the middle of its lower straight, on the ground.</summary>
    public static SceneObject Build(Vector3 at)
    {
        // The trigger ends inside the slabs, so that it tilts nobody who stands outside them.
        Vector3[] hull = [.. from way in HalfCircles(k_Slabs + 1, offset: 0f)
                             from x in new[] { -k_Width / 2f, k_Width / 2f }
                             select way.Middle + way.Outwards * (Radius + k_Thickness / 2f) + Vector3.Right * x];
        return new("Gravity loop", at + Vector3.Up * (Radius + 0.01f), children: [FixedGeometry.Merge(Track())],
            components: [new ConvexCollider { Points = hull, IsTrigger = true }, new GravityLoop { m_StraightLength = Straight }])
        { Layer = PhysicsFilter.LayerIndex.TriggerZones };
    }

    private static SceneObject Track()
    {
        var curved = 2f * (Radius + k_Thickness) * Maths.Sin(k_Turn / 2f) / Maths.Cos(k_Turn / 2f);
        return new("Track", children:
        [
            .. HalfCircles(k_Slabs, offset: 0.5f).Select((way, i) => Slab(way.Middle, way.Outwards, curved, i)),
            .. from outwards in new[] { Vector3.Down, Vector3.Up }
               from i in Enumerable.Range(0, k_StraightSlabs)
               let along = Vector3.Forward * Straight * ((i + 0.5f) / k_StraightSlabs - 0.5f)
               select Slab(along, outwards, Straight / k_StraightSlabs, i),
        ]);
    }

    private static IEnumerable<(Vector3 Middle, Vector3 Outwards)> HalfCircles(int count, float offset) =>
        from end in new[] { -1f, 1f }
        from degrees in Enumerable.Range(0, count).Select(i => (i + offset) * k_Turn)
        select (Vector3.Forward * end * Straight / 2f, new Vector3(0f, -Maths.Cos(degrees), end * Maths.Sin(degrees)));

    private static SceneObject Slab(Vector3 middle, Vector3 outwards, float length, int number)
    {
        const float rim = 0.12f;
        var color = number % 2 == 0 ? Paint.Violet : Paint.Ivory;
        var slab = new SceneObject("Slab", middle + outwards * Radius, children:
        [
            Blocks.Block(Vector3.Down * k_Thickness, new(k_Width, k_Thickness, length), color),
            .. from side in new[] { -1f, 1f }
               let edge = new Vector3(side * (k_Width + rim) / 2f, -k_Thickness / 2f, 0f)
               select Blocks.Trim(edge, new(rim, k_Thickness, length), Paint.Gold),
        ]);
        slab.Transform.LocalRotation = Quaternion.Looking(Vector3.Cross(outwards, Vector3.Right), -outwards);
        return slab;
    }
}
