namespace Vantrel.Engine;

/// <summary>Where arrows, d-pad or stick point.</summary>
public enum MoveDirection
{
    None,
    Left,
    Up,
    Right,
    Down,
}
