namespace Vantrel.Bench;

/// <summary>Chips staked and chips got back, printed as the return to the player.</summary>
internal sealed class Takings
{
    private long m_Staked;
    private long m_Returned;

    public void Add(long staked, long returned)
    {
        m_Staked += staked;
        m_Returned += returned;
    }

    public override string ToString() => $"{100.0 * m_Returned / m_Staked:F1} %";
}
