/*
 * Moves its object's local position each late frame towards the sum of a swing, paced by the
 * distance walked on the ground, and a lag against the smoothed mouse movement.
 */
using Vantrel.Shooter;

namespace Vantrel.Survival;

/// <summary>Lets the hands lag behind a turn of the view and swing with the player's steps.</summary>
public sealed class Sway : Component
{
    private const float k_StepsPerMetre = 0.5f;
    private const float k_FullSwingSpeed = 4f;

    private FPSController m_Controller = null!;
    private ITolvCharacterController m_Capsule = null!;
    private float m_Steps;

    protected override void OnCreated() =>
        (m_Controller, m_Capsule) = (RequireInParents<FPSController>(), RequireInParents<ITolvCharacterController>());

    protected override void OnLate(float dt)
    {
        // The lag divides by dt, so a frame in which no time passes must stop here.
        if (dt <= 0f)
            return;

        var speed = m_Capsule.isGrounded ? m_Capsule.velocity.Length() : 0f;
        // Two steps make one sideways cycle and two vertical ones, so wrapping at 2 causes no
        // jump.
        m_Steps = (m_Steps + speed * dt * k_StepsPerMetre) % 2f;
        var swing = new Vector2(0.01f * Maths.Sin(180f * m_Steps), 0.006f * Maths.Cos(360f * m_Steps)) * speed / k_FullSwingSpeed;
        var lag = Vector2.ClampLength(-0.0001f * m_Controller._smoothMouse / dt, 0.025f);
        Transform.LocalPosition = Vector3.LerpClamped(Transform.LocalPosition, (swing + lag).WithZ(0f), 12f * dt);
    }
}
