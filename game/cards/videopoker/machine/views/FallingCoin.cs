namespace Vantrel.VideoPoker;

/// <summary>A coin of the rain. It tumbles down, bounces above the control panel, and flies to the balance when called.</summary>
public sealed class FallingCoin : Component
{
    private const float k_Gravity = 1800f; // canvas units a second, each second
    private const float k_Bounce = 0.45f;

    private Vector2 m_Velocity;
    private float m_Floor;

    /// <summary>At speed factor 1, crossing the screen takes a second. The coin is gone when it arrives.</summary>
    public Routine? FlyTo(Vector3 target, float speedFactor)
    {
        Enabled = false;
        return StartRoutine(Fly(Transform.Position, target, speedFactor));
    }

    protected override void OnCreated()
    {
        m_Velocity = new Vector2(Chance.Range(-90f, 90f), 0f);
        m_Floor = Chance.Range(170f, 250f);
    }

    protected override void OnFrame(float dt)
    {
        m_Velocity.Y -= k_Gravity * dt;
        var position = Transform.Position.XY + m_Velocity * dt;
        if (position.Y < m_Floor)
        {
            position.Y = m_Floor;
            m_Velocity *= new Vector2(k_Bounce, -k_Bounce);
        }

        Transform.Position = position.WithZ(0f);
        Transform.LocalRotation *= Quaternion.FromAngles(0f, 0f, -4f * m_Velocity.X * dt);
    }

    private IEnumerator<Wait> Fly(Vector3 from, Vector3 to, float speedFactor)
    {
        var seconds = Vector3.Distance(from, to) / (Ui.Size.X * speedFactor);
        yield return Wait.For(Tween.Over(seconds, share => Transform.Position = Vector3.Lerp(from, to, share)));
        Object.Destroy();
    }
}
