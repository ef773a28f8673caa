namespace Vantrel.Shooter;

/// <summary>A component that keeps the save object beside it from saving what it must not.</summary>
public interface ITolvSerializedGameObjectLimiter
{
    bool restrictChildObjects { get; }
    bool restrictTolvComponents { get; }
    bool restrictOtherComponents { get; }
}
