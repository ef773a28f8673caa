using Vantrel.Shooter;
using Vantrel.Survival;

namespace Vantrel.Mission;

/// <summary>
/// A soldier's eyes: ten times a second they list the targets in their cone that nothing hides. They go on after his death.
/// </summary>
public sealed class NPCVision : Component
{
    private const float k_LookUpSeconds = 1f;
    private const float k_FurthestTarget = 100f;
    private const float k_OtherFloor = 3f; // metres higher or lower; more than any furniture and a jump, less than a storey

    public float visibilityCheckInterval = 0.1f;

    /// <summary>The full angle of the cone, in degrees.</summary>
    public float FOV = 100f;

    public float detectionRange = 30f;
    public int layerMaskForOverlap;
    public int layerMaskForVision;

    /// <summary>The side whose soldiers he shoots at.</summary>
    public int targetFraction;

    public bool playerIsFriendly;

    /// <summary>The top of the detection meter.</summary>
    public float timeToDetect;

    public Transform? player;
    public Collider? playerCollider;
    public NPC npc = null!;

    public readonly List<Collider> objectsInRange = [];

    /// <summary>What he has seen at the last check, or heard of since.</summary>
    public readonly List<Collider> potentialTargets = [];

    public readonly List<Collider> visibleTargets = [];

    /// <summary>The time of the last check.</summary>
    public float timer;

    public bool inSight;
    public bool seePlayer;

    /// <summary>He has seen, heard or been told of the player. He never forgets.</summary>
    public bool playerDetected;

    public float detectionTimer;
    public float detectionDistanceMultiplier;

    private Collider[] m_Found = [];
    private float m_LookUpTime;

    public bool KnowsOfPlayer => playerCollider.Exists() && potentialTargets.Contains(playerCollider);

    private bool HasPlayer => player.Exists() && player.Object.IsActiveInScene;

    /// <summary>The nearest visible target. One that he only knows of counts, if asked, until his first check.</summary>
    public Collider? SelectBestTarget(bool visibleOnly) =>
        Nearest(visibleOnly || timer > 0f ? visibleTargets : potentialTargets);

    public IEnumerator<Wait> CheckForPlayer(float seconds)
    {
        yield return Wait.Seconds(seconds);
        FindPlayer();
    }

    /// <summary>Within 80 metres, the player's shot shows him until the next check.</summary>
    public void TriggerPlayerShotVisibility()
    {
        if (!HasPlayer || !playerCollider.Exists() || Vector3.Distance(Transform.Position, player!.Position) >= 80f)
            return;
        See(playerCollider);
        playerDetected = true;
    }

    /// <summary>Adds the player to the potential targets. False if he is there already, or has not been found yet.</summary>
    public bool LearnOfPlayer()
    {
        if (KnowsOfPlayer || !playerCollider.Exists())
            return false;
        potentialTargets.RemoveAll(static target => target.IsDestroyed);
        potentialTargets.Add(playerCollider);
        return true;
    }

    protected override void OnCreated() => npc = RequireInParents<NPC>();

    protected override void OnFirstFrame() => m_LookUpTime = Clock.Time + k_LookUpSeconds;

    protected override void OnFrame(float dt)
    {
        // He is blind to the player for his first second, and for a second after one has gone.
        if (HasPlayer)
            m_LookUpTime = Clock.Time + k_LookUpSeconds;
        else if (Clock.Time >= m_LookUpTime)
            FindPlayer();

        FillMeter(dt);
        if (Clock.Time > timer + visibilityCheckInterval)
        {
            CheckTargets();
            timer = Clock.Time;
        }

        if (PlayerStats.isPlayerDead && playerCollider is not null)
            potentialTargets.Remove(playerCollider);
    }

    private void FindPlayer()
    {
        player = Scenes.FindByTag("Player")?.Transform;
        playerCollider = player?.Get<Collider>();
    }

    private void FillMeter(float dt)
    {
        if (HasPlayer)
            detectionDistanceMultiplier = 20f / MathF.Max(Vector3.Distance(Transform.Position, player!.Position), 0.01f);

        if (seePlayer)
            detectionTimer += detectionDistanceMultiplier * dt * (FPSController.crouch ? 1f : 2f);
        else if (!playerDetected && detectionTimer > 0f)
            detectionTimer -= 2f * dt;
        if (detectionTimer > timeToDetect + 0.1f)
            detectionTimer = timeToDetect;

        // The first sight already detects the player, so the eye would never light if it went dark with that.
        var isWatching = seePlayer && visibleTargets.Count > 0 && !npc.didCheckHealth;
        if (!playerDetected || isWatching)
            VisionUI.visionAmount = MathF.Max(VisionUI.visionAmount, detectionTimer);
    }

    private void CheckTargets()
    {
        objectsInRange.Clear();
        visibleTargets.Clear();
        potentialTargets.Clear();
        objectsInRange.AddRange(InRange());
        foreach (var target in objectsInRange)
        {
            if (target.Object.Layer == PhysicsFilter.LayerIndex.Dead)
                continue;
            if (target.Object.Tag == "ShootTarget" && !playerIsFriendly)
                CheckPlayer(target);
            else if (target.Get<NPC>()?.myFraction == targetFraction && IsInView(target, target.Transform.Position + Vector3.Up))
                See(target);
        }
    }

    private ReadOnlySpan<Collider> InRange()
    {
        while (true)
        {
            var count = Physics.OverlapSphere(Transform.Position, detectionRange, m_Found, layerMaskForOverlap);
            if (count < m_Found.Length)
                return m_Found.AsSpan(0, count);
            m_Found = new Collider[2 * count + 4];
        }
    }

    private void CheckPlayer(Collider target)
    {
        // Being on another floor hides him, even in plain sight.
        seePlayer = HasPlayer && MathF.Abs(npc.Transform.Position.Y - player!.Position.Y) < k_OtherFloor
            && IsInView(target, target.Transform.Position);
        inSight |= seePlayer;
        if (!seePlayer || PlayerStats.isPlayerDead)
            return;
        playerDetected = true;
        See(target);
    }

    private bool IsInView(Collider target, Vector3 aimPoint)
    {
        var direction = aimPoint - Transform.Position;
        return Vector3.Angle(Transform.Forward, direction) < FOV / 2f
            && Physics.CastRay(Transform.Position, direction, out var hit, detectionRange, layerMaskForVision)
            && hit.Collider == target;
    }

    private void See(Collider target)
    {
        if (!visibleTargets.Contains(target))
            visibleTargets.Add(target);
        if (!potentialTargets.Contains(target))
            potentialTargets.Add(target);
    }

    private Collider? Nearest(List<Collider> targets)
    {
        Collider? best = null;
        var bestDistance = k_FurthestTarget;
        foreach (var target in targets)
        {
            var distance = Vector3.Distance(Transform.Position, target.Transform.Position);
            if (target.Exists() && distance < bestDistance)
                (best, bestDistance) = (target, distance);
        }
        return best;
    }
}
