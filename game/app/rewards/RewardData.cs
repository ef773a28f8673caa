namespace Vantrel.App;

/// <summary>What the player has done towards the reward tasks. Saved and sent as JSON, so names and order are fixed.</summary>
public sealed class RewardData
{
    public long RoundCount; // hands dealt at the card table
    public long MaxBetCount;
    public long ScoreHighCount;
    public long mysterycount; // mystery gifts collected
    public bool Tab1, Tab2, Tab3, Tab4, Tab5, Tab6;
    public long GiftCount; // gifts sent or asked for
    public long RoundRowcount;
    public long Bet; // chips wagered at the card table
    public long rank; // the weekly rank as last reported; 0 before the first report
    public bool Privateroom;
    public int invite;
    public bool FirstStraight;
    public bool FirstFlush;
    public bool FirstStraightFlush;
    public bool FirstThreeKind;
    public long MysteryCount;
    public long BonusCount; // timed bonuses collected
    public long TablesUnlocked;
}
