namespace Vantrel.Shooter;

/// <summary>Sends a weapon's missiles at the point that it is aimed at: as they leave, or for as long as they fly.</summary>
public class RaycastTargetingSystem : Component, ITargetingSystem, ITolvSerializableComponent
{
    internal PhysicsFilter m_RaycastLayers = PhysicsFilter.Masks.BulletBlockers;
    internal float m_MaxDistance = 500f;
    internal bool m_Continuous;
    internal float m_MinInterval = 1f; // seconds from one ray to the next, however many missiles ask
    internal UseCameraAim m_UseCameraAim = UseCameraAim.HipAndAimDownSights;

    private readonly TrackerList m_Trackers = new();
    private IModularFirearm? m_Firearm;
    private float m_NextCast = float.NegativeInfinity;
    private Vector3? m_AimPoint; // none: the last ray hit nothing

    public void RegisterTracker(ITargetTracker tracker)
    {
        CastWhenDue();
        if (m_Continuous)
            m_Trackers.Add(tracker);
        tracker.SendTo(m_AimPoint);
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        m_Trackers.Write(writer, tsgo);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (m_Continuous)
            m_Trackers.Read(reader, tsgo);
    }

    protected override void Validate()
    {
        m_MaxDistance = Maths.Clamp(m_MaxDistance, 5f, 500f);
        m_MinInterval = Maths.Clamp(m_MinInterval, 0f, 10f);
    }

    protected override void OnCreated() => m_Firearm = GetInParents<IModularFirearm>();

    // An aim at the sky leaves them on their last point.
    protected override void OnStep(float dt)
    {
        if (m_Trackers.Count > 0 && CastWhenDue() && m_AimPoint != null)
            m_Trackers.SendTo(m_AimPoint);
    }

    protected override void OnDisabled() => m_Trackers.Clear();

    private bool CastWhenDue()
    {
        if (Clock.TimeSinceSceneLoad <= m_NextCast)
            return false;

        m_NextCast = Clock.TimeSinceSceneLoad + m_MinInterval;
        var from = ShotAim.CameraOf(m_Firearm, m_UseCameraAim) != null ? m_Firearm!.wielder!.fpCamera!.Transform : Transform;
        var hasHit = PhysicsExtensions.RaycastNonAllocSingle(
            new Ray(from.Position, from.Forward), out var hit, m_MaxDistance, m_RaycastLayers, from.Root, TriggerMode.Never);
        m_AimPoint = hasHit ? hit.Point : null;
        return true;
    }
}
