/*
 * Decides anew in each frame whether the zombie dies, waits, walks or strikes. Nearness or lost
 * health sets isWorried, which nothing here clears, and from then on Hunt steers the agent towards
 * the living player. OnFrame only sets the animator's flags; the damage is dealt in Strike, which
 * measures the distance again when the blow lands.
 */
using Vantrel.Shooter;

namespace Vantrel.Survival;

/// <summary>A zombie. Once the player has come near or has hurt him, he walks up and strikes, and never gives up.</summary>
public sealed class ZombieNPC : Component
{
    /// <summary>In metres a second.</summary>
    public const float Pace = 1.5f;

    private const float k_WorryDistance = 8f;
    /// <summary>
    /// An attack begins within 1.4 but lands up to 1.8, so a player who backs off to 1.7 is still
    /// hit, and one at 1.9 is not.
    /// </summary>
    private const float k_StrikesFrom = 1.4f, k_Reach = 1.8f;
    private const float k_TurnRate = 6f;
    private const int k_Damage = 10;

    private static readonly int s_Walks = NameHash.Of("Walks"), s_Strikes = NameHash.Of("Strikes");

    public bool isWorried;

    internal SoundClip[] m_Groans = [], m_Blows = [];

    private NavigationAgent m_Agent = null!;
    private Animator m_Animator = null!;
    private IHealthManager m_Health = null!;
    private PlayerStats? m_Player;

    public bool IsDead => !Require<IHealthManager>().isAlive;

    private Vector3 ToPlayer => m_Player!.Transform.Position - Transform.Position;

    /// <summary>For the moment of his attack's clip at which the blow lands. The clip takes a second.</summary>
    public static void Strike(Animator animator)
    {
        var zombie = animator.Require<ZombieNPC>();
        zombie.Require<SoundSource>().PlayOnce(Chance.Pick(zombie.m_Blows));
        if (zombie.m_Player.Exists() && zombie.ToPlayer.Length() <= k_Reach)
            zombie.m_Player.ApplyDamage(k_Damage);
    }

    /// <summary>
    /// He stops at 1.2, inside the 1.4 from which he strikes; stopping farther out could leave him
    /// standing short of an attack.
    /// </summary>
    protected override void OnCreated()
    {
        (m_Agent, m_Animator, m_Health) = (Require<NavigationAgent>(), Require<Animator>(), Require<IHealthManager>());
        (m_Agent.Speed, m_Agent.StoppingDistance) = (Pace, k_StrikesFrom - 0.2f);
    }

    protected override void OnFirstFrame() => m_Player = Scenes.FindFirst<PlayerStats>();

    protected override void OnFrame(float dt)
    {
        if (!m_Health.isAlive)
        {
            Die();
            return;
        }
        if (!m_Player.Exists())
            return;

        var distance = ToPlayer.Length();
        // The health test lets a shot from beyond 8 metres rouse him too.
        if (!isWorried && (distance <= k_WorryDistance || m_Health.health < m_Health.healthMax))
        {
            isWorried = true;
            Groan();
        }

        var hunts = isWorried && !PlayerStats.isPlayerDead;
        var strikes = hunts && distance <= k_StrikesFrom;
        if (hunts)
            Hunt(strikes ? ToPlayer : m_Agent.DesiredVelocity, dt);
        m_Animator.SetBool(s_Strikes, strikes);
        m_Animator.SetBool(s_Walks, m_Agent.Velocity.Length() > 0.2f);
    }

    private void Hunt(Vector3 facing, float dt)
    {
        m_Agent.Destination = m_Player!.Transform.Position;
        // Without the height he stays upright, and with no horizontal direction left he keeps his
        // rotation.
        if ((facing with { Y = 0f }).Normalized is var way && way != Vector3.Zero)
            Transform.Rotation = Quaternion.SlerpClamped(Transform.Rotation, Quaternion.Looking(way), k_TurnRate * dt);
    }

    private void Groan() => Require<SoundSource>().PlayOnce(Chance.Pick(m_Groans));

    private void Die()
    {
        Groan();
        m_Animator.CrossFade("Dead", 0.1f);
        GetAllInChildren<Collider>([]).ForEach(collider => collider.Enabled = false);
        // Switching himself off ends OnFrame, so that he dies only once.
        m_Agent.Enabled = Enabled = false;
    }
}
