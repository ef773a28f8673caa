using static Vantrel.Shooter.TolvCharacterControllerDelegates;

namespace Vantrel.Shooter;

/// <summary>A character's capsule in the physics world. Vectors are in world space, angles in degrees.</summary>
public interface ITolvCharacterController : ISceneElement
{
    event OnHeightChange? onHeightChanged;

    /// <summary>Raised for each contact that the capsule slides along.</summary>
    event OnCharacterControllerHit? onControllerHit;

    event OnTeleported? onTeleported;

    Vector3 up { get; }
    Vector3 forward { get; }
    Vector3 right { get; }
    Vector3 gravity { get; }
    ITolvCharacterVariableGravity characterGravity { get; }

    /// <summary>
    /// The character's own motion in the last step, without steps climbed, snapping and being pushed out of things.
    /// </summary>
    Vector3 velocity { get; }

    /// <summary>The whole motion of the last step.</summary>
    Vector3 rawVelocity { get; }

    /// <summary>What the move callback asked for in the last step, before gravity.</summary>
    Vector3 targetVelocity { get; }

    Vector3 lastFrameMove { get; }

    /// <summary>The sides that touched something in the last step.</summary>
    TolvCharacterCollisionFlags collisionFlags { get; }

    /// <summary>Anything that is not a wall counts as ground, also when it is too steep to walk up.</summary>
    bool isGrounded { get; }

    float airTime { get; }

    /// <summary>The normal of the ground contact; zero in the air.</summary>
    Vector3 groundNormal { get; }

    /// <summary>Like <see cref="groundNormal"/>, but on an edge the normal of the surface above it.</summary>
    Vector3 groundSurfaceNormal { get; }

    IMovingPlatform? platform { get; }
    bool ignorePlatforms { get; set; }
    bool inheritPlatformYaw { get; set; }
    TolvCharacterVelocityInheritance inheritPlatformVelocity { get; set; }

    /// <summary>Switching them on pushes the capsule out of what it overlaps.</summary>
    bool collisionsEnabled { get; set; }

    PhysicsFilter collisionMask { get; set; }

    /// <summary>The layers that the capsule is pushed out of; never more than <see cref="collisionMask"/>.</summary>
    PhysicsFilter depenetrationMask { get; set; }

    float groundSnapHeight { get; set; }
    float slopeLimit { get; set; }
    float slopeFriction { get; set; }
    float ledgeFriction { get; set; }
    float stepHeight { get; set; }
    float height { get; set; }
    float radius { get; set; }
    float skinWidth { get; set; }
    float mass { get; set; }

    bool pushRigidbodies { get; set; }
    bool pushCharacters { get; set; }
    bool pushedByCharacters { get; set; }
    bool ignoreExternalForces { get; set; }

    /// <summary>Replaces the built-in push against other characters.</summary>
    OnHitCharacter? characterCollisionHandler { get; set; }

    /// <summary>Replaces the built-in push against loose bodies.</summary>
    OnHitRigidbody? rigidbodyCollisionHandler { get; set; }

    /// <summary>Sets the controller up, for those who need it before its own creation. Later calls do nothing.</summary>
    void Initialise();

    /// <summary>Who is asked for the move of each physics step, and who is told afterwards.</summary>
    void SetMoveCallback(GetMoveVector? moveCallback, OnMoved? onMovedCallback);

    bool IsHeightRestricted(float h);

    /// <summary>Changes the height now if there is room.</summary>
    /// <param name="h">At least twice the radius.</param>
    /// <param name="fromNormalisedHeight">What stays in place: 0 the feet, 1 the head.</param>
    bool TrySetHeight(float h, float fromNormalisedHeight);

    /// <summary>Changes the height in the next step, or as soon as there is room.</summary>
    void SetHeight(float h, float fromNormalisedHeight);

    bool TryResetHeight(float fromNormalisedHeight);
    void ResetHeight(float fromNormalisedHeight);
    void CancelHeightChange();

    /// <summary>Changes the radius now, and the height with it if that is needed and there is room.</summary>
    bool TrySetRadius(float r);

    /// <summary>Changes the radius now, or as soon as the capsule is tall enough for it.</summary>
    void SetRadius(float r);

    bool TryResetRadius();
    void ResetRadius();

    /// <summary>Acts at once. The velocity turns with the character.</summary>
    void Teleport(Vector3 position, Quaternion rotation, bool relativeRotation);

    /// <summary>Like the two offsets, forces add up until the next step applies them.</summary>
    void AddForce(Vector3 force, ForceKind mode = ForceKind.Force, bool disableGroundSnapping = false);

    void AddPositionOffset(Vector3 offset);
    void AddYawOffset(float yaw);

    void SetVelocity(Vector3 v);
    void ResetVelocity();
    void ResetVerticalVelocity();
    void ResetHorizontalVelocity();

    /// <summary>Casts from the capsule's axis (0 its bottom, 1 its top). No cast here hits the character itself.</summary>
    bool RayCast(float normalisedHeight, Vector3 castVector, CastSpace space, int layerMask);

    bool RayCast(float normalisedHeight, Vector3 castVector, CastSpace space, out Hit hit, int layerMask, TriggerMode triggers);

    /// <summary>Casts a sphere as wide as the capsule (0 its lower end, 1 its upper end).</summary>
    bool SphereCast(float normalisedHeight, Vector3 castVector, CastSpace space, int layerMask);

    bool SphereCast(
        float normalisedHeight, Vector3 castVector, CastSpace space, out Hit hit, int layerMask, TriggerMode triggers);
    bool CapsuleCast(Vector3 castVector, CastSpace space, int layerMask);
    bool CapsuleCast(Vector3 castVector, CastSpace space, out Hit hit, int layerMask, TriggerMode triggers);
}
