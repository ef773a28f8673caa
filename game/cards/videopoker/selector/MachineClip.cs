namespace Vantrel.VideoPoker;

/// <summary>The machines' sounds, by their place in the loader's list.</summary>
public enum MachineClip
{
    Win,
    Lose,
    Button,
    Card,
    Hold,
    Select,
    Page,
    SmallWin,
    BigWin,
    HugeWin,
    Coins,
}
