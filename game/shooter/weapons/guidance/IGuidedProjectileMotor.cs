namespace Vantrel.Shooter;

/// <summary>Gives a missile its velocity. It is asked once in each physics step.</summary>
public interface IGuidedProjectileMotor
{
    void SetStartingVelocity(Vector3 velocity);

    /// <summary>While there is no target.</summary>
    Vector3 GetVelocity(Vector3 currentPosition);

    Vector3 GetVelocity(Vector3 currentPosition, Vector3 targetPosition);

    /// <summary>Before the missile is moved and turned.</summary>
    void OnTeleport(Vector3 position, Quaternion rotation, bool relativeRotation);
}
