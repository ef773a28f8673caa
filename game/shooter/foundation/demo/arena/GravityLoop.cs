namespace Vantrel.Shooter;

/// <summary>
/// A trigger around a track of two straights and two half circles, in which a character falls away from the middle. The
/// straights run along z. It must stand unrotated, and holds only the last character that came in.
/// </summary>
[RunOrder(-20)] // before the character's step: one that is loaded at the top enters anew, and must not begin to fall
public sealed class GravityLoop : Component
{
    internal float m_StraightLength = 20f;
    internal float m_GravityStrength = 9.82f;

    private Collider? m_ControllerCollider;
    private ITolvCharacterController? m_Controller;

    protected override void Validate() => m_GravityStrength = MathF.Abs(m_GravityStrength);

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Get<ITolvCharacterController>() is not { characterGravity: not null } controller)
            return;
        (m_Controller, m_ControllerCollider) = (controller, other);
        Pull(Vector3.Down);
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other != m_ControllerCollider)
            return;
        Pull(Vector3.Down);
        (m_Controller, m_ControllerCollider) = (null, null);
    }

    protected override void OnStep(float dt)
    {
        if (!m_Controller.Exists() || !m_ControllerCollider.Exists())
        {
            (m_Controller, m_ControllerCollider) = (null, null);
            return;
        }

        var feet = Transform.PointToLocal(m_ControllerCollider.Transform.Position + m_Controller.up * m_Controller.radius);
        var intoCurve = feet.Z - Maths.Clamp(feet.Z, -m_StraightLength / 2f, m_StraightLength / 2f);
        if (intoCurve == 0f)
            Pull(feet.Y > 0f ? Vector3.Up : Vector3.Down);
        else
            Pull(new Vector3(0f, feet.Y, intoCurve).Normalized);
    }

    private void Pull(Vector3 direction) => m_Controller.OrNone()?.characterGravity.gravity = direction * m_GravityStrength;
}
