/*
 * Turns a shot into one random kick and splits it between two effects. Recoil picks a profile, and
 * a frame later KickNextFrame works out the angles and hands them to the weapon's
 * FirearmRecoilEffect and the body's CharacterRecoilEffect, which play the curves. OnCreated finds
 * the weapon's effect and listens for a change of wielder, so that the body's effect belongs to
 * whoever holds the firearm. SetRecoilMultiplier scales the springs of the handlers, not these
 * kicks.
 */
namespace Vantrel.Shooter;

/// <summary>Shapes each kick with curves, and shares it between the wielder's upper body and the weapon.</summary>
public class BetterSpringRecoilHandler : MovingRecoilHandler
{
    private const float k_MaxJiggle = 5f; // degrees

    internal RecoilProfile m_HipFireRecoil = new();
    internal RecoilProfile m_AimedRecoil = new();

    private IAdditiveTransformHandler? m_FirearmTransformHandler;
    private FirearmRecoilEffect? m_WeaponRecoilEffect;
    private CharacterRecoilEffect? m_BodyRecoilEffect;

    public override void Recoil()
    {
        base.Recoil();
        // The profile is settled at the shot, so lowering the sights before the next frame does
        // not change it.
        StartRoutine(KickNextFrame(IsAiming ? m_AimedRecoil : m_HipFireRecoil));
    }

    public override void SetRecoilMultiplier(float move, float rotation)
    {
        (m_MoveMultiplier, m_RotateMultiplier) = (move, rotation);
        ScaleSprings(m_FirearmTransformHandler, move, rotation);
        ScaleSprings(firearm?.wielder?.headTransformHandler, move, rotation);
        ScaleSprings(firearm?.wielder?.bodyTransformHandler, move, rotation);
    }

    protected override void Validate()
    {
        base.Validate();
        m_HipFireRecoil.Validate();
        m_AimedRecoil.Validate();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_FirearmTransformHandler = firearm?.GetInChildren<IAdditiveTransformHandler>();
        m_WeaponRecoilEffect = EffectOn<FirearmRecoilEffect>(m_FirearmTransformHandler);
        // The event tells only of changes, so the wielder that is already there is passed in by
        // hand on the next line.
        firearm?.onWielderChanged += OnWielderChanged;
        OnWielderChanged(firearm?.wielder);
    }

    /// <summary>
    /// Reuses an effect that is already there, so that a character who takes up the weapon again
    /// does not gather a second one. Null without a handler.
    /// </summary>
    private static T? EffectOn<T>(IAdditiveTransformHandler? handler) where T : Component, new() =>
        handler?.Get<T>() ?? handler?.Object.Add(new T());

    /// <summary>From -1 to 1, and more often far out than near 0.</summary>
    private static float Swing()
    {
        // Squaring pushes the small draws outwards: 0.1 gives 0.99, 0.5 gives 0.75 and 0.9 gives
        // 0.19. CopySign then restores the side, so -0.5 gives -0.75.
        var draw = Chance.Range(-1f, 1f);
        return MathF.CopySign(1f - draw * draw, draw);
    }

    /// <summary>
    /// With no wielder the body's effect becomes null, and a kick then reaches the weapon alone.
    /// </summary>
    private void OnWielderChanged(ICharacter? wielder)
    {
        EffectOn<CharacterRecoilEffect>(wielder?.headTransformHandler); // the head has one too, though only the body's is kicked
        m_BodyRecoilEffect = EffectOn<CharacterRecoilEffect>(wielder?.bodyTransformHandler);
    }

    private IEnumerator<Wait> KickNextFrame(RecoilProfile profile)
    {
        yield return Wait.NextFrame;

        // Degrees from straight up. The default wander of 0.2 allows 18 to either side, and a
        // swing of 0.75 leans 13.5.
        var lean = Swing() * 90f * profile.wander;
        // X is to the right and Y upwards. A lean of 13.5 with the default angle of 0.5 gives
        // about (0.117, 0.486).
        var kick = new Vector2(profile.horizontalMultiplier * Maths.Sin(lean), Maths.Cos(lean)) * profile.recoilAngle;
        // The weapon takes 0.2 of the sideways part and 0.05 of the upward part, here about
        // (0.023, 0.024). The view gets the remaining (0.093, 0.462), so the two add up to the
        // whole kick whatever the shares are.
        var ofWeapon = kick * new Vector2(profile.horizontalDivergence, profile.verticalDivergence);
        var ofView = kick - ofWeapon;
        var jiggle = Swing() * k_MaxJiggle * MathF.Max(0f, profile.jiggle);

        m_BodyRecoilEffect?.AddRecoil(ofView.X, ofView.Y, profile.duration, profile.recoilSpringCurve);
        m_WeaponRecoilEffect?.AddRecoil(ofWeapon.X, ofWeapon.Y, profile.recoilSpringCurve,
            profile.pushBack, profile.maxPushBack, profile.weaponPushCurve, jiggle, profile.weaponJiggleCurve, profile.duration);
    }

    /// <summary>One kick, from the hip or aimed.</summary>
    public sealed class RecoilProfile
    {
        public float recoilAngle = 0.5f;
        public float wander = 0.2f; // how far it may lean to either side, in right angles
        public float horizontalMultiplier = 1f;
        public float verticalDivergence = 0.05f; // the weapon's share; the view takes the rest
        public float horizontalDivergence = 0.2f;
        public float pushBack = 0.005f; // metres with each shot
        /// <summary>
        /// Pushes pile up when shots come faster than the weapon settles, and FirearmRecoilEffect
        /// stops the sum here.
        /// </summary>
        public float maxPushBack = 0.03f;
        public float jiggle = 0.2f;
        public float duration = 0.5f;
        /// <summary>
        /// Values are shares of the peak over the kick's duration: 1 at 0.05, then -0.05 at 0.7,
        /// 0.02 at 0.9 and 0 at the end. With a duration of 0.5 seconds the peak comes after 0.025.
        /// </summary>
        public Curve recoilSpringCurve = Jolt(new(0.7f, -0.05f), new(0.9f, 0.02f));
        public Curve weaponJiggleCurve = Jolt(new(0.35f, -0.35f), new(0.55f, 0.25f), new(0.75f, -0.05f));
        public Curve weaponPushCurve = Jolt(new(0.25f, -0.05f), new(0.65f, 0.02f));

        internal void Validate()
        {
            recoilAngle = Maths.Clamp(recoilAngle, 0f, 45f);
            horizontalMultiplier = Maths.Clamp(horizontalMultiplier, 0f, 10f);
            pushBack = Maths.Clamp(pushBack, 0f, 0.5f);
            maxPushBack = Maths.Clamp(maxPushBack, 0f, 0.5f);
            duration = Maths.Clamp(duration, 0.05f, 5f);
        }

        /// <summary>Leaps to its peak, and comes to rest by way of these keys.</summary>
        private static Curve Jolt(params CurveKey[] swings) =>
            new([new(0f, 0f, OutTangent: 50f), new(0.05f, 1f), .. swings, new(1f, 0f)]);
    }
}
