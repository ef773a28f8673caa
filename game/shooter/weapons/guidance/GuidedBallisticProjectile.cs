/*
 * Each step asks the tracker for a target position and the motor for a velocity, then advances the
 * missile along that velocity through the base class. Both helpers are looked up on creation, and
 * either may be missing: without a tracker the motor is asked for an untargeted velocity, and
 * without a motor a running missile is released. A hit sets m_Release, after which the steps only
 * run down the recycle delay.
 */
namespace Vantrel.Shooter;

/// <summary>A missile, which never falls: the tracker beside it says where the target is, and the motor how to fly.</summary>
public class GuidedBallisticProjectile : SteppedProjectile
{
    internal float m_MinVisibleDistance; // that it flies unseen and unheard
    internal float m_RecycleDelay = 0.5f; // seconds from the hit to the pool

    private IGuidedProjectileTargetTracker? m_Tracker;
    private IGuidedProjectileMotor? m_Motor;
    private Body? m_Rigidbody;
    private SoundSource? m_AudioSource;
    private bool m_Release;
    private float m_Timeout;

    protected override float HiddenDistance => m_MinVisibleDistance;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_ReleaseKey, m_Release);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        reader.Read(k_ReleaseKey, ref m_Release);
    }

    protected override void Launch(Vector3 velocity, float gravity)
    {
        (m_Release, m_Timeout) = (false, m_RecycleDelay);
        // SimpleSteeringMotor takes its heading from Transform.Forward and only its speed from the
        // launch velocity, so the missile has to face its course before the first step.
        Transform.Rotation = Quaternion.Looking(velocity);
        m_Rigidbody?.Velocity = velocity;
        m_Motor?.SetStartingVelocity(velocity);
    }

    protected override void Step(float dt)
    {
        if (m_Release)
            Rest(ref m_Timeout, dt);
        else if (m_Motor != null)
            Fly(m_Motor, dt);
        else if (IsRunning) // as it is fired it is not, and whoever fires it would bring it back out of the pool
            ReleaseProjectile();
    }

    protected override void TurnCourse(Vector3 position, Quaternion rotation, bool relativeRotation) =>
        m_Motor?.OnTeleport(position, rotation, relativeRotation);

    protected override void OnCameIntoSight() => m_AudioSource?.Play();

    protected override void OnHit(Hit hit)
    {
        m_Release = true;
        // The body would otherwise carry the missile on while it waits out the delay.
        m_Rigidbody?.Velocity = Vector3.Zero;
        m_AudioSource?.Stop();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        (m_Tracker, m_Motor) = (Get<IGuidedProjectileTargetTracker>(), Get<IGuidedProjectileMotor>());
        (m_Rigidbody, m_AudioSource) = (Get<Body>(), Get<SoundSource>());
        m_Rigidbody?.Interpolates = true;
        if (m_Motor == null)
            Log.Error("Guided projectile does not have a drive system component attached.");
    }

    protected override void OnFrame(float dt)
    {
        // A body has been set to interpolate and is moved in Fly, so the base's work for each
        // frame is left out.
        if (m_Rigidbody == null)
            base.OnFrame(dt);
    }

    private void Fly(IGuidedProjectileMotor motor, float dt)
    {
        if (m_Rigidbody == null)
            Transform.Position = Reached; // trackers search from here
        // Just one overload is called in a step, because the motor may count time in it, as
        // SimpleSteeringMotor does.
        var velocity = m_Tracker != null && m_Tracker.GetTargetPosition(out var target)
            ? motor.GetVelocity(Reached, target)
            : motor.GetVelocity(Reached);
        // Reached is read anew after this call; on false the body and the rotation stay as they
        // are.
        if (!Advance(velocity, dt))
            return;

        m_Rigidbody?.MoveTo(Reached);
        if (m_Rigidbody != null)
            m_Rigidbody.TurnTo(Quaternion.Looking(velocity));
        else
            Transform.Rotation = Quaternion.Looking(velocity);
    }
}
