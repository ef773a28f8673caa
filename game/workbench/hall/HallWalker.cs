/*
 * Turns the body by the mouse's sideways movement and the head by its vertical movement, then
 * makes two sweeps per frame, first along the keys and then down at a constant speed. Slide does
 * both by casting a capsule and moving the transform itself.
 */
namespace Vantrel.Workbench;

/// <summary>
/// Walks the hall with the movement keys and the mouse: a capsule that slides along what it touches, and no more.
/// </summary>
internal sealed class HallWalker : Component
{
    private const float k_Speed = 4f, k_Radius = 0.35f, k_Skin = 0.01f;

    internal Transform m_Head = null!;

    private float m_Pitch;

    protected override void OnFirstFrame() => Input.CursorCaptured = true;

    protected override void OnFrame(float dt)
    {
        Transform.Rotation *= Quaternion.FromAngles(0f, Input.Axis("Mouse X"), 0f);
        m_Pitch = Maths.Clamp(m_Pitch - Input.Axis("Mouse Y"), -85f, 85f);
        m_Head.LocalAngles = new(m_Pitch, 0f, 0f);

        var wish = new Vector3(Input.RawAxis("Horizontal"), 0f, Input.RawAxis("Vertical"));
        Slide(Transform.DirectionToWorld(wish.Normalized) * k_Speed * dt, rests: false);
        Slide(Vector3.Down * k_Speed * dt, rests: true);
    }

    /// <summary>
    /// Each turn moves up to the hit, pushes any body there and sends the remainder along the
    /// surface, three times at most. With rests, a normal whose Y is above 0.7 ends the fall: the
    /// hall's 30 degree ramp (0.87) holds him, and the 50 degree one (0.64) lets him slide.
    /// </summary>
    private void Slide(Vector3 way, bool rests)
    {
        for (var turn = 0; turn < 3 && way != Vector3.Zero; turn++)
        {
            var (low, high) = (Transform.Position + Vector3.Up * k_Radius, Transform.Position + Vector3.Up * 1.45f);
            if (!Physics.CastCapsule(low, high, k_Radius, way, out var hit, way.Length(), triggers: TriggerMode.Never,
                ignore: Transform, reportTouching: true))
            {
                Transform.Position += way;
                return;
            }
            var done = way.Normalized * hit.Distance;
            Transform.Position += done + hit.Normal * k_Skin * (rests ? 0f : 1f);
            hit.Body?.AddForceAt(way.Normalized * 2f, hit.Point, ForceKind.Impulse);
            way = rests && hit.Normal.Y > 0.7f ? Vector3.Zero : Vector3.ProjectOnPlane(way - done, hit.Normal);
        }
    }
}
