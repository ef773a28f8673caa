namespace Vantrel.Mission;

// What he does while nobody has disturbed him.
public sealed partial class NPC
{
    private const int k_WanderAttempts = 30;

    public DefaultBehavior defaultBehavior;

    public List<Transform> patrolPoints = [];
    public float patrolSpeed = 0.5f;
    public int wayPointIndex;

    public Transform? targetToFollow;
    public float followSpeed = 0.5f;

    public float radiusToTakeRandomPosition = 15f;
    public float wanderingSpeed = 0.5f;

    /// <summary>The earliest time at which he wanders on.</summary>
    public float wanderingTimer;

    /// <summary>The last place that he found to wander to; zero for none.</summary>
    public Vector3 validVector;

    public enum DefaultBehavior
    {
        Idle,
        Patrol,
        FollowToTarget,
        Wander,
    }

    private bool HasArrived => m_Agent.RemainingDistance <= m_Agent.StoppingDistance;

    public void PatrolBehavior()
    {
        if (patrolPoints.Count == 0)
            return;
        TurnTowards(m_Agent.Destination);
        (m_Agent.Speed, m_Agent.StoppingDistance) = (patrolSpeed, 0.2f);

        // The agent hears of it at once, or he would count as arrived here too and skip this point.
        m_Agent.Destination = m_Control.target = desiredPosition = patrolPoints[wayPointIndex % patrolPoints.Count].Position;
        if (HasArrived)
            wayPointIndex = (wayPointIndex + 1) % patrolPoints.Count;
    }

    public void FollowToTargetBehavior()
    {
        if (!targetToFollow.Exists())
            return;
        var pace = m_Input?.IsRunning() == true ? followSpeed * 2f : followSpeed;
        m_Agent.Speed = targetToFollow.Object.Name == "Player"
            ? Maths.LerpClamped(m_Agent.Speed, pace, 3f * Clock.FrameTime)
            : followSpeed;
        m_Agent.StoppingDistance = 1.5f;
        desiredPosition = targetToFollow.Position;
    }

    public void WanderingBehavior()
    {
        TurnTowards(m_Agent.Destination);
        (m_Agent.Speed, m_Agent.StoppingDistance) = (wanderingSpeed, 0.2f);
        if (!m_Agent.IsOnMesh || !HasArrived || Clock.Time <= wanderingTimer)
            return;

        GenerateValidPosition();
        if (!Vector3.Approximately(validVector, Vector3.Zero))
            desiredPosition = validVector;
        TurnTowards(m_Agent.Destination);
        wanderingTimer = Clock.Time + Chance.Range(5, 10);
    }

    /// <summary>Draws a place to wander to on his own floor.</summary>
    public void GenerateValidPosition()
    {
        for (var attempt = 0; attempt < k_WanderAttempts; attempt++)
        {
            validVector = GetRandomPosition(Position, radiusToTakeRandomPosition);
            if (MathF.Abs(validVector.Y - Position.Y) <= 1f)
                return;
        }
        validVector = Vector3.Zero;
    }

    /// <summary>A random point of the navigation mesh around an origin; zero when there is none.</summary>
    public static Vector3 GetRandomPosition(Vector3 origin, float distance) =>
        Navigation.NearestPoint(origin + Chance.InsideSphere() * distance, distance) ?? Vector3.Zero;

    private void PassTheTime()
    {
        m_Crouching = lookAtTarget = false;
        switch (defaultBehavior)
        {
            case DefaultBehavior.Patrol: PatrolBehavior(); break;
            case DefaultBehavior.FollowToTarget: FollowToTargetBehavior(); break;
            case DefaultBehavior.Wander: WanderingBehavior(); break;
        }
    }
}
