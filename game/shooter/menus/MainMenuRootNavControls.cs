namespace Vantrel.Shooter;

/// <summary>The first buttons of the main menu.</summary>
public sealed class MainMenuRootNavControls : MenuNavControls;
