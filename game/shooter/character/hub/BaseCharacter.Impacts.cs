/*
 * Turns the motion controller's impacts into damage and landing sounds. FeelImpacts subscribes the
 * handlers, and the length of each impulse is used as the speed. TakeImpact sends that speed
 * through ImpactDamage to the health manager, while Land picks a clip by hardness and ground
 * surface and then raises onLanded.
 */
namespace Vantrel.Shooter;

public partial class BaseCharacter
{
    /// <summary>
    /// Damage dealt at exactly the full speed, and the scale for every other speed.
    /// </summary>
    private const float k_FullImpactDamage = 100f;

    // Speeds into the surface, in metres a second: above the first an impact hurts, at the second it does the full damage.
    internal bool m_ApplyFallDamage = true;
    /// <summary>
    /// With 10 and 40, a landing at 25 costs (25 - 10) * 100 / 30 = 50 points, and one at 70 costs
    /// 200.
    /// </summary>
    internal float m_LandingMinForce = 10f;
    internal float m_LandingFullForce = 40f;
    internal bool m_BodyImpactDamage = true;
    internal float m_BodyMinForce = 25f;
    internal float m_BodyFullForce = 100f;
    internal bool m_HeadImpactDamage = true;
    internal float m_HeadMinForce = 7.5f;
    internal float m_HeadFullForce = 20f;

    internal SurfaceAudioData? m_SoftLandings;
    internal SurfaceAudioData? m_HardLandings;
    internal float m_MinLandingThreshold = 0.5f;
    internal float m_HardLandingThreshold = 8f;
    internal float m_MaxRayDistance = 1f; // of the ray that finds the ground's surface
    internal float m_RayOffset = 0.5f; // it starts this far above the feet

    private ImpactDamageSource? m_ImpactDamageSource;

    public delegate void LandingEventDelegate(FpsSurfaceMaterial surface, bool hardLanding);

    /// <summary>Only a character that can make sounds reports its landings.</summary>
    public event LandingEventDelegate? onLanded;

    public bool applyFallDamage { get => m_ApplyFallDamage; set => m_ApplyFallDamage = value; }
    public bool applyBodyImpactDamage { get => m_BodyImpactDamage; set => m_BodyImpactDamage = value; }
    public bool applyHeadImpactDamage { get => m_HeadImpactDamage; set => m_HeadImpactDamage = value; }

    /// <summary>Not capped: twice as far above the minimum does twice the damage.</summary>
    internal static float ImpactDamage(float speed, float minForce, float fullForce) =>
        speed <= minForce ? 0f
        : fullForce <= minForce ? float.MaxValue
        : (speed - minForce) * k_FullImpactDamage / (fullForce - minForce);

    protected override void Validate()
    {
        Limit(ref m_LandingMinForce, ref m_LandingFullForce);
        Limit(ref m_BodyMinForce, ref m_BodyFullForce);
        Limit(ref m_HeadMinForce, ref m_HeadFullForce);

        // The two are limited separately, so full can still end up at or below min. ImpactDamage
        // then avoids the division and makes any speed above min deal float.MaxValue.
        static void Limit(ref float min, ref float full) =>
            (min, full) = (Maths.Clamp(min, 1f, 100f), Maths.Clamp(full, 10f, 1000f));
    }

    /// <summary>
    /// Needs m_MotionController to be found already, and must run once, since a second call would
    /// subscribe again and double the damage.
    /// </summary>
    private void FeelImpacts()
    {
        m_ImpactDamageSource = new(this);
        // The lambdas read the switches and speeds at the moment of impact, so later changes to
        // them take effect without subscribing again.
        m_MotionController?.onGroundImpact += impulse =>
            TakeImpact(m_ApplyFallDamage, impulse, m_LandingMinForce, m_LandingFullForce);
        m_MotionController?.onGroundImpact += Land;
        m_MotionController?.onBodyImpact += impulse => TakeImpact(m_BodyImpactDamage, impulse, m_BodyMinForce, m_BodyFullForce);
        m_MotionController?.onHeadImpact += impulse => TakeImpact(m_HeadImpactDamage, impulse, m_HeadMinForce, m_HeadFullForce);
    }

    private void TakeImpact(bool hurts, Vector3 impulse, float minForce, float fullForce)
    {
        if (hurts && ImpactDamage(impulse.Length(), minForce, fullForce) is > 0f and var damage)
            m_HealthManager?.AddDamage(damage, false, m_ImpactDamageSource);
    }

    private void Land(Vector3 impulse)
    {
        var speed = impulse.Length();
        if (audioHandler == null || speed < m_MinLandingThreshold)
            return;

        var hard = speed > m_HardLandingThreshold;
        // Either set stands in for the other when only one is assigned.
        var sounds = hard ? m_HardLandings ?? m_SoftLandings : m_SoftLandings ?? m_HardLandings;
        var surface = GetGroundSurface();
        if (sounds != null && sounds.GetAudioClip(surface, out var volume) is { } clip)
            audioHandler.PlayClip(clip, FpsCharacterAudioSource.Feet, volume);
        // Reached even when no clip was found, so listeners do not depend on the sound data.
        onLanded?.Invoke(surface, hard);
    }

    private FpsSurfaceMaterial GetGroundSurface()
    {
        // Starting above the feet keeps the ray from beginning inside the ground. With an offset
        // of 0.5 and a length of 1 it reaches 0.5 below them.
        var down = new Ray(Transform.Position + Vector3.Up * m_RayOffset, Vector3.Down);
        return PhysicsExtensions.RaycastNonAllocSingle(
                   down, out var hit, m_MaxRayDistance, PhysicsFilter.Masks.BulletBlockers, Transform, TriggerMode.Never)
               && hit.Transform.Get<BaseSurface>() is { } surface
            ? surface.GetSurface(hit)
            : FpsSurfaceMaterial.Default;
    }

    /// <summary>What a character's own falls and collisions count as.</summary>
    public sealed class ImpactDamageSource(BaseCharacter character) : IDamageSource
    {
        public DamageFilter outDamageFilter { get; set; } = new(DamageType.Fall, DamageTeamFilter.All);
        /// <summary>
        /// Looked up at each read, so damage is credited to whoever controls the character at that
        /// time.
        /// </summary>
        public IController? controller => character.controller;
        public Transform? damageSourceTransform => character.localTransform;
        public string description => "Impact";
    }
}
