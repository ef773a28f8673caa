namespace Vantrel.Shooter;

/// <summary>What a menu has a sound for.</summary>
public enum MenuAudio
{
    Move,
    ClickValid,
    ClickInvalid,
}
