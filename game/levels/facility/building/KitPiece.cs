using System.Text.Json;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A piece of the tower's kit, as its table describes it.</summary>
internal sealed class KitPiece : Asset
{
    private static readonly Lazy<Dictionary<string, KitPiece>> s_Table = new(() =>
        JsonSerializer.Deserialize<Dictionary<string, KitPiece>>(
            File.ReadAllBytes(Locate("mission/building/pieces.json")), JsonSerializerOptions.Web)!);

    /// <summary>One for all storeys, or one for each.</summary>
    public required string[] Models { get; init; }

    public required string Surface { get; init; }

    public required Box[] Solid { get; init; }

    /// <summary>The piece in the colours of a storey, with its solids.</summary>
    public static SceneObject Create(Furnishing place, int storey, bool castsShadow, FpsSurfaceMaterial? surface = null)
    {
        var piece = s_Table.Value[place.Piece];
        var model = ModelFile.Load("mission/" + piece.Models[storey % piece.Models.Length]);
        var look = new MeshView { Mesh = model.Mesh, IsFixed = true, CastsShadow = castsShadow };
        var made = new SceneObject(place.Piece, place.Position, Vector3.Up * place.Yaw, new(place.Stretch, 1f, 1f),
            [look, .. piece.Solid.Select(box => new BoxCollider { Center = new(box.Centre), Size = new(box.Size) })]);
        return Building.MadeOf(surface ?? (byte)FpsSurfaceMaterial.names.IndexOf(piece.Surface), made);
    }

    public sealed record Box(float[] Centre, float[] Size);
}
