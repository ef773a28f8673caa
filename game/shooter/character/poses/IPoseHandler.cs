namespace Vantrel.Shooter;

/// <summary>Gives the position between two others at a progress from 0 to 1, which has not been eased.</summary>
public delegate Vector3 CustomPositionInterpolation(Vector3 source, Vector3 target, float lerp);

/// <summary>Gives the rotation between two others at a progress from 0 to 1, which has not been eased.</summary>
public delegate Quaternion CustomRotationInterpolation(Quaternion source, Quaternion target, float lerp);

/// <summary>Something held that moves between local poses, from wherever it is, over some game seconds.</summary>
public interface IPoseHandler
{
    void SetPose(Vector3 position, Quaternion rotation, float duration);

    void SetPose(
        Vector3 position, CustomPositionInterpolation? posInterp,
        Quaternion rotation, CustomRotationInterpolation? rotInterp, float duration);

    void ResetPose(float duration);
    void ResetPose(CustomPositionInterpolation? posInterp, CustomRotationInterpolation? rotInterp, float duration);
}
