/*
 * Compares the simple solids that stop bullets with the meshes that are drawn, for one kind of
 * furniture at a time. Both are put into the same world, the meshes as colliders on a layer chosen
 * here, and random rays are cast across the piece. Wherever a ray stops on one of the two, the
 * other must have a surface within k_Tolerance.
 */
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class ShapedSolidsTests
{
    private const int k_SeenLayer = PhysicsFilter.LayerIndex.EnvironmentDetail;
    private const float k_Tolerance = 0.06f;

    private static readonly Vector3 s_Indoors = new(-17.9f, 0f, -11.9f); // a corner, as walls are only seen from within

    [Theory]
    [InlineData("pillar-round", 0.7f, 3.5f)]
    [InlineData("statue-spade", 1.7f, 2.7f)]
    [InlineData("sofa", 1.2f, 1f)]
    [InlineData("armchair", 0.75f, 1f)]
    [InlineData("round-sofa", 1.2f, 0.84f)] // below its leaves
    [InlineData("fortune-wheel", 1.6f, 3.4f)]
    public void ShotsStopWhereThePieceIsSeen(string kind, float radius, float height)
    {
        using var world = new TestWorld();
        var plan = FloorPlan.All.First(plan => plan.Pieces.Any(piece => piece.Kind == kind));
        var piece = plan.Pieces.First(piece => piece.Kind == kind);
        world.Add(Building.Solids(plan));
        foreach (var mesh in new[] { plan.StructureModel, plan.DecorModel }.Select(name => ModelFile.Load(name).Mesh))
        {
            // The parts' indices are joined into one triangle list over the shared vertices, so
            // the whole drawn mesh becomes a single collider.
            var triangles = new CollisionMesh([.. mesh.Vertices.Select(vertex => vertex.Position)],
                [.. mesh.Parts.SelectMany(part => part.Indices)]);
            world.Add(new SceneObject("Seen", Vector3.Up * plan.Height) { Layer = k_SeenLayer }
                .With(new MeshCollider { Mesh = triangles }));
        }

        PhysicsFilter seen = PhysicsFilter.Of(k_SeenLayer), solid = PhysicsFilter.Masks.BulletBlockers;
        var hits = 0;
        for (var i = 0; i < 1000; i++)
        {
            var (from, to) = (Beside(), Beside());
            // Both directions are needed: the first cast finds solids that stand out where nothing
            // is drawn, the second finds drawn surfaces that no solid backs.
            Stops(from, to, at: solid, near: seen);
            Stops(from, to, at: seen, near: solid);
        }
        // Rays that miss assert nothing, so without a minimum of hits the test could pass on empty
        // space. The 1000 rounds make 2000 casts.
        Assert.True(hits > 300);

        // Takes a point on a circle round the piece at a random height, then raises each
        // coordinate to at least that of s_Indoors. A point at x = -18.5 is thus moved to -17.9.
        Vector3 Beside() => Vector3.Max(s_Indoors, piece.Position
            + Quaternion.FromAngles(0f, Chance.Range(0f, 360f), 0f) * new Vector3(radius, Chance.Range(0.15f, height), 0f));

        void Stops(Vector3 from, Vector3 to, PhysicsFilter at, PhysicsFilter near)
        {
            if (!Physics.CastRay(from, to - from, out var hit, Vector3.Distance(from, to), at))
                return;
            hits++;
            Assert.True(Physics.OverlapSphere(hit.Point, k_Tolerance, new Collider[1], near) > 0,
                $"A shot stops at {hit.Point - piece.Position} on {hit.Collider.Object.Name} alone.");
        }
    }
}
