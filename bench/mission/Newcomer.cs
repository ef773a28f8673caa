using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>
/// Plays like somebody who has never seen the tower: he notices only what is in front of him, has to search for soldiers,
/// stairs and medkits, stops to look round, and aims unsteadily. He takes no cover and never sprints.
/// </summary>
internal sealed class Newcomer : ScriptedPlayer
{
    private const float k_Attention = 35f; // degrees from the crosshair
    private const float k_SearchRange = 9f; // metres within which a look tells him that a place is empty
    private const float k_WalkTime = 5f, k_LookTime = 3f; // seconds, in turns
    private const float k_Hurt = 50f;

    private readonly float m_Clumsiness;
    private readonly List<Vector3> m_Unsearched = [];
    private readonly HashSet<HealthPickup> m_SeenMedkits = [];
    private FloorPlan? m_Searched;
    private Vector3 m_Goal;
    private bool m_KnowsStairs;
    private float m_Health;
    private float m_HitTime = float.NegativeInfinity;

    /// <param name="driver">Of the world with the mission.</param>
    /// <param name="clumsiness">1 for somebody who has played such games, 2 for somebody who hardly has.</param>
    public Newcomer(Driver driver, float clumsiness) : base(driver) =>
        (m_Clumsiness, ReactionTime, FastestMouse) = (clumsiness, 0.5f * clumsiness, 1400f / clumsiness);

    protected override bool Notices(Vector3 point) => Vector3.Angle(Eye.Forward, point - Eye.Position) < k_Attention;

    protected override void Shoot(Vector3 point)
    {
        var sway = new Vector3(MathF.Sin(Clock.Time * 2.3f), MathF.Sin(Clock.Time * 1.7f) / 2f, 0f);
        base.Shoot(point + Eye.Rotation * sway * (0.035f * m_Clumsiness * Vector3.Distance(point, Eye.Position)));
    }

    protected override void Roam(List<NPC> enemies)
    {
        TakeNote();
        var isOnStairs = Feet.Y > Floor.Height + 0.3f && Floor.Floor < GameVar.floorNo;
        if (Clock.Time - m_HitTime < 3f && enemies.Find(soldier => soldier.curretTarget is not null) is { } attacker)
            FollowShots(attacker.Transform.Position);
        else if (!isOnStairs && m_Health < k_Hurt && m_SeenMedkits.FirstOrDefault() is { } medkit)
            WalkTo(medkit.Transform.Position);
        else if (isOnStairs || (m_KnowsStairs && Floor.Floor < GameVar.floorNo))
            base.Roam(enemies);
        else if (Clock.Time % (k_WalkTime + k_LookTime) < k_LookTime)
            LookRound();
        else
            Search();
    }

    private bool Sees(Vector3 place, float range)
    {
        var way = place + Vector3.Up * 1.3f - Eye.Position;
        return way.Length() < range && Notices(Eye.Position + way)
            && !Physics.CastRay(Eye.Position, way, out _, way.Length(), PhysicsFilter.LayerFilter.EnvironmentRough);
    }

    private void TakeNote()
    {
        if (m_Searched != Floor)
        {
            (m_Searched, m_KnowsStairs) = (Floor, false);
            m_Unsearched.Clear();
            m_SeenMedkits.Clear();
        }

        var health = Character.Require<IHealthManager>().health;
        if (health < m_Health)
            m_HitTime = Clock.Time;
        m_Health = health;

        m_Unsearched.RemoveAll(place => Sees(place, k_SearchRange) || Vector3.Distance(place, Feet) < 1.5f);
        m_KnowsStairs |= Floor.Stairs?.Ramp is [var foot, var top] && Sees(foot - (top - foot).Normalized, range: 25f);
        m_SeenMedkits.UnionWith(Scenes.FindAll<HealthPickup>([]).Where(medkit => Sees(medkit.Transform.Position, range: 15f)));
        m_SeenMedkits.RemoveWhere(medkit => !medkit.IsAvailable);
    }

    private void FollowShots(Vector3 heardFrom)
    {
        if (Notices(heardFrom with { Y = Eye.Position.Y }))
        {
            WalkTo(heardFrom);
            return;
        }
        LetGo();
        TurnTo(heardFrom with { Y = Eye.Position.Y });
    }

    private void LookRound()
    {
        LetGo();
        TurnTo(Eye.Position + Quaternion.FromAngles(0f, Eye.Angles.Y + 4f, 0f) * Vector3.Forward);
    }

    private void Search()
    {
        if (m_Unsearched.Count == 0)
            m_Unsearched.AddRange([.. Floor.Covers.Select(cover => cover.Position), .. Floor.Route[..^1]]);
        if (!m_Unsearched.Contains(m_Goal))
            m_Goal = m_Unsearched.MinBy(place => Vector3.Distance(place, Feet));
        WalkTo(m_Goal);
    }
}
