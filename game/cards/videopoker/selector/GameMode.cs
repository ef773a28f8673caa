namespace Vantrel.VideoPoker;

/// <summary>The three machines. The selector's buttons bear these names.</summary>
public enum GameMode
{
    DeuceWild,
    JacksOrBetter,
    ThreeWayAction,
}
