namespace Vantrel.Shooter;

/// <summary>
/// A named live value through which input, weapons and zones talk to a character's motion graph, and it to them.
/// </summary>
public abstract class MotionGraphParameter : MotionGraphElement
{
    public virtual void ResetValue() { }

    /// <summary>Saves the value under the hash of its name; the origin is what references are saved relative to.</summary>
    internal virtual void Write(ITolvSerializer writer, int key, TolvSerializedGameObject? origin) { }

    internal virtual void Read(ITolvDeserializer reader, int key, TolvSerializedGameObject? origin) { }
}
