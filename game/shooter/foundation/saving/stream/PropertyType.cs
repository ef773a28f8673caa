namespace Vantrel.Shooter;

/// <summary>What a record of a save stream holds. The numbers are stored.</summary>
internal enum PropertyType : byte
{
    EndOfData,
    NextBuffer,
    PushContext,
    PopContext,
    Bool,
    Byte,
    SignedByte,
    Char,
    Short,
    UnsignedShort,
    Int,
    UnsignedInt,
    Long,
    UnsignedLong,
    Float,
    Double,
    String,
    Vector2,
    Vector3,
    Vector4,
    Vector2Int,
    Vector3Int,
    Quaternion,
    Color,
    Color32,
    Guid,
    DateTime,
    Serializable,
}

[Flags]
internal enum PropertyFlags : byte
{
    None = 0,
    IsArray = 1,
    Unnammed = 2,
    NullOrEmpty = 4,
}
