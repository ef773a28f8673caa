namespace Vantrel.Shooter;

/// <summary>The calls that a character controller makes to its owner and its listeners.</summary>
public static class TolvCharacterControllerDelegates
{
    /// <summary>The root offset is how far the feet are about to move up.</summary>
    public delegate void OnHeightChange(float newHeight, float rootOffset);

    /// <summary>The move is a displacement for one physics step, not a velocity.</summary>
    public delegate void GetMoveVector(out Vector3 move, out bool applyGravity, out bool stickToGround);

    public delegate void OnMoved();

    public delegate void OnTeleported();

    public delegate void OnCharacterControllerHit(TolvCharacterControllerHit hit);

    public delegate void OnHitCharacter(ITolvCharacterController other, Vector3 normal, TolvCharacterCollisionFlags flags);

    public delegate void OnHitRigidbody(Body rigidbody, Vector3 point, Vector3 normal, TolvCharacterCollisionFlags flags);
}
