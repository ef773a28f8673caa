namespace Vantrel.Engine;

/// <summary>The four sides of a cell or patch, in order round it.</summary>
internal enum Side
{
    West,
    North,
    East,
    South,
}
