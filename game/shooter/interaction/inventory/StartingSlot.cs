namespace Vantrel.Shooter;

/// <summary>The order in which the slots are searched for the first item to draw.</summary>
public enum StartingSlot
{
    Ascending,
    Descending,
    CustomOrder,
}
