/*
 * Remembers the spot that a round last hit and steers the registered missiles at it. Hit stores
 * the target's transform with the hit point as a local offset and passes both to the trackers in
 * the list, while RegisterTracker gives a newcomer the current tag and refills the shared
 * lifetime. Timeout runs that lifetime down in physics steps, and drops the tag when it ends or
 * the target is gone or inactive. A save holds the trackers and the remaining time, but not the
 * tag.
 */
namespace Vantrel.Shooter;

/// <summary>A round that tags what it hits. The weapon's missiles then fly to that very spot, wherever the target goes.</summary>
public class TargetTrackingAmmoEffect : BaseAmmoEffect, ITargetingSystem, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_LifetimeKey = new("lifetime");

    internal BaseAmmoEffect? m_SecondaryEffect; // comes first, and also where nothing is tagged
    internal string m_ValidObjectTags = ""; // one tag; blank: any
    internal float m_TrackerLifetime = 100f; // seconds that a tag lasts after the last missile
    internal readonly WiredEvent m_OnTargetTagged = new();
    internal readonly WiredEvent m_OnTargetLost = new();

    private readonly TrackerList m_ActiveTrackers = new();
    private Vector3 m_RelativePosition;
    private float m_LifetimeRemaining;
    private Routine? m_TimeoutCoroutine;

    public BaseAmmoEffect? secondaryAmmoEffect => m_SecondaryEffect;
    public Transform? trackedTransform { get => field.OrNone(); set; }

    public override void Hit(Hit hit, Vector3 rayDirection, float totalDistance, float speed, IDamageSource? damageSource)
    {
        m_SecondaryEffect?.Hit(hit, rayDirection, totalDistance, speed, damageSource);
        if (!hit.Collider.PassesTag(m_ValidObjectTags))
            return;

        var target = trackedTransform = hit.Collider.Transform;
        // The offset is kept in the target's own axes, so that the spot turns along with the
        // target.
        m_RelativePosition = target.DirectionToLocal(hit.Point - target.Position);
        foreach (var tracker in m_ActiveTrackers)
            SendToTag(tracker);
        m_OnTargetTagged.Raise();
    }

    /// <summary>A missile that leaves before anything is tagged ends in "target lost".</summary>
    public void RegisterTracker(ITargetTracker tracker)
    {
        m_ActiveTrackers.Add(tracker);
        SendToTag(tracker);
        // The time is shared, so a new missile renews it for those in flight: with 100 seconds,
        // one that leaves 40 seconds after the first keeps the tag until 140.
        m_LifetimeRemaining = m_TrackerLifetime;
        StartTimeout();
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        m_ActiveTrackers.Write(writer, tsgo);
        writer.WriteValue(k_LifetimeKey, m_LifetimeRemaining);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        m_ActiveTrackers.Read(reader, tsgo);
        m_LifetimeRemaining = Maths.Clamp(reader.ValueOr(k_LifetimeKey, m_LifetimeRemaining), 0f, m_TrackerLifetime);
        if (m_LifetimeRemaining > 0f)
            StartTimeout();
    }

    protected override void OnDisabled()
    {
        // This also unsubscribes from the missiles' onDestroyed. It sends them no order, so they
        // keep the target they were last given.
        m_ActiveTrackers.Clear();
        trackedTransform = null;
    }

    private void SendToTag(ITargetTracker tracker)
    {
        if (trackedTransform is { } target)
            tracker.SetTargetTransform(target, m_RelativePosition, worldOffset: false);
        else
            tracker.ClearTarget();
    }

    private void StartTimeout()
    {
        // True when no routine was started or the last one is done. Two at once would both take
        // the step off the same lifetime, and 100 seconds would pass in 50.
        if (m_TimeoutCoroutine is not { IsDone: false } && Object.IsActiveInScene)
            m_TimeoutCoroutine = StartRoutine(Timeout());
    }

    private IEnumerator<Wait> Timeout()
    {
        while (m_LifetimeRemaining > 0f)
        {
            yield return Wait.Step;
            m_LifetimeRemaining -= Clock.StepTime;
            if (trackedTransform is not { Object.IsActiveInScene: true })
                break;
        }

        (m_LifetimeRemaining, trackedTransform) = (0f, null);
        // The trackers stay in the list, so the next hit that tags something steers them again.
        m_ActiveTrackers.SendTo(null);
        m_OnTargetLost.Raise();
    }
}
