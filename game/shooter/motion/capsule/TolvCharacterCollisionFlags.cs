namespace Vantrel.Shooter;

/// <summary>Where a character's capsule was touched. A side contact is <see cref="Sides"/> plus one direction mask.</summary>
[Flags]
public enum TolvCharacterCollisionFlags
{
    None = 0,
    Below = 1,
    Above = 4,
    Sides = 8,
    MaskFront = 16,
    MaskBack = 32,
    MaskLeft = 64,
    MaskRight = 128,
    Front = Sides | MaskFront,
    Back = Sides | MaskBack,
    Left = Sides | MaskLeft,
    Right = Sides | MaskRight,
    All = Below | Above | Front | Back | Left | Right,
}
