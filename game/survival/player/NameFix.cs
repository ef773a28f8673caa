namespace Vantrel.Survival;

/// <summary>Gives the player's root the name by which the soldiers' hit effects look for it.</summary>
public sealed class NameFix : Component
{
    protected override void OnCreated() => Object.Name = "GamePrefab";
}
