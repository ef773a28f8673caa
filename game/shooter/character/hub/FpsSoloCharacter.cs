namespace Vantrel.Shooter;

/// <summary>
/// The character of a single-player game: in the world only while it is controlled, and seen through while the player does.
/// </summary>
public class FpsSoloCharacter : BaseCharacter
{
    private static FpsSoloCharacter? m_LocalPlayerCharacter;

    /// <summary>Raised at every assignment, also of the same character or of none.</summary>
    public static event Action<FpsSoloCharacter?>? onLocalPlayerCharacterChange;

    public static FpsSoloCharacter? localPlayerCharacter
    {
        get => m_LocalPlayerCharacter.OrNone();
        set
        {
            m_LocalPlayerCharacter = value;
            onLocalPlayerCharacterChange?.Invoke(value);
        }
    }

    protected override void OnControllerChanged()
    {
        base.OnControllerChanged();

        if (isPlayerControlled)
            localPlayerCharacter = this;
        else if (localPlayerCharacter == this)
            localPlayerCharacter = null;
        SetFirstPerson(isPlayerControlled);

        if (controller != null && controller.currentCharacter != this)
            controller.currentCharacter = this;
        Object.Active = HasRunningController;
    }
}
