namespace Vantrel.Shooter;

/// <summary>Knocks the weapon back and up, and the head a little with it. Both spring back by themselves.</summary>
public class SpringRecoilHandler : MovingRecoilHandler
{
    internal AdditiveKicker? m_WeaponKicker; // the first on or below the object when not set
    internal float m_WeaponKnockBack = 0.01f;
    internal float m_RotationDuration = 0.5f;
    internal float m_KnockBackDuration = 0.75f;

    // Degrees upwards. The weapon takes the head's on top of its own.
    internal float m_WeaponRotation = 1f;
    internal float m_WeaponRotationAimed = 1f;
    internal float m_HeadRotation = 0.5f;
    internal float m_HeadRotationAimed = 0.5f;

    // How far a kick may lean to either side, in right angles.
    internal float m_WeaponWander = 0.1f;
    internal float m_HeadWander;

    // Whether the kick keeps its size when aiming steadies the springs.
    internal bool m_BypassMoveMultiplier;
    internal bool m_BypassRotateMultiplier = true;

    private AdditiveKicker? m_HeadKicker;

    public override bool isModuleValid => m_WeaponKicker != null;

    public override void Recoil()
    {
        var wander = m_WeaponWander == 0f && m_HeadWander == 0f ? 0f : Chance.Range(-90f, 90f);
        StartRoutine(KickAfterPicture(wander, IsAiming, m_MoveMultiplier, m_RotateMultiplier));
        base.Recoil();
    }

    public override void SetRecoilMultiplier(float move, float rotation)
    {
        if (m_BypassMoveMultiplier)
            m_MoveMultiplier = Inverse(move);
        if (m_BypassRotateMultiplier)
            m_RotateMultiplier = Inverse(rotation);
        ScaleSprings(firearm?.wielder?.headTransformHandler, move, rotation);
        ScaleSprings(m_WeaponKicker?.Get<IAdditiveTransformHandler>(), move, rotation);
    }

    protected override void ApplyLoadedMultipliers() =>
        SetRecoilMultiplier(
            m_BypassMoveMultiplier ? Inverse(m_MoveMultiplier) : m_MoveMultiplier,
            m_BypassRotateMultiplier ? Inverse(m_RotateMultiplier) : m_RotateMultiplier);

    protected override void Validate()
    {
        base.Validate();
        m_WeaponKicker ??= GetInChildren<AdditiveKicker>();
        m_WeaponKnockBack = Maths.Clamp(m_WeaponKnockBack, 0f, 0.5f);
        m_WeaponRotation = Maths.Clamp(m_WeaponRotation, 0f, 45f);
        m_WeaponRotationAimed = Maths.Clamp(m_WeaponRotationAimed, 0f, 45f);
        m_HeadRotation = Maths.Clamp(m_HeadRotation, -45f, 45f);
        m_HeadRotationAimed = Maths.Clamp(m_HeadRotationAimed, -45f, 45f);
        m_RotationDuration = Maths.Clamp(m_RotationDuration, 0.01f, 5f);
        m_KnockBackDuration = Maths.Clamp(m_KnockBackDuration, 0.01f, 5f);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (m_WeaponKicker == null)
            Log.Info("Firearm uses spring recoil but has no additive kicker component attached.");
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_HeadKicker = firearm?.wielder?.headTransformHandler?.GetAdditiveTransform<AdditiveKicker>();
    }

    private static float Inverse(float value) => MathF.Abs(value) > 1e-5f ? 1f / value : 0f;

    private static Quaternion Upwards(float degrees, float lean) =>
        Quaternion.AroundAxis(Quaternion.AroundAxis(Vector3.Forward, lean) * Vector3.Left, degrees);

    // The picture of the shot shows the weapon still on its target.
    private IEnumerator<Wait> KickAfterPicture(float wander, bool aimed, float move, float rotate)
    {
        yield return Wait.EndOfFrame;
        if (move > 0f)
            m_WeaponKicker?.KickPosition(Vector3.Back * m_WeaponKnockBack * move, m_KnockBackDuration);
        if (rotate <= 0f)
            yield break;

        var (weapon, head) = aimed ? (m_WeaponRotationAimed, m_HeadRotationAimed) : (m_WeaponRotation, m_HeadRotation);
        m_WeaponKicker?.KickRotation(Upwards((weapon + head) * rotate, wander * m_WeaponWander), m_RotationDuration);
        if (m_HeadRotation > 0f)
            m_HeadKicker?.KickRotation(Upwards(head * rotate, wander * m_HeadWander), m_RotationDuration);
    }
}
