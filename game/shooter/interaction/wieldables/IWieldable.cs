namespace Vantrel.Shooter;

/// <summary>Anything that a character draws, holds and lowers.</summary>
public interface IWieldable : ISceneElement
{
    event Action<ICharacter?>? onWielderChanged;

    ICharacter? wielder { get; }

    void Select();

    /// <summary>Gives what to wait for while it is lowered, or null when that takes no time.</summary>
    Waitable? Deselect();

    void DeselectInstant();
}
