namespace Vantrel.Levels;

/// <summary>
/// A room of 6 by 6 metres, or the hall of 18 by 6 before three of them. Its own axes are the world's, and start in the middle
/// of its floor: a room has its doorway at z = -3, a hall its lifts.
/// </summary>
/// <param name="Name">Of the room.</param>
/// <param name="Storey">From 0.</param>
/// <param name="Where">On its storey.</param>
/// <param name="Doorway">The kit's frame in its wall to the hall; empty for none.</param>
/// <param name="Furniture">What stays where it is, and is merged with its storey.</param>
/// <param name="Things">All else, in the room's own axes. Each becomes a root of the scene.</param>
internal sealed record Room(string Name, int Storey, Room.Places Where, string Doorway, Furnishing[] Furniture,
    Func<Facility, IEnumerable<SceneObject>> Things)
{
    public const float Size = 6f;

    /// <summary>From the middle of a room to the face of its walls.</summary>
    public const float ToWall = 2.85f;

    public enum Places
    {
        West = -1,
        Middle,
        East,
        Hall,
    }

    public Vector3 Origin => Vector3.Up * Storey * Levels.Storey.Height
        + (Where == Places.Hall ? Vector3.Back * Size / 2f : new Vector3((int)Where * Size, 0f, Size / 2f));

    public static Places PlaceOf(Vector3 point) =>
        point.Z < 0f ? Places.Hall : (Places)Math.Clamp((int)MathF.Round(point.X / Size), -1, 1);

    /// <summary>
    /// A door in a room's doorway, with the room's name above it and a sign that says what it wants: to its right, or at -1 to
    /// its left.
    /// </summary>
    public static SceneObject Entrance(string name, string wants, SceneObject door, float side = 1f) =>
        new(name, Vector3.Back * Size / 2f, children:
        [
            door,
            FacilityDoors.Shadowless(Signs.Plate(name, new(0f, 2.85f, -0.17f), size: 0.22f)),
            FacilityDoors.Shadowless(Signs.Notice(name, wants, new(side * 1.95f, 1.68f, -0.18f))),
        ]);

    /// <summary>Moves a thing that was built in the room's own axes to its place in the world.</summary>
    public SceneObject Place(SceneObject thing)
    {
        thing.Transform.LocalPosition += Origin;
        return thing;
    }
}
