/*
 * Writes the controller's pose, settings and motion under fixed keys and restores them. A missing
 * value leaves the present one in place. The order of reading matters, because many values go
 * through setters that depend on others: the collision mask comes before the depenetration mask,
 * smoothing and orientation before up and gravity, height before radius. The platform is found
 * again instead of saved, which ResumeStanding prepares for.
 */
namespace Vantrel.Shooter;

// Saving and loading.
public sealed partial class TolvCharacterController
{
    /// <summary>
    /// Wider than the limit of 1 in the upSmoothing setter, so that a larger value set in a scene
    /// outlives a save.
    /// </summary>
    private const float k_MaxUpSmoothing = 3f;

    /// <summary>
    /// These strings are the names inside the save. If one is changed, a save made with the old
    /// name no longer supplies that value and the present one stays.
    /// </summary>
    private static readonly TolvSerializationKey k_PositionKey = new("position");
    private static readonly TolvSerializationKey k_RotationKey = new("rotation");
    private static readonly TolvSerializationKey k_CollisionMaskKey = new("collisionMask");
    private static readonly TolvSerializationKey k_DepenetrationMaskKey = new("depenetrationMask");
    private static readonly TolvSerializationKey k_IgnorePlatformsKey = new("ignorePlatforms");
    private static readonly TolvSerializationKey k_UpSmoothingKey = new("upSmoothing");
    private static readonly TolvSerializationKey k_OrientUpWithGravityKey = new("orientUpWithGravity");
    private static readonly TolvSerializationKey k_UpKey = new("up");
    private static readonly TolvSerializationKey k_GravityKey = new("gravity");
    private static readonly TolvSerializationKey k_LockUpVectorKey = new("lockUpVector");
    private static readonly TolvSerializationKey k_SlopeFrictionKey = new("slopeFriction");
    private static readonly TolvSerializationKey k_LedgeFrictionKey = new("ledgeFriction");
    private static readonly TolvSerializationKey k_CollisionsEnabledKey = new("collisionsEnabled");
    private static readonly TolvSerializationKey k_HeightKey = new("height");
    private static readonly TolvSerializationKey k_PendingHeightKey = new("pendingHeight");
    private static readonly TolvSerializationKey k_RadiusKey = new("radius");
    private static readonly TolvSerializationKey k_StepHeightKey = new("stepHeight");
    private static readonly TolvSerializationKey k_SnapHeightKey = new("snapHeight");
    private static readonly TolvSerializationKey k_SlopeLimitKey = new("slopeLimit");
    private static readonly TolvSerializationKey k_MassKey = new("mass");
    private static readonly TolvSerializationKey k_PushRigidbodiesKey = new("pushRigidbodies");
    private static readonly TolvSerializationKey k_PushCharactersKey = new("pushCharacters");
    private static readonly TolvSerializationKey k_PushedByCharactersKey = new("pushedByCharacters");
    private static readonly TolvSerializationKey k_IgnoreExternalForcesKey = new("ignoreExternalForces");
    private static readonly TolvSerializationKey k_VelocityKey = new("velocity");
    private static readonly TolvSerializationKey k_RawVelocityKey = new("rawVelocity");
    private static readonly TolvSerializationKey k_AirTimeKey = new("airTime");
    private static readonly TolvSerializationKey k_IsGroundedKey = new("isGrounded");
    private static readonly TolvSerializationKey k_GroundNormalKey = new("groundNormal");
    private static readonly TolvSerializationKey k_GroundSurfaceNormalKey = new("groundSurfaceNormal");

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        // In other modes nothing is written, so reading finds none of these keys and keeps the
        // present values.
        if (saveMode != SaveMode.Default)
            return;
        // The target pose is where the step has got to, and Place later gives it to start, target
        // and body alike.
        writer.WriteValue(k_PositionKey, m_TargetPosition);
        writer.WriteValue(k_RotationKey, m_TargetRotation);
        writer.WriteValue(k_CollisionMaskKey, collisionMask);
        // The getter has already removed layers outside collisionMask, so they are not in the
        // save.
        writer.WriteValue(k_DepenetrationMaskKey, depenetrationMask);
        writer.WriteValue(k_IgnorePlatformsKey, ignorePlatforms);
        writer.WriteValue(k_UpSmoothingKey, upSmoothing);
        writer.WriteValue(k_OrientUpWithGravityKey, orientUpWithGravity);
        // With gravity in charge the direction follows from the saved gravity, so up is needed
        // only without it.
        if (!orientUpWithGravity)
            writer.WriteValue(k_UpKey, up);
        writer.WriteValue(k_GravityKey, gravity);
        writer.WriteValue(k_LockUpVectorKey, lockUpVector);
        writer.WriteValue(k_SlopeFrictionKey, slopeFriction);
        writer.WriteValue(k_LedgeFrictionKey, ledgeFriction);
        writer.WriteValue(k_CollisionsEnabledKey, collisionsEnabled);
        writer.WriteValue(k_HeightKey, height);
        // Saved only while a change is waiting: X is the height and Y the normalised height it
        // changes from. The counter is left out, so after loading the first try comes without
        // delay.
        if (m_TargetHeightCounter != k_Idle)
            writer.WriteValue(k_PendingHeightKey, new Vector2(m_TargetHeight, m_TargetHeightFromNormalised));
        writer.WriteValue(k_RadiusKey, radius);
        writer.WriteValue(k_StepHeightKey, stepHeight);
        writer.WriteValue(k_SnapHeightKey, groundSnapHeight);
        writer.WriteValue(k_SlopeLimitKey, slopeLimit);
        writer.WriteValue(k_MassKey, mass);
        writer.WriteValue(k_PushRigidbodiesKey, pushRigidbodies);
        writer.WriteValue(k_PushCharactersKey, pushCharacters);
        writer.WriteValue(k_PushedByCharactersKey, pushedByCharacters);
        writer.WriteValue(k_IgnoreExternalForcesKey, ignoreExternalForces);
        writer.WriteValue(k_VelocityKey, velocity);
        writer.WriteValue(k_RawVelocityKey, rawVelocity);
        writer.WriteValue(k_AirTimeKey, airTime);
        writer.WriteValue(k_IsGroundedKey, isGrounded);
        writer.WriteValue(k_GroundNormalKey, groundNormal);
        writer.WriteValue(k_GroundSurfaceNormalKey, groundSurfaceNormal);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        Initialise();
        // Both are needed; with only one of them the present pose stays.
        if (reader.TryReadValue(k_PositionKey, out Vector3 position)
            && reader.TryReadValue(k_RotationKey, out Quaternion rotation))
        {
            Place(position, rotation);
            // Place does not touch m_CurrentUp. It must be right before up or gravity is set
            // below, since SetUpVector measures the turn from it; a character saved halfway
            // through a turn then goes on from there.
            m_CurrentUp = rotation * Vector3.Up;
        }
        // Must come before the depenetration mask, whose setter drops every layer that is not in
        // collisionMask at that moment.
        collisionMask = reader.ValueOr(k_CollisionMaskKey, collisionMask);
        depenetrationMask = reader.ValueOr(k_DepenetrationMaskKey, depenetrationMask);
        ignorePlatforms = reader.ValueOr(k_IgnorePlatformsKey, ignorePlatforms);
        // Written to the field because the property would cut 2.5 down to 1; here 2.5 stays and 5
        // becomes 3. It comes before up and gravity because SetUpVector works out the speed of the
        // turn from it.
        m_UpSmoothing = Maths.Clamp(reader.ValueOr(k_UpSmoothingKey, m_UpSmoothing), 0f, k_MaxUpSmoothing);
        // Has to be known before up is set: while gravity decides, the up setter ignores its
        // value. If this changes the setting to true, the turn is planned with the gravity held so
        // far, and the saved gravity below plans it anew.
        orientUpWithGravity = reader.ValueOr(k_OrientUpWithGravityKey, orientUpWithGravity);
        if (!orientUpWithGravity && reader.TryReadValue(k_UpKey, out Vector3 savedUp))
            up = savedUp;
        // The setter plans a turn only if gravity decides; otherwise it just stores the value and
        // the saved up stands.
        if (reader.TryReadValue(k_GravityKey, out Vector3 savedGravity))
            gravity = savedGravity;
        lockUpVector = reader.ValueOr(k_LockUpVectorKey, lockUpVector);
        slopeFriction = reader.ValueOr(k_SlopeFrictionKey, slopeFriction);
        ledgeFriction = reader.ValueOr(k_LedgeFrictionKey, ledgeFriction);
        collisionsEnabled = reader.ValueOr(k_CollisionsEnabledKey, collisionsEnabled);
        // Sets the size without looking for room, moving the feet or raising onHeightChanged, as
        // the saved position already belongs to this height.
        if (reader.TryReadValue(k_HeightKey, out float savedHeight))
            ResizeCapsule(savedHeight);
        // After the resize, which cancels any waiting change and would wipe this one out.
        if (reader.TryReadValue(k_PendingHeightKey, out Vector2 pending))
            SetHeight(pending.X, pending.Y);
        // After the height, because a radius waits while the capsule is shorter than twice its
        // size. A radius of 0.5 fits a saved height of 1 at once, but would have to wait at a
        // height of 0.8.
        if (reader.TryReadValue(k_RadiusKey, out float savedRadius))
            SetRadius(savedRadius);
        stepHeight = reader.ValueOr(k_StepHeightKey, stepHeight);
        groundSnapHeight = reader.ValueOr(k_SnapHeightKey, groundSnapHeight);
        slopeLimit = reader.ValueOr(k_SlopeLimitKey, slopeLimit);
        mass = reader.ValueOr(k_MassKey, mass);
        pushRigidbodies = reader.ValueOr(k_PushRigidbodiesKey, pushRigidbodies);
        pushCharacters = reader.ValueOr(k_PushCharactersKey, pushCharacters);
        pushedByCharacters = reader.ValueOr(k_PushedByCharactersKey, pushedByCharacters);
        ignoreExternalForces = reader.ValueOr(k_IgnoreExternalForcesKey, ignoreExternalForces);
        velocity = reader.ValueOr(k_VelocityKey, velocity);
        rawVelocity = reader.ValueOr(k_RawVelocityKey, rawVelocity);
        airTime = reader.ValueOr(k_AirTimeKey, airTime);
        isGrounded = reader.ValueOr(k_IsGroundedKey, isGrounded);
        groundNormal = reader.ValueOr(k_GroundNormalKey, groundNormal);
        groundSurfaceNormal = reader.ValueOr(k_GroundSurfaceNormalKey, groundSurfaceNormal);
        // Last, since it needs the restored isGrounded. A character saved in the air keeps its
        // platform state as it is.
        if (isGrounded)
            ResumeStanding();
    }

    /// <summary>
    /// The platform is not saved. The next step finds it again, and must not take that for a fall or a landing.
    /// </summary>
    private void ResumeStanding()
    {
        // Ground snapping is allowed in the first step, so the character stays down. With
        // m_PlatformWasNull false, finding a platform again is no change, and
        // PlatformVelocityChange gives zero instead of taking off the platform's motion as on a
        // landing.
        m_BlockGroundSnapping = m_PlatformWasNull = false;
        // If no platform is found, that does count as leaving one, and this velocity is what would
        // be added; zero makes it harmless.
        m_PlatformVelocity = Vector3.Zero;
        platform = null;
    }
}
