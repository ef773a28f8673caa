/*
 * Moves chips and cards by flying a spawned copy while the real piece is hidden or shown at one
 * end. Each flight goes through Fly, which runs MoveAnimation and then destroys the copy. Chips on
 * their way to a box are also listed in m_LandingChips, which lets DropLandingChips call them off
 * and lets OnLate hold back the deal until they are down.
 */
namespace Vantrel.Table;

// Single chips and cards on their way across the table.
public sealed partial class OfflineTable
{
    /// <summary>
    /// The faces take the indices 0 to 51 of TableCards, so the back comes right after them.
    /// </summary>
    private const int k_CardBack = 52;
    private const float k_CrossingTime = 0.45f; // seconds for a flight as long as the screen is wide, at speed factor 1
    private const float k_ChipSpeed = 1f, k_WonChipSpeed = 0.9f, k_CardSpeed = 1.5f;
    private const float k_FaceDownTime = 0.5f; // seconds until a dealer's card that is turned shows its face

    internal ChipPile AnimatedAnteChipParent = null!, AnimatedSuperChipParent = null!;
    internal ChipPile AnimatedPlayChipParent = null!, AnimatedQueensChipParent = null!;
    internal Transform chipsAnimationLayer = null!;
    internal UiRect stackImage = null!, CardImage = null!;
    internal SceneObject movingChipTemplate = null!, movingCardTemplate = null!;
    internal Texture[] tableChipsTypes = [];

    /// <summary>By <see cref="Model.Cards.Face"/>, and then the back.</summary>
    internal Texture[] TableCards = [];

    private readonly List<SceneObject> m_LandingChips = [];

    public static IEnumerator<Wait> MoveAnimation(SceneObject moving, Vector3 from, Vector3 to, float speedFactor) =>
        Tween.Over(FlightTime(from, to, speedFactor),
            share => moving.Transform.Position = Vector3.Lerp(from, to, share), Ease.InOut);

    /// <summary>
    /// Kinds 0 to 2 have a texture each; any other index, a negative one too, gets the fourth.
    /// </summary>
    public Texture ChipSprite(long chipIndex) => chipIndex is >= 0 and <= 2 ? tableChipsTypes[chipIndex] : tableChipsTypes[3];

    /// <summary>
    /// Time grows with distance, so pieces of one speed factor keep the same average pace: a card
    /// crossing half the screen width at 1.5 takes 0.45 * 0.5 / 1.5 = 0.15 s.
    /// </summary>
    private static float FlightTime(Vector3 from, Vector3 to, float speedFactor) =>
        k_CrossingTime * Vector3.Distance(from, to) / (Ui.Size.X * speedFactor);

    private static IEnumerator<Wait> Fly(SceneObject moving, Transform from, Transform to, float speedFactor)
    {
        yield return Wait.For(MoveAnimation(moving, from.Position, to.Position, speedFactor));
        moving.Destroy();
    }

    private ChipPile PileOf(string box) => box switch
    {
        k_Ante => AnimatedAnteChipParent,
        k_Super => AnimatedSuperChipParent,
        k_Play => AnimatedPlayChipParent,
        _ => AnimatedQueensChipParent,
    };

    private IEnumerator<Wait> PlaceChipAtLine(SceneObject target, int chipIndex)
    {
        var chip = NewChip(chipIndex);
        // Listed before the flight begins, so that the chip can be called off at any moment of it.
        // Only a chip still listed on arrival makes the pile's chip visible; after
        // DropLandingChips a late arrival changes nothing.
        m_LandingChips.Add(chip);
        yield return Wait.For(Fly(chip, BetsRootParent[chipIndex].Transform, target.Transform, k_ChipSpeed));
        if (m_LandingChips.Remove(chip))
            target.Active = true;
    }

    private void DropLandingChips()
    {
        // The flights themselves run on and destroy their copies at the end; hiding them is enough
        // here.
        m_LandingChips.ForEach(chip => chip.Active = false);
        m_LandingChips.Clear();
    }

    private IEnumerator<Wait> ChipTowardsBottom(SceneObject start, int chipIndex)
    {
        // There is no yield in this method, so the pile's chip vanishes at the call and not when
        // the flight is first advanced. Its copy takes over from the same place.
        start.Active = false;
        return Fly(NewChip(chipIndex), start.Transform, BetsRootParent[chipIndex].Transform, k_WonChipSpeed);
    }

    private IEnumerator<Wait> ChipTowardsStack(SceneObject start, int chipIndex)
    {
        start.Active = false;
        return Fly(NewChip(chipIndex), start.Transform, stackImage, k_ChipSpeed);
    }

    /// <summary>
    /// The pile's own chips stay as they are, because the winnings come on top of a stake that is
    /// still lying there.
    /// </summary>
    private IEnumerator<Wait> ChipfromStack(SceneObject start, int chipIndex) =>
        Fly(NewChip(chipIndex), stackImage, start.Transform, k_WonChipSpeed);

    private SceneObject NewChip(int chipIndex)
    {
        var chip = movingChipTemplate.Spawn(chipsAnimationLayer);
        chip.Require<UiImage>().Texture = ChipSprite(chipIndex);
        return chip;
    }

    private IEnumerator<Wait> DealCardsAtPoistions(int faceIndex, CardSlot target, int kind)
    {
        yield return Wait.For(Fly(NewCard(target), CardImage, target.Transform, k_CardSpeed));
        // Laid face down first in either case, so a player's card has a back to turn over from and
        // a dealer's card simply stays that way.
        target.Lay(TableCards[k_CardBack]);
        if (kind != k_FaceDown)
            yield return Wait.For(target.Turn(TableCards[faceIndex]));
    }

    private IEnumerator<Wait> ClearCardsAtPoistions(CardSlot target)
    {
        target.Empty();
        return Fly(NewCard(target), target.Transform, stackImage, k_CardSpeed);
    }

    private IEnumerator<Wait> FlipCards(CardSlot slot, int faceIndex)
    {
        // Starting half a turn early puts the middle of the turn at k_FaceDownTime, the moment at
        // which Settle names the dealer's hand. A turn of 0.3 s would start after 0.35 s.
        yield return Wait.Seconds(k_FaceDownTime - CardSlot.k_TurnTime / 2f);
        yield return Wait.For(slot.Turn(TableCards[faceIndex]));
    }

    private SceneObject NewCard(CardSlot slot)
    {
        var card = movingCardTemplate.Spawn(chipsAnimationLayer);
        // The player's slots are larger than the dealer's, so the copy takes its size from the
        // slot it serves.
        card.UiRect.Size = slot.UiRect.Size;
        return card;
    }
}
