namespace Vantrel.Shooter;

// Riding moving platforms.
public sealed partial class TolvCharacterController
{
    internal bool m_InheritPlatformYaw = true;
    internal TolvCharacterVelocityInheritance m_InheritPlatformVelocity;

    private Vector3 m_PlatformVelocity;
    private bool m_PlatformWasNull = true;

    public IMovingPlatform? platform { get; private set; }
    public bool ignorePlatforms { get; set; }
    public bool inheritPlatformYaw { get => m_InheritPlatformYaw; set => m_InheritPlatformYaw = value; }

    public TolvCharacterVelocityInheritance inheritPlatformVelocity
    {
        get => m_InheritPlatformVelocity;
        set => m_InheritPlatformVelocity = value;
    }

    private IMovingPlatform? Carrier => ignorePlatforms ? null : platform.OrNone();

    /// <returns>The platform's whole turn in this step, if the character turns with it.</returns>
    private Quaternion TurnWithPlatform()
    {
        if (!m_InheritPlatformYaw || Carrier is not { } carrier)
            return Quaternion.Identity;
        var turn = carrier.fixedRotation * carrier.previousRotation.Inverted;
        m_TargetRotation = GetYawFromRotation(turn) * m_TargetRotation;
        return turn;
    }

    private Quaternion GetYawFromRotation(Quaternion turn)
    {
        var (before, after) = (forward, Horizontal(turn * forward));
        var radians = MathF.Atan2(Vector3.Dot(Vector3.Cross(before, after), m_CurrentUp), Vector3.Dot(before, after));
        return Quaternion.CreateFromAxisAngle(m_CurrentUp, radians);
    }

    /// <summary>The carry is swept like any move, so a platform cannot take the character into a wall.</summary>
    private void QueuePlatformCarry(Quaternion turn, float dt)
    {
        if (Carrier is not { } carrier)
            return;
        var spot = carrier.fixedRotation.Inverted * (LowerCenter - carrier.fixedPosition);
        var carry = turn * (LowerCenter - (carrier.previousPosition + carrier.previousRotation * spot));
        m_PlatformVelocity = carry / dt;
        m_Moves.AddMoveLast(carry, slide: true, m_InheritPlatformVelocity switch
        {
            TolvCharacterVelocityInheritance.Full => VelocityCorrection.None,
            TolvCharacterVelocityInheritance.HorizontalOnly => VelocityCorrection.Vertical,
            TolvCharacterVelocityInheritance.VerticalOnly => VelocityCorrection.Horizontal,
            _ => VelocityCorrection.Full,
        });
    }

    /// <summary>
    /// A platform's collider only follows after this step, so a rising one leaves a gap under its rider. Gravity would
    /// have met the floor: the way down through that gap must not become a speed, which would be heard as footsteps.
    /// </summary>
    private void DiscountFallOntoRisingPlatform()
    {
        if (Carrier == null || Vector3.Dot(m_PlatformVelocity, m_CurrentUp) <= 0f)
            return;
        var ownRise = Vector3.Dot(m_TargetPosition - m_StartPosition - m_PositionCorrection, m_CurrentUp);
        m_PositionCorrection += m_CurrentUp * MathF.Min(ownRise, 0f);
    }

    /// <summary>On a platform the velocity is relative to it: its motion is taken off on landing and added on leaving.</summary>
    private Vector3 PlatformVelocityChange(float dt)
    {
        if (ignorePlatforms || m_PlatformWasNull == (platform == null))
            return Vector3.Zero;
        return platform == null ? m_PlatformVelocity : (platform.previousPosition - platform.fixedPosition) / dt;
    }
}
