using Vantrel.App;
using Vantrel.Shooter;

namespace Vantrel.Mission;

// Bursts, the magazine, and calling his friends.
public sealed partial class NPC
{
    private const float k_Magazine = 30f;
    private const float k_ReloadSeconds = 3f;
    private const float k_ShotInterval = 0.1f;
    private const float k_FriendRange = 20f;

    private static readonly int s_Shot = NameHash.Of("Shot");
    private static readonly int s_Reload = NameHash.Of("Reload");

    /// <summary>A burst is never cut short, so it may go below 0.</summary>
    public float ammo = k_Magazine;

    public float damage = 0.001f;

    /// <summary>Shots in a burst: 1, 2 or 3.</summary>
    public int fireMode = 3;

    /// <summary>Seconds from one burst to the next.</summary>
    public float fireRate = 0.5f;

    public bool useRandomRateAndMode = true;

    /// <summary>The most that is added, on each axis, to the muzzle's direction.</summary>
    public float shootingAccuracySpread = 0.1f;

    public int shotLayerMask;
    public float nextFire;
    public bool isReloading;
    public List<NPC> friendsList = [];

    public Transform shootPoint = null!;
    public ParticleEmitter? fireFX;
    public SoundClip? fireSFX;
    public SoundSource source = null!;

    // Kept as times, because timers would allocate all through a fight.
    private readonly List<float> m_ShotTimes = new(4);
    private float m_ReloadEnd;

    private bool m_ScansForFriends;

    /// <summary>Whether shots of a burst are still to come.</summary>
    public bool IsFiring => m_ShotTimes.Count > 0;

    public void Attack()
    {
        if (GameVar.isPlayerAlive && m_Vision.SelectBestTarget(visibleOnly: true) is not null)
            Fire();
    }

    /// <summary>One attempt: starts a burst or the reload if it is time for either.</summary>
    public void Fire()
    {
        if (!m_ScansForFriends)
        {
            m_ScansForFriends = true;
            GetFriendsAround();
            Every(0.5f, GetFriendsAround, first: 0.5f, whileInactive: true);
        }

        Shout();
        if (!isReloading && ammo <= 0f)
            Reload();
        else if (!isReloading && Clock.Time > nextFire && fireMode is >= 1 and <= 3)
            StartBurst();

        // The upper limit is left out: only his first burst can be of three.
        if (useRandomRateAndMode)
            (fireMode, fireRate) = (Chance.Range(1, 3), Chance.Range(0.7f, 1f));
    }

    public void Shot()
    {
        source.PlayOnce(fireSFX);
        m_Animator.Play(s_Shot, SoldierGraph.ArmsLayer);
        fireFX?.Play();

        var direction = shootPoint.Forward + new Vector3(Stray(), Stray(), Stray());
        if (Physics.CastRay(shootPoint.Position, direction, out var hit, layers: shotLayerMask))
            hit.Collider.Get<BasicHealthManager>()?.AddDamage(damage);

        float Stray() => Chance.Range(-shootingAccuracySpread, shootingAccuracySpread);
    }

    public void Reload()
    {
        isReloading = true;
        m_Animator.CrossFade(s_Reload, 0.3f);
        m_ReloadEnd = Clock.Time + k_ReloadSeconds;
    }

    public void AddAmmo() => (ammo, isReloading) = (k_Magazine, false);

    /// <summary>Gives his target to the friends who have none.</summary>
    public void Shout()
    {
        if (curretTarget is not { } target)
            return;
        foreach (var friend in friendsList)
        {
            if (friend.curretTarget is not null || !friend.Exists() || !friend.Object.IsActiveInScene)
                continue;
            if (m_Vision.KnowsOfPlayer)
                friend.m_Vision.LearnOfPlayer();
            friend.m_Vision.playerDetected = true;
            friend.curretTarget = target;
            friend.LookAt(target);
        }
    }

    public void GetFriendsAround()
    {
        friendsList.Clear();
        foreach (var other in CoverList.sceneActiveNPC)
        {
            if (other != this && other.myFraction == myFraction && DistanceTo(other.Transform) <= k_FriendRange)
                friendsList.Add(other);
        }
    }

    private void StartBurst()
    {
        for (var shot = 1; shot <= fireMode; shot++)
            m_ShotTimes.Add(Clock.Time + (fireMode == 1 ? 0f : shot * k_ShotInterval));
        nextFire = Clock.Time + fireRate;
        ammo -= fireMode;
    }

    private void WorkRifle()
    {
        if (isReloading && Clock.Time >= m_ReloadEnd)
            AddAmmo();
        for (var i = 0; i < m_ShotTimes.Count; i++)
        {
            if (m_ShotTimes[i] > Clock.Time)
                continue;
            m_ShotTimes.RemoveAt(i--);
            Shot();
        }
    }
}
