namespace Vantrel.Table;

/// <summary>What lies on one bet box.</summary>
public sealed class OfflinePokerBetStruct : ICloneable
{
    public long betValue;

    /// <summary>The kind of each chip, 0 to 3, in the order of placing.</summary>
    public List<int> lineChip = [];

    /// <summary>The copy shares the list of chips.</summary>
    public object Clone() => MemberwiseClone();
}
