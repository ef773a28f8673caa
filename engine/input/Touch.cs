namespace Vantrel.Engine;

/// <summary>A finger on the screen in this frame.</summary>
/// <param name="Id">The lowest number that was free when the finger came down.</param>
/// <param name="Phase">What it did since the last frame.</param>
/// <param name="Position">Pixels from the window's bottom left corner.</param>
/// <param name="Movement">Pixels since the last frame.</param>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Movement = default);

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}
