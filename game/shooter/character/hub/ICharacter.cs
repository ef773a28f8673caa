namespace Vantrel.Shooter;

/// <summary>One character, through which all its parts are reached. A part that it lacks is null.</summary>
public interface ICharacter : ISceneElement
{
    /// <summary>Raised at every assignment, also of the same controller or of none.</summary>
    event CharacterDelegates.OnControllerChange? onControllerChanged;

    event CharacterDelegates.OnIsAliveChange? onIsAliveChanged;
    event CharacterDelegates.OnHitTarget? onHitTarget;

    IController? controller { get; set; }
    FirstPersonCameraBase? fpCamera { get; }
    IMotionController? motionController { get; }
    IAimController? aimController { get; }
    ICharacterAudioHandler? audioHandler { get; }
    AdditiveTransformHandler? headTransformHandler { get; }
    AdditiveTransformHandler? bodyTransformHandler { get; }
    IInventory? inventory { get; }
    IQuickSlots? quickSlots { get; }

    bool isAlive { get; }
    bool isPlayerControlled { get; }
    bool isLocalPlayerControlled { get; }
    bool isRemotePlayerControlled { get; }

    void Kill();

    /// <summary>Tells the character that one of its attacks did damage.</summary>
    void ReportTargetHit(bool critical);
}

public static class CharacterDelegates
{
    public delegate void OnControllerChange(ICharacter character, IController? controller);

    public delegate void OnIsAliveChange(ICharacter character, bool alive);

    public delegate void OnHitTarget(ICharacter character, bool critical);
}
