using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Puts one storey together from the kit: a hall along the lifts, and three rooms behind it.</summary>
internal static class Storey
{
    public const int Count = 3;
    public const float Height = FloorPlan.StoreyHeight;

    /// <summary>Along the middle of the outer walls.</summary>
    public static readonly Rect Plan = new(new(-9f, -6f), new(9f, 6f));

    // Marble, carpet and steel. Of the materials, dirt is as soft and dull as carpet.
    private static readonly FpsSurfaceMaterial[] s_Floorings =
        [FpsSurfaceMaterial.Concrete, FpsSurfaceMaterial.Dirt, FpsSurfaceMaterial.Treadplate];

    private static readonly float[] s_Columns = [-Room.Size, 0f, Room.Size];

    public static int At(float height) => Math.Clamp((int)MathF.Floor(height / Height), 0, Count - 1);

    /// <summary>All that is fixed, as three meshes with the light of the lamps in them.</summary>
    public static SceneObject Build(int index, Room[] rooms)
    {
        Furnishing[] shell = [.. Hall(), .. rooms.Where(room => room.Where != Room.Places.Hall).SelectMany(Walls)];
        Furnishing[] furniture = [.. rooms.SelectMany(room => room.Furniture.Select(piece => piece.MovedBy(room.Origin)))];
        var (floor, walls) = (new SceneObject("Floor"), new SceneObject("Walls"));
        foreach (var piece in (Furnishing[])[.. shell, .. furniture])
        {
            var (isGround, stands) = (piece.Piece is "floor-6" or "rug", furniture.Contains(piece) && IsOnFloor(piece));
            (isGround || stands ? floor : walls)
                .AddChild(KitPiece.Create(piece, index, stands, isGround ? s_Floorings[index] : null));
        }

        var storey = new SceneObject($"Storey {index + 1}", children: [floor, walls, .. Blockers(rooms)]);
        var light = new BakedLight([.. shell, .. furniture], storey.GetAllInChildren<BoxCollider>([]), index == Count - 1);
        foreach (var view in new[] { floor, walls }.SelectMany(part => FixedGeometry.Merge(part).GetAll<MeshView>([])))
            (view.Mesh, view.TakesShadow) = (light.Onto(view.Mesh!, withShade: !view.CastsShadow), view.Object == floor);
        storey.Transform.LocalPosition = Vector3.Up * index * Height;
        return storey;
    }

    private static bool IsOnFloor(Furnishing piece) =>
        piece.Piece is not ("wall-lamp" or "painting" or "panelling-2" or "extinguisher" or "rug")
        && !piece.Piece.StartsWith("light-", StringComparison.Ordinal);

    private static IEnumerable<Furnishing> Hall() =>
    [
        .. s_Columns.SelectMany(x => Bay(x, -3f)),
        .. from side in new[] { -1f, 1f }
           from piece in new Furnishing[]
           {
               new("elevator-front", side * LiftParts.Offset, -6f),
               new("wall-4", side * 7f, -6f),
               new("wall-post", side * 9f, -6f),
               new("wall-post", side * 9f, 0f),
               new("wall-post", side * 9f, 6f),
               new("wall-post", side * 3f, 0f),
               new("wall-post", side * 3f, 6f),
           }.Concat(Wall(new(side * 9f, 0f, -3f), side * -90f, "window-4"))
           select piece,
        new("wall-2", 0f, -6f),
    ];

    // Each room has the wall to its east. The one without a doorway is the vault: no windows, and a round hole in that wall.
    private static IEnumerable<Furnishing> Walls(Room room)
    {
        var (middle, isVault) = (room.Origin with { Y = 0f }, room.Doorway == "");
        return
        [
            .. Bay(middle.X, middle.Z),
            .. Wall(middle + Vector3.Back * 3f, 180f, isVault ? "wall-2" : room.Doorway),
            .. Wall(middle + Vector3.Forward * 3f, 180f, isVault ? "wall-2" : "window-4"),
            .. Wall(middle + Vector3.Right * 3f, 90f, isVault ? "vault-wall-5" : "wall-2"),
            .. room.Where == Room.Places.West ? Wall(middle + Vector3.Left * 3f, 90f, "wall-2") : [],
        ];
    }

    private static Furnishing[] Bay(float x, float z) => [new("floor-6", x, z), new("ceiling-6", x, z)];

    // Six metres: one piece, whose name ends in its width, and plain wall on both sides of it.
    private static Furnishing[] Wall(Vector3 middle, float yaw, string piece)
    {
        var rest = (Room.Size - (piece[^1] - '0')) / 2f;
        var toRest = Quaternion.FromAngles(0f, yaw, 0f) * Vector3.Right * (Room.Size - rest) / 2f;
        var filler = rest > 1f
            ? new Furnishing("wall-2", middle.X, middle.Z, yaw, Stretch: rest / 2f)
            : new Furnishing("wall-1", middle.X, middle.Z, yaw, Stretch: rest);
        return [new(piece, middle.X, middle.Z, yaw), filler.MovedBy(toRest), filler.MovedBy(-toRest)];
    }

    // The slab above, the hall's long walls between their doorways, and the walls between the rooms.
    private static IEnumerable<SceneObject> Blockers(Room[] rooms)
    {
        var (middle, high) = (FloorPlan.RoomHeight / 2f, FloorPlan.RoomHeight + 0.2f);
        var entered = rooms.Where(room => room.Doorway != "").Select(room => room.Origin.X).Order();
        IEnumerable<SceneObject> Between(IEnumerable<float> doorways, float z) =>
            doorways.SelectMany(x => new[] { x - 1f, x + 1f }).Prepend(Plan.Min.X).Append(Plan.Max.X).Chunk(2)
                .Select(ends => Blocker(new(ends.Average(), middle, z), Vector3.Zero, new(ends[1] - ends[0], high)));

        return
        [
            Blocker(Vector3.Up * (Height - 0.3f), Vector3.Right * 90f, Plan.Grown(0.2f).Size),
            .. Between([-LiftParts.Offset, LiftParts.Offset], Plan.Min.Y),
            .. Between(entered, 0f),
            .. entered.Select(x =>
                Blocker(new(x + Room.Size / 2f, middle, Room.Size / 2f), Vector3.Up * 90f, new(Room.Size, high))),
        ];
    }

    private static SceneObject Blocker(Vector3 at, Vector3 angles, Vector2 size) =>
        new("Blocker", at, angles, components: [new ViewBlocker { Size = size }]);
}
