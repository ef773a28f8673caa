namespace Vantrel.Mission;

// What he does about a target: take cover, dash out of its sight, or go and look for it.
public sealed partial class NPC
{
    private const float k_CloseRange = 10f;
    private const float k_CrouchDistance = 1.5f;

    // Out of everybody's way. Switching its collider off and on for every search would allocate.
    private static readonly Vector3 s_ProbeAtRest = Vector3.Down * 1000f;

    /// <summary>Seconds from the end of his target to being calm again.</summary>
    public float calmDownTimer;

    public Vector3 desiredPosition;

    /// <summary>Where he last saw or heard his target.</summary>
    public Vector3 lookPosition;

    public bool lookAtTarget;

    /// <summary>He has left his cover to search.</summary>
    public bool lookingForTarget;

    public bool idle = true;

    /// <summary>When he last saw his target or reached his cover.</summary>
    public float timer;

    /// <summary>Seconds that he stays in cover without seeing his target.</summary>
    public float timerToLeaveCover;

    public Cover? cover;
    public CoverList? coverList;
    public bool destinationReached = true;
    public bool randomTimeGenerated;

    /// <summary>A ball that is put where he might hide, to see whether the target would see it.</summary>
    public SceneObject? visibilityCheckObject;

    internal bool m_Crouching;

    private bool m_IsCalmingDown;

    /// <summary>One decision.</summary>
    public void TargetMachine()
    {
        var visible = m_Vision.SelectBestTarget(visibleOnly: true);
        if (curretTarget is null && !idle)
            CalmDownLater();

        if (visible is not null)
        {
            Engage(visible.Transform);
        }
        else if (cover is not null && curretTarget is not null && !lookingForTarget)
        {
            idle = false;
            if (Clock.Time > timer + timerToLeaveCover)
                ExitCoverToCheckTarget();
        }

        if (lookingForTarget)
            return;

        var isCalm = curretTarget is null && idle;
        var arms = m_Animator.GetLayerWeight(SoldierGraph.ArmsLayer);
        m_Animator.SetLayerWeight(SoldierGraph.ArmsLayer, Maths.LerpClamped(arms, isCalm ? 0f : 1f, 1.5f * Clock.FrameTime));
        if (isCalm)
            PassTheTime();
        else
            Fight();
    }

    public void GoToIdle()
    {
        FreeCover();
        idle = true;
        m_IsCalmingDown = false;
    }

    public void ExitCoverToCheckTarget()
    {
        if (curretTarget is not { } target)
            return;
        m_Agent.StoppingDistance = 1f;
        m_Crouching = false;
        FreeCover();
        destinationReached = false;
        desiredPosition = lookPosition = target.Position;
        lookingForTarget = true;
    }

    /// <summary>Without a cover, he moves from one spot that the target cannot see to the next.</summary>
    public void TacticalBehavior()
    {
        idle = false;
        (m_Agent.Speed, m_Agent.StoppingDistance) = (1f, 2f);
        m_Crouching = false;
        if (curretTarget is { } target && (destinationReached || m_Agent.IsPathPartial))
        {
            LookAt(target);
            GetRandomPositonOutsidePlayerFOV(Position, 20f);
            destinationReached = false;
        }

        if (Vector3.Distance(Position, m_Agent.Destination) < m_Agent.StoppingDistance)
            destinationReached = true;
    }

    /// <summary>The first hidden spot that he draws ends the search, but he only goes there if it is a few steps away.</summary>
    public void GetRandomPositonOutsidePlayerFOV(Vector3 origin, float distance)
    {
        var probe = visibilityCheckObject!.Transform;
        for (var attempt = 0; attempt < 10; attempt++)
        {
            if (Navigation.NearestPoint(origin + Chance.InsideSphere() * distance, distance) is not { } spot)
                continue;
            probe.Position = spot + Vector3.Up;
            if (CheckTargetTransformVisibility())
                continue;
            if (MathF.Abs(spot.Y - Position.Y) < 1f && Vector3.Distance(spot, Position) < 3f)
                desiredPosition = spot;
            break;
        }
        probe.Position = s_ProbeAtRest;
    }

    /// <summary>Whether the target sees the probe.</summary>
    public bool CheckTargetTransformVisibility()
    {
        if (curretTarget is not { } target || visibilityCheckObject is not { } probe)
            return false;
        var direction = probe.Transform.Position - target.Position;
        return !Physics.CastRay(target.Position, direction, out var hit, layers: Physics.AllLayers)
            || hit.Collider.Object.Name == probe.Name;
    }

    /// <summary>How far one thing lies to the right of and in front of another.</summary>
    public static Vector2 CalculateRelativeDirection(Transform own, Transform target)
    {
        var offset = own.DirectionToLocal(target.Position - own.Position);
        return new(offset.X, offset.Z);
    }

    public float GetRandomTimeForAction(float max)
    {
        randomTimeGenerated = true;
        return Chance.Range(Clock.Time, Clock.Time + max);
    }

    private void Fight()
    {
        if (cover is null && curretTarget is not null)
            SeekCover(curretTarget);
        if (cover is not null && DistanceTo(cover.Transform) < k_CrouchDistance)
            m_Crouching = true;

        // At close range he takes and drops a cover in every decision, and so edges towards it on his feet.
        if (curretTarget is not null && DistanceTo(curretTarget) < k_CloseRange)
        {
            FreeCover();
            TacticalBehavior();
        }

        if (cover is not null && !destinationReached && DistanceTo(cover.Transform) < m_Agent.StoppingDistance)
            (m_Crouching, destinationReached, timer) = (true, true, Clock.Time);
    }

    private void SeekCover(Transform target)
    {
        cover = coverList?.FindClosestCover(Position, target.Position, seeker: Transform);
        if (cover is null)
        {
            TacticalBehavior();
            return;
        }

        cover.occupied = true;
        desiredPosition = cover.Transform.Position;
        (m_Agent.Speed, m_Agent.StoppingDistance) = (2f, 0.2f);
        destinationReached = false;
        lookAtTarget = true;
    }

    private void FreeCover()
    {
        cover?.occupied = false;
        cover = null;
    }

    private void Engage(Transform target)
    {
        timer = Clock.Time;
        if (m_IsCalmingDown)
            CancelTimers(GoToIdle);
        m_IsCalmingDown = m_Crouching = lookingForTarget = idle = false;
        curretTarget = target;
        LookAt(target);
    }

    private void LookAt(Transform target) => (lookAtTarget, lookPosition) = (true, target.Position);

    private void CalmDownLater()
    {
        timer = Clock.Time;
        lookingForTarget = false;
        if (!m_IsCalmingDown)
            After(calmDownTimer, GoToIdle, whileInactive: true);
        m_IsCalmingDown = true;
    }
}
