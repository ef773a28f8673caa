/*
 * Reads the velocity on entry, exit or both, and replaces it in the way that m_What chooses.
 */
namespace Vantrel.Shooter;

/// <summary>Sets, limits or scales the character's velocity.</summary>
public sealed class ModifyCharacterVelocityBehaviour : MotionGraphBehaviour
{
    internal When m_When = When.EnterOnly;
    internal What m_What = What.ClampSpeed;
    internal float m_FloatValue = 10f;
    internal Vector3 m_VectorValue;

    public enum When { EnterAndExit, EnterOnly, ExitOnly }

    public enum What { SetLocal, SetWorld, ClampSpeed, Multiply }

    /// <summary>
    /// Negative values are allowed, so Multiply can reverse the motion: -1 sends the character back
    /// at the same speed.
    /// </summary>
    public override void Validate() => m_FloatValue = Math.Clamp(m_FloatValue, -100f, 100f);

    public override void OnEnter()
    {
        if (m_When != When.ExitOnly)
            Modify();
    }

    public override void OnExit()
    {
        if (m_When != When.EnterOnly)
            Modify();
    }

    private void Modify()
    {
        var velocity = characterController.velocity;
        // ClampSpeed leaves a speed within the limit as it is: with 10, a speed of 8 stays and 14
        // becomes 10.
        if (m_What == What.ClampSpeed && velocity.Length() <= MathF.Abs(m_FloatValue))
            return;
        // The last arm serves Multiply.
        characterController.SetVelocity(m_What switch
        {
            What.SetLocal => controller.localTransform.DirectionToWorld(m_VectorValue),
            What.SetWorld => m_VectorValue,
            What.ClampSpeed => velocity.Normalized * m_FloatValue,
            _ => velocity * m_FloatValue,
        });
    }
}
