namespace Vantrel.Shooter;

/// <summary>Throws a casing out of the ejection port.</summary>
public class StandardShellEject : DelayedEjector
{
    internal Transform m_ShellEjectProxy = null!; // its up is the way out
    internal PooledObject? m_ShellPrefab;
    internal float m_OutSpeed = 5f;
    internal float m_BackSpeed = 1f;
    internal float m_InheritVelocity = 0.25f; // share of the wielder's

    // The spin lies between these on each axis, in degrees a second.
    internal Vector3 m_AngularVelocityA;
    internal Vector3 m_AngularVelocityB;

    public override bool isModuleValid => m_ShellEjectProxy != null && m_ShellPrefab != null;

    public override void Eject() => StartRoutine(EjectWhenDue());

    private IEnumerator<Wait> EjectWhenDue()
    {
        if (Delay > 0f)
            yield return Wait.Seconds(Delay);
        yield return Wait.EndOfFrame;

        var port = m_ShellEjectProxy;
        var velocity = port.Up * m_OutSpeed - port.Forward * MathF.Max(0f, m_BackSpeed);
        if (m_InheritVelocity > 0f && firearm?.wielder?.motionController is { } motion)
            velocity += motion.characterController.velocity * m_InheritVelocity;

        var shares = new Vector3(Chance.Value(), Chance.Value(), Chance.Value());
        var spin = Vector3.Lerp(m_AngularVelocityA, m_AngularVelocityB, shares);
        Throw(m_ShellPrefab, port, port.Position + velocity * Clock.StepTime, velocity, spin);
    }
}
