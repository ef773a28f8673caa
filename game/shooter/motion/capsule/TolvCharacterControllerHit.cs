namespace Vantrel.Shooter;

/// <summary>One contact of a moving character. The normal points from the surface towards the character.</summary>
public readonly record struct TolvCharacterControllerHit(
    ITolvCharacterController controller,
    TolvCharacterCollisionFlags collisionFlags,
    Collider collider,
    Body? rigidbody,
    Transform transform,
    Vector3 point,
    Vector3 normal,
    Vector3 moveDirection);
