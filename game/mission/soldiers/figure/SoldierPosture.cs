using Vantrel.Shooter;

namespace Vantrel.Mission;

/// <summary>
/// The last word on a soldier's pose, after the clips and the arm aim: he reels when he is hit, and dips his rifle where it
/// would stick in a wall.
/// </summary>
[RunOrder(200)]
internal sealed class SoldierPosture : Component
{
    private const float k_ReelSeconds = 0.4f, k_ReelDegrees = 22f;
    private const float k_RifleLength = 0.85f, k_DippedLength = 0.5f; // metres from the shoulder to the muzzle, level
    private const float k_Clearance = 0.12f;
    private const float k_DeepestDip = 75f;
    private const float k_DipSpeed = 360f, k_LiftSpeed = 90f, k_ReadySpeed = 720f; // degrees a second

    private static readonly int s_Flinch = NameHash.Of("Flinch");

    private NPC m_Soldier = null!;
    private NPCVision m_Eyes = null!;
    private Transform m_Spine = null!, m_Head = null!, m_LeftArm = null!, m_RightArm = null!;
    private int m_Health;
    private float m_SinceHit = k_ReelSeconds;
    private float m_Dip;

    protected override void OnCreated()
    {
        (m_Soldier, m_Eyes) = (Require<NPC>(), RequireInChildren<NPCVision>());
        (m_Spine, m_Head) = (RequireChild("spine").Transform, RequireChild("head").Transform);
        (m_LeftArm, m_RightArm) = (RequireChild("upper_arm_l").Transform, RequireChild("upper_arm_r").Transform);
        m_Health = m_Soldier.health;
    }

    protected override void OnLate(float dt)
    {
        Enabled = !m_Soldier.didCheckHealth;
        if (!Enabled)
            return;
        Reel(dt);
        Dip(dt);
    }

    // The clip of a hit only shakes his legs: the arm aim straightens out whatever it does to his back.
    private void Reel(float dt)
    {
        if (m_Soldier.health < m_Health && m_SinceHit > k_ReelSeconds / 2f)
        {
            m_SinceHit = 0f;
            Require<Animator>().CrossFade(s_Flinch, 0.05f);
        }
        (m_Health, m_SinceHit) = (m_Soldier.health, m_SinceHit + dt);
        if (m_SinceHit >= k_ReelSeconds)
            return;

        var degrees = k_ReelDegrees * Maths.Sin(180f * MathF.Sqrt(m_SinceHit / k_ReelSeconds)); // quickly back, slowly forth
        Bow(m_Spine, -degrees);
        Bow(m_Head, -degrees);
        LowerArms(degrees); // a hit does not spoil his aim
    }

    private void Dip(float dt)
    {
        var mustAim = m_Soldier.IsFiring || (m_Eyes.visibleTargets.Count > 0 && !m_Soldier.isReloading);
        var wanted = mustAim ? 0f : DipThatClears();
        m_Dip = Maths.MoveTowards(m_Dip, wanted, (mustAim ? k_ReadySpeed : wanted > m_Dip ? k_DipSpeed : k_LiftSpeed) * dt);
        if (m_Dip > 0f)
            LowerArms(m_Dip);
    }

    private float DipThatClears()
    {
        var barrel = m_Soldier.shootPoint.Forward;
        var stock = m_Soldier.shootPoint.Position - barrel * k_RifleLength;
        var walls = PhysicsFilter.Masks.StaticCharacterBlockers;
        if (!Physics.CastRay(stock, barrel, out var wall, k_RifleLength + k_Clearance, walls, TriggerMode.Never))
            return 0f;
        return k_DeepestDip * MathF.Sqrt(Maths.InverseLerp(k_RifleLength + k_Clearance, k_DippedLength, wall.Distance));
    }

    /// <summary>Both arms turn as one about the line of his shoulders, so his hands stay on the rifle.</summary>
    private void LowerArms(float degrees)
    {
        Bow(m_LeftArm, degrees);
        Bow(m_RightArm, degrees);
    }

    private void Bow(Transform bone, float degrees)
    {
        var shoulders = m_RightArm.Position - m_LeftArm.Position;
        bone.Rotation = Quaternion.AroundAxis(shoulders, degrees) * bone.Rotation;
    }
}
