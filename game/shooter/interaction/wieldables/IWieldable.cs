namespace Vantrel.Shooter;

/// <summary>Anything that a character holds in its hands, and that the inventory draws and lowers.</summary>
public interface IWieldable : ISceneElement
{
    event Action<ICharacter?>? onWielderChanged;

    ICharacter? wielder { get; }

    void Select();
    void DeselectInstant();

    /// <summary>Begins to lower it. Null when that takes no time.</summary>
    Waitable? Deselect();
}
