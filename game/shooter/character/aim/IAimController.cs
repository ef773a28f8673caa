namespace Vantrel.Shooter;

/// <summary>
/// Where a character looks. Turns, in degrees, are collected during the frame and applied late in it;
/// the character controller takes the yaw over at its next physics step.
/// </summary>
public interface IAimController : ISceneElement
{
    /// <summary>Positive when looking up.</summary>
    float pitch { get; }

    /// <summary>The yaw that the character controller has not taken over yet.</summary>
    Quaternion yawLocalRotation { get; }

    Quaternion pitchLocalRotation { get; }

    /// <summary>The direction of the body, without pitch.</summary>
    Vector3 heading { get; }

    Vector3 forward { get; }
    Vector3 yawUp { get; }

    /// <summary>0 to 1; scales every turn that is added.</summary>
    float turnRateMultiplier { get; set; }

    /// <summary>0 to 1; how fast the body follows a view that turns ahead of it.</summary>
    float steeringRate { get; set; }

    /// <summary>How far the view is ahead of the body, 0 to 360.</summary>
    float aimYawDiff { get; }

    void AddYaw(float rotation);
    void ResetYawLocal();

    /// <summary>Positive turns the view down, against the sign of <see cref="pitch"/>.</summary>
    void AddPitch(float rotation);
    void ResetPitchLocal();

    void AddRotation(float y, float p);

    /// <summary>Adds yaw (x) and pitch (y) as they are meant by someone whose head is turned like the transform.</summary>
    void AddRotationInput(Vector2 input, Transform relativeTo);

    /// <summary>Keeps the view within half the range on either side of a direction.</summary>
    void SetYawConstraints(Vector3 center, float range);

    /// <summary>Up is positive.</summary>
    void SetPitchConstraints(float min, float max);

    void ResetYawConstraints();
    void ResetPitchConstraints();
}
