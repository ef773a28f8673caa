namespace Vantrel.Shooter;

/// <summary>How an item is put away once it has been lowered.</summary>
public enum WieldableDeselectAction
{
    DeactivateGameObject,
    DisableWieldableComponent,
    Nothing,
}
