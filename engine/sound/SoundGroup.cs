namespace Vantrel.Engine;

/// <summary>Sounds that share a volume. The master's volume applies to the other four as well.</summary>
public enum SoundGroup
{
    Master,
    Effects,
    Ui,
    Ambience,
    Music,
}
