namespace Vantrel.Shooter;

/// <summary>Two whole numbers that are saved as one value.</summary>
public readonly record struct Int2(int X, int Y);

/// <summary>Three whole numbers that are saved as one value.</summary>
public readonly record struct Int3(int X, int Y, int Z);

/// <summary>A colour that is saved with one byte a channel.</summary>
public readonly record struct ByteColor(byte R, byte G, byte B, byte A);
