namespace Vantrel.Shooter;

/// <summary>A body that carries characters: its world pose after this physics step and after the one before.</summary>
public interface IMovingPlatform
{
    Vector3 fixedPosition { get; }
    Vector3 previousPosition { get; }
    Quaternion fixedRotation { get; }
    Quaternion previousRotation { get; }
}
