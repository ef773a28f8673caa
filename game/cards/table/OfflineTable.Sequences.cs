/*
 * Shows the end of each box with an amount tag and flying chips, without touching the balance.
 * Lose, Push and PayOut set the tag, and FlyChips starts one routine for each kind of chip, using
 * the flight method it is given. These routines are not awaited; a sequence waits only for its own
 * fixed time. The chips are looked up through ChipsOn, so the bets must stay on the table until
 * the last sweep has begun.
 */
using Vantrel.App;

namespace Vantrel.Table;

// How a box is seen to be won, lost or returned. Wins are shown without the stake.
public sealed partial class OfflineTable
{
    private const float k_Instant = 0.01f;

    private delegate IEnumerator<Wait> ChipFlight(SceneObject pileChip, int chipIndex);

    private IEnumerator<Wait> SHowLoseAntePlay() => Lose(k_Ante, k_Play);

    private IEnumerator<Wait> SHowLoseSuperBonus() => Lose(k_Super);

    private IEnumerator<Wait> SHowLoseQueensUp() => Lose(k_QueensUp);

    private IEnumerator<Wait> SHowPushAnimation() => Push(seconds: 1f, k_Ante, k_Play);

    private IEnumerator<Wait> SHowPushSuperBonus() => Push(k_Instant, k_Super);

    private IEnumerator<Wait> SHowWinAntePlay()
    {
        // Ante and Play win their own stake, so 500 and 1,500 are shown as they are. The second
        // that follows lets the winnings reach the box before everything is swept to the player.
        PayOut(k_Ante, $"${Stake(k_Ante)}");
        PayOut(k_Play, $"${Stake(k_Play)}");
        yield return Wait.Seconds(1f);
        Sweep(k_Ante, ChipTowardsBottom);
        Sweep(k_Play, ChipTowardsBottom);
    }

    private IEnumerator<Wait> SHowWinSuperBonus(long payout)
    {
        // The payout includes the stake: 2,000 on a stake of 500 is shown as $1,500.
        PayOut(k_Super, $"${payout - Stake(k_Super)}");
        yield return Wait.Seconds(k_Instant);
        Sweep(k_Super, ChipTowardsBottom);
    }

    private IEnumerator<Wait> SHowWinQueensUp(int factor)
    {
        // The factor includes the stake as well, so 200 at factor 5 is shown as $800.
        PayOut(k_QueensUp, $"${(factor - 1) * Stake(k_QueensUp)}");
        Sweep(k_QueensUp, ChipTowardsBottom);
        yield return Wait.Seconds(1f);
    }

    private IEnumerator<Wait> Lose(params string[] boxes)
    {
        foreach (var box in boxes)
        {
            WinTxtParent[IndexOf(box)].Show("$0", AmountTag.Lost);
            Sweep(box, ChipTowardsStack);
        }
        yield return Wait.Seconds(k_Instant);
    }

    private IEnumerator<Wait> Push(float seconds, params string[] boxes)
    {
        foreach (var box in boxes)
        {
            WinTxtParent[IndexOf(box)].Show("Push", AmountTag.Returned);
            Sweep(box, ChipTowardsBottom);
        }
        yield return Wait.Seconds(seconds);
    }

    private void PayOut(string box, string win)
    {
        WinTxtParent[IndexOf(box)].Show(win, AmountTag.Won);
        GeneralFX.instance.PlayClip("chips_final");
        FlyChips(box, ChipfromStack);
    }

    private void PlaceChips(string box) => FlyChips(box, PlaceChipAtLine);

    private void Sweep(string box, ChipFlight flight)
    {
        // Keeps a box without chips silent, such as Play after a fold.
        if (PileOf(box).IsEmpty)
            return;

        GeneralFX.instance.PlayClip("chips_final");
        FlyChips(box, flight);
    }

    // Chips of one kind would hide each other all the way, so one flies for them all.
    private void FlyChips(string box, ChipFlight flight)
    {
        // Chips 0, 0 and 2 make two flights. The kind is also the index of the piece in the pile,
        // of the rack chip and of the texture.
        foreach (var kind in ChipsOn(box).Distinct())
            StartRoutine(flight(PileOf(box)[kind], kind));
    }
}
