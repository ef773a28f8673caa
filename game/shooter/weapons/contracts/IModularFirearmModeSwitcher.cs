namespace Vantrel.Shooter;

/// <summary>Steps a firearm through its fire modes.</summary>
public interface IModularFirearmModeSwitcher
{
    string currentMode { get; }

    void GetStartingMode();
    void SwitchModes();
}
