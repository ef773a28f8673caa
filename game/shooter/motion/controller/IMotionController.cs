namespace Vantrel.Shooter;

/// <summary>Decides how a character moves: it runs the character's motion graph on the move input.</summary>
public interface IMotionController : ISceneElement
{
    event Action onCurrentStateChanged;

    /// <summary>The character's own copy, once it has been created.</summary>
    MotionGraphContainer motionGraph { get; }

    MotionGraphState? currentState { get; }
    ITolvCharacterController characterController { get; }
    IAimController? aimController { get; }
    Transform localTransform { get; }

    /// <summary>Where the character is asked to go: x right, y forward.</summary>
    Vector2 inputMoveDirection { get; set; }

    /// <summary>How hard it is asked, 0 to 1.</summary>
    float inputMoveScale { get; set; }

    /// <summary>The share of its standing height that the character has, or is sinking to.</summary>
    float GetHeightMultiplier();

    /// <summary>Crouches or stands up. The head moves by a metre in <paramref name="duration"/> seconds.</summary>
    void SetHeightMultiplier(float multiplier, float duration, CharacterResizePoint point = CharacterResizePoint.Automatic);

    bool CheckIsHeightMultiplierRestricted(float multiplier);
}
