namespace Vantrel.Shooter;

/// <summary>A shared asset that the object factory can find again by its id.</summary>
public interface ITolvSerializableAsset : ITolvSerializableObject
{
    int GetInstanceID();
}
