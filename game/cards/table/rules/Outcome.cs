namespace Vantrel.Table;

/// <summary>How a hand ended for the Ante and Play boxes.</summary>
public enum Outcome
{
    Folded,
    DealerOut,
    Tie,
    Win,
    Loss,
}
