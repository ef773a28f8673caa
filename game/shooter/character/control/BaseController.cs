namespace Vantrel.Shooter;

/// <summary>Holds one character at a time, and sees to it that the character knows.</summary>
public class BaseController : Component, IController, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_CharacterKey = new("character");

    private BaseCharacter? m_CurrentCharacter;

    public event Action<ICharacter?>? onCharacterChanged;

    public virtual bool isPlayer => false;
    public virtual bool isLocalPlayer => isPlayer;

    /// <summary>The old character is let go first, even when it is the new one too.</summary>
    public ICharacter? currentCharacter
    {
        get => m_CurrentCharacter.OrNone();
        set
        {
            var old = m_CurrentCharacter.OrNone();
            old?.controller = null;
            m_CurrentCharacter = value as BaseCharacter;
            if (m_CurrentCharacter != null && m_CurrentCharacter.controller != this)
                m_CurrentCharacter.controller = this;
            OnCurrentCharacterChanged(old, m_CurrentCharacter);
        }
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (saveMode == SaveMode.Default)
            writer.WriteComponentReference(k_CharacterKey, currentCharacter, tsgo);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Letting go of a character switches it off, and with it a controller that sits on it.
        if (reader.TryReadComponentReference(k_CharacterKey, out BaseCharacter? character, tsgo) && character != currentCharacter)
            currentCharacter = character;
    }

    protected virtual void OnCurrentCharacterChanged(BaseCharacter? from, BaseCharacter? to) => onCharacterChanged?.Invoke(to);
}
