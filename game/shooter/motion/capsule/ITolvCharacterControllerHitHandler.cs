namespace Vantrel.Shooter;

/// <summary>A component, on a character or on what it runs into, that wants to hear of their contacts.</summary>
public interface ITolvCharacterControllerHitHandler
{
    bool Enabled { get; set; }

    void OnTolvCharacterControllerHit(TolvCharacterControllerHit hit);
}
