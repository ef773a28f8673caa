using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>A savable component with a number and a reference, which can be told to fail half way.</summary>
internal sealed class SavedNote : Component, ITolvSerializableComponent
{
    internal int m_Number;
    internal SavedNote? m_Other;
    internal bool m_Fails;

    public static SceneObject On(string name, int number = 0, string? template = null, params SceneObject[] children) =>
        new(name, children: children, components:
        [
            new TolvSerializedGameObject { m_PrefabStrongID = template == null ? 0 : NameHash.Of(template) },
            new SavedNote { m_Number = number },
        ]);

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteComponentReference("other", m_Other, tsgo);
        writer.PushContext(SerializationContext.ObjectTolvSerialized, 0);
        FailIfTold();
        writer.WriteValue("number", m_Number);
        writer.PopContext(SerializationContext.ObjectTolvSerialized);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.TryReadComponentReference("other", out m_Other, tsgo);
        reader.PushContext(SerializationContext.ObjectTolvSerialized, 0);
        FailIfTold();
        reader.Read("number", ref m_Number);
        reader.PopContext(SerializationContext.ObjectTolvSerialized, 0);
    }

    private void FailIfTold()
    {
        if (m_Fails)
            throw new InvalidOperationException("Told to fail.");
    }
}
