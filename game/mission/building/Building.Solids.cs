using Vantrel.Shooter;

namespace Vantrel.Mission;

public static partial class Building
{
    // Marble, two carpets and steel. Of the materials, dirt is as soft and dull as carpet.
    private static readonly FpsSurfaceMaterial[] s_Floorings =
        [FpsSurfaceMaterial.Concrete, FpsSurfaceMaterial.Dirt, FpsSurfaceMaterial.Dirt, FpsSurfaceMaterial.Treadplate];

    /// <summary>
    /// The solids of a floor's slabs, walls and furniture. Without the stairs, so that each floor is an island to walk on.
    /// </summary>
    public static SceneObject Solids(FloorPlan plan) =>
        new("Solids", children:
        [
            .. from solid in plan.Colliders
               where solid.Ramp is null && !ShapedSolids.Has(solid.Piece)
               select Box(solid, plan.Floor),
            .. from piece in plan.Pieces
               where ShapedSolids.Has(piece.Kind)
               select MadeOf(SurfaceOf(plan.Colliders.First(box => box.Piece == piece.Kind)), ShapedSolids.Create(piece)),
        ]);

    /// <summary>A wedge under the steps of each stairway.</summary>
    public static SceneObject Stairways() =>
        new("Stairways", children: FloorPlan.All.Select(plan => plan.Stairs).OfType<FloorPlan.Solid>().Select(Wedge));

    /// <summary>Makes an object part of the building, for feet and for bullets.</summary>
    public static SceneObject MadeOf(FpsSurfaceMaterial surface, SceneObject solid)
    {
        solid.Layer = PhysicsFilter.LayerIndex.EnvironmentRough;
        solid.Tag = surface.value switch
        {
            FpsSurfaceMaterial.Wood => "Wood",
            FpsSurfaceMaterial.MetalSolid => "Metal",
            _ => "Concrete",
        };
        return solid.With(new SimpleSurface { m_Surface = surface });
    }

    private static FpsSurfaceMaterial SurfaceOf(FloorPlan.Solid solid) => (byte)FpsSurfaceMaterial.names.IndexOf(solid.Surface);

    private static SceneObject Box(FloorPlan.Solid solid, int floor) =>
        MadeOf(solid.Piece is "floor-6" or "floor-opening" ? s_Floorings[floor] : SurfaceOf(solid),
            new(solid.Piece, solid.Centre, Vector3.Up * solid.Yaw, components: [new BoxCollider { Size = solid.Size }]));

    private static SceneObject Wedge(FloorPlan.Solid stairs)
    {
        var (foot, top) = (stairs.Ramp![0], stairs.Ramp[1]);
        var side = Vector3.Cross(Vector3.Up, top - foot).Normalized * stairs.Width / 2f;
        Vector3[] profile = [foot, top, top with { Y = foot.Y }];
        Vector3[] corners = [.. profile.SelectMany(point => new[] { point - side, point + side })];
        return MadeOf(SurfaceOf(stairs), new("Stairs")).With(new NotWalkable(), new ConvexCollider { Points = corners });
    }
}
