/*
 * Gives the shared container code the owner's transform as root and the owner's scene, and is
 * valid while the owner exists.
 */
namespace Vantrel.Shooter;

/// <summary>The save objects below one save object.</summary>
public sealed class TolvSerializedGameObjectChildContainer(TolvSerializedGameObject owner) : TolvSerializedGameObjectContainerBase
{
    public override Transform rootTransform => owner.Transform;
    public override Scene? Scene => owner.Object.Scene;
    public override bool isValid => owner.Exists();
}
