using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantrel.Mission;

/// <summary>The table of one floor of the tower. All positions are in the world, all angles in degrees.</summary>
public sealed class FloorPlan : Asset
{
    public const int Count = 4;
    public const float RoomHeight = 3.6f;
    public const float StoreyHeight = 4.5f;

    private static readonly JsonSerializerOptions s_Format =
        new(JsonSerializerDefaults.Web) { Converters = { new PointConverter() } };
    private static readonly Lazy<FloorPlan>[] s_Floors =
        [.. Enumerable.Range(0, Count).Select(floor => new Lazy<FloorPlan>(() => Read(floor)))];

    /// <summary>From the ground floor up. Each is read when it is first asked for, on any thread.</summary>
    public static IEnumerable<FloorPlan> All => s_Floors.Select(floor => floor.Value);

    public required int Floor { get; init; }

    public required float Height { get; init; }

    /// <summary>Where the floor begins: in the lobby before the lifts, further up beside the top of the stairs.</summary>
    public required Place Spawn { get; init; }

    /// <summary>Everything on the floor. Only the interactive ones are not part of its two meshes.</summary>
    public required Piece[] Pieces { get; init; }

    /// <summary>The alternative groups of soldiers, by their letters.</summary>
    public required SortedDictionary<string, Post[]> Groups { get; init; }

    public required Cover[] Covers { get; init; }

    public required Trigger[] Triggers { get; init; }

    public required Lamp[] Lights { get; init; }

    public required Mood Lighting { get; init; }

    /// <summary>A walk over free ground from the spawn point, through the floor, onto its stairs.</summary>
    public required Vector3[] Route { get; init; }

    public required View[] Views { get; init; }

    public required Solid[] Colliders { get; init; }

    /// <summary>The stairs that lead up from this floor; none on the top one.</summary>
    public Solid? Stairs => Array.Find(Colliders, solid => solid.Ramp is not null);

    public string StructureModel => $"mission/building/floors/floor-{Floor}-structure";

    public string DecorModel => $"mission/building/floors/floor-{Floor}-decor";

    public static FloorPlan Of(int floor) => s_Floors[floor].Value;

    private static FloorPlan Read(int floor) =>
        JsonSerializer.Deserialize<FloorPlan>(
            File.ReadAllBytes(Locate($"mission/building/floors/floor-{floor}.json")), s_Format)!;

    public sealed record Place(Vector3 Position, float Yaw);

    public sealed record Piece([property: JsonPropertyName("piece")] string Kind, Vector3 Position, float Yaw, string Layer);

    /// <summary>A soldier's place. He is "Idle", walks his "Patrol" points, or may "Wander" within the radius.</summary>
    public sealed record Post(string Name, Vector3 Position, float Yaw, string Behaviour, Vector3[]? Patrol, float Radius);

    public sealed record Cover(string Name, Vector3 Position, float Yaw, float Height);

    public sealed record Trigger(string Name, int Floor, Vector3 Centre, Vector3 Size);

    /// <summary>Its colour is linear.</summary>
    public sealed record Lamp(Vector3 Position, Vector3 Colour, float Power, float Range);

    /// <summary>The fog is a linear colour and a density.</summary>
    public sealed record Mood(Vector3 Direction, Vector3 Down, Vector3 Up, Vector3 Key, float[] Fog);

    public sealed record View(Vector3 Eye, Vector3 Target);

    /// <summary>A box, or a ramp from the middle of its foot to the middle of its top.</summary>
    public sealed record Solid(string Piece, string Surface, Vector3 Centre, Vector3 Size, float Yaw, Vector3[]? Ramp,
        float Width);

    private sealed class PointConverter : JsonConverter<Vector3>
    {
        public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            new(JsonSerializer.Deserialize<float[]>(ref reader, options));

        public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new[] { value.X, value.Y, value.Z }, options);
    }
}
