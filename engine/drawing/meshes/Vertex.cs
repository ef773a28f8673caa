namespace Vantrel.Engine;

/// <summary>A corner of a mesh. Its colour is linear RGBA, with any baked light in it.</summary>
public record struct Vertex(Vector3 Position, Vector3 Normal, Vector4 Color, Vector2 Uv = default);
