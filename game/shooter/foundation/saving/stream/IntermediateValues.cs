using System.Text.Json.Serialization;

namespace Vantrel.Shooter;

// Vectors, rotations and colours as JSON has them. Each lies in memory as the value that it stands for does.
// They are read through their constructors, so that a missing number is damage.

[method: JsonConstructor]
internal readonly record struct IntermediateVector2(float x, float y);

[method: JsonConstructor]
internal readonly record struct IntermediateVector3(float x, float y, float z);

[method: JsonConstructor]
internal readonly record struct IntermediateVector4(float x, float y, float z, float w);

[method: JsonConstructor]
internal readonly record struct IntermediateVector2Int(int x, int y);

[method: JsonConstructor]
internal readonly record struct IntermediateVector3Int(int x, int y, int z);

[method: JsonConstructor]
internal readonly record struct IntermediateColor32(byte r, byte g, byte b, byte a);
