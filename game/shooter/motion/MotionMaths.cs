namespace Vantrel.Shooter;

/// <summary>Small sums that the controller, the states and the behaviours share.</summary>
internal static class MotionMaths
{
    /// <summary>How far a value is between two limits, 0 to 1. Equal limits make a step: 0 up to them, 1 beyond.</summary>
    public static float Ramp(float from, float to, float value) =>
        from == to ? (value > from ? 1f : 0f) : Maths.Clamp01((value - from) / (to - from));

    /// <summary>
    /// Moves a point along a direction onto the plane through the origin; the distance is 0 for a parallel line.
    /// </summary>
    public static float DistanceToPlane(Vector3 point, Vector3 direction, Vector3 normal)
    {
        var closing = Vector3.Dot(direction, normal);
        return Maths.Approximately(closing, 0f) ? 0f : -Vector3.Dot(point, normal) / closing;
    }

    /// <summary>A move input (x right, y forward) as a direction in the world.</summary>
    public static Vector3 ToWorld(this ITolvCharacterController character, Vector2 input) =>
        character.right * input.X + character.forward * input.Y;

    /// <summary>A world vector as the character sees it from above: x right, y forward.</summary>
    public static Vector2 ToPlan(this ITolvCharacterController character, Vector3 vector) =>
        new(Vector3.Dot(vector, character.right), Vector3.Dot(vector, character.forward));
}
