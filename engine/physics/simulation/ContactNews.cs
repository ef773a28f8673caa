namespace Vantrel.Engine;

/// <summary>Which of a component's contact hooks is due.</summary>
internal enum ContactNews
{
    Entered,
    Stayed,
    Left,
    Collided,
}
