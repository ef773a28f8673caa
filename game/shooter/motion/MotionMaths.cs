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

    /// <summary>A vector that points into the ground under the character, raised onto it; none for any other.</summary>
    public static Vector3? LiftedOntoGround(this ITolvCharacterController character, Vector3 vector)
    {
        var lift = character.isGrounded ? DistanceToPlane(vector, character.up, character.groundSurfaceNormal) : 0f;
        return lift > 0.001f ? vector + character.up * lift : null;
    }

    /// <summary>The share of a speed that is left sideways and backwards.</summary>
    public static float DirectionFactor(Vector2 input, float strafe, float reverse) =>
        float.Lerp(1f, reverse, Maths.Clamp01(-input.Y)) * float.Lerp(1f, strafe, Maths.Clamp01(MathF.Abs(input.X)));

    /// <summary>A damping of 0 to 1 as a smoothing time of 0.05 to 0.25 seconds.</summary>
    public static float SmoothTime(float damping) => 0.05f + 0.2f * Maths.Clamp01(damping);

    /// <summary>The curve made to run from time 0 to 1, and to hold its values outside.</summary>
    public static Curve OverUnitTime(Curve curve) => curve.Keys switch
    {
        [] => Curve.Eased(0f, 1f, 1f, 0f),
        [var only] => new Curve(only, new CurveKey(1f, 0f)),
        [var first, .. var middle, var last] => new Curve([first with { Time = 0f }, .. middle, last with { Time = 1f }]),
    };

    /// <summary>A vector without its part along the character's up.</summary>
    public static Vector3 Flatten(this ITolvCharacterController character, Vector3 vector) =>
        Vector3.ProjectOnPlane(vector, character.up);

    /// <summary>The direction that leads straight up a wall or a slope.</summary>
    public static Vector3 UpAlong(this ITolvCharacterController character, Vector3 normal) =>
        Vector3.ProjectOnPlane(character.up, normal).Normalized;

    /// <summary>A heading turned to the right. Angles of up to a tenth of a degree count as none.</summary>
    public static Vector3 Turned(this ITolvCharacterController character, Vector3 heading, float degrees) =>
        MathF.Abs(degrees) > 0.1f ? Quaternion.AroundAxis(character.up, degrees) * heading : heading;

    /// <summary>A move input (x right, y forward) as a direction in the world.</summary>
    public static Vector3 ToWorld(this ITolvCharacterController character, Vector2 input) =>
        character.right * input.X + character.forward * input.Y;

    /// <summary>A world vector as the character sees it from above: x right, y forward.</summary>
    public static Vector2 ToPlan(this ITolvCharacterController character, Vector3 vector) =>
        new(Vector3.Dot(vector, character.right), Vector3.Dot(vector, character.forward));
}
