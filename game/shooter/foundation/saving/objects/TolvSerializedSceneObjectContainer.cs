namespace Vantrel.Shooter;

/// <summary>The save objects of a scene that have no other above them.</summary>
public sealed class TolvSerializedSceneObjectContainer(TolvSerializedScene owner) : TolvSerializedGameObjectContainerBase
{
    public TolvSerializedScene serializedScene => owner;

    public override Transform? rootTransform => null;
    public override Scene? Scene => owner.scene;
    public override bool isValid => owner.Exists();
}
