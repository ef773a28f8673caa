namespace Vantrel.Shooter;

/// <summary>Something that gives a character what it holds, when a zone or a usable beside it tells it to.</summary>
public interface IPickup
{
    void Trigger(ICharacter character);
}
