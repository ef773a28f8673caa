/*
 * Makes an object with a player's tags, layers, colliders and health, but without controls or a
 * camera. Create assembles it, and the component finds its health and optional agent when created.
 * From then on HealthLost tells how much damage it has taken, and OnFrame sends it about if it has
 * an agent.
 */
using Vantrel.App;
using Vantrel.Shooter;
using static Vantrel.Shooter.PhysicsFilter;

namespace Vantrel.Workbench;

/// <summary>As much of a player as soldiers can see and hit. With an agent beside it, he strolls about the floor.</summary>
public sealed class StandIn : Component
{
    private const float k_Health = 10_000f; // the most that a health manager holds

    private BasicHealthManager m_Health = null!;
    private NavigationAgent? m_Agent;
    private float m_WalksOnAt;

    /// <summary>
    /// Zero at first; with 9,960 left it gives 40.
    /// </summary>
    public float HealthLost => k_Health - m_Health.health;

    public static SceneObject Create(Vector3 position, bool strolls = false)
    {
        // A child at chest height with a tag and layer of its own, apart from the capsule that
        // stands for the body.
        var target = new SceneObject("Target", at: new(0f, 1.3f, 0f), components: [new SphereCollider { Radius = 0.25f }])
        {
            Tag = "ShootTarget",
            Layer = LayerIndex.AiVisibility,
        };
        var player = new SceneObject("Player", position, children: [target], components:
        [
            new CapsuleCollider { Radius = 0.4f, Height = 1.8f, Center = new(0f, 0.9f, 0f) },
            new Body { IsKinematic = true },
            new BasicHealthManager { m_Health = k_Health, m_HealthMax = k_Health },
            new StandIn(),
        ])
        {
            Tag = "Player",
            Layer = LayerIndex.CharacterControllers,
        };
        return strolls ? player.With(new NavigationAgent { Speed = 3f }) : player;
    }

    /// <summary>
    /// The agent is looked up once, here, so one added later would not set him strolling.
    /// </summary>
    protected override void OnCreated()
    {
        (m_Health, m_Agent) = (Require<BasicHealthManager>(), Get<NavigationAgent>());
        GameVar.isPlayerAlive = true;
    }

    protected override void OnFrame(float dt)
    {
        if (m_Agent is null || Clock.Time < m_WalksOnAt)
            return;
        // Picks a new goal after 3 to 20 seconds whether or not he has reached the last one, and
        // keeps to his present height.
        m_Agent.Destination = new(Chance.Range(-18f, 18f), Transform.Position.Y, Chance.Range(-12f, 12f));
        m_WalksOnAt = Clock.Time + Chance.Range(3f, 20f);
    }
}
