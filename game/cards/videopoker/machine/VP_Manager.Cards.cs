namespace Vantrel.VideoPoker;

// The seven card positions: what they show next, turning them, and holding.
public sealed partial class VP_Manager
{
    internal readonly CardPosition[] m_Positions = new CardPosition[CardGenerator.Positions];

    /// <summary>An entry that names a card puts that card at its position in place of the generated one.</summary>
    internal readonly UiTextField[] CardNamesInput = new UiTextField[CardGenerator.Positions];

    internal Texture[] CardImages = [];
    internal SceneObject CardHoldBtnDisable = null!;
    internal float cardShowSpeed = 0.2f; // seconds after each card

    private readonly Dictionary<string, Texture> cardsSpritesMap = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<string> Cards = [];
    private CardGenerator m_Generator = null!;
    private Texture m_Back = null!;
    private bool isHold;

    /// <summary>The hand as it lay when the draw or the seven-card hand began.</summary>
    private string[] m_CardsOnTable = [];

    public string[] cardNames => m_Generator.Deck;

    public string[] cardNamesArr => m_Generator.Next;

    private CardPosition[] Hand => m_Positions[..CardGenerator.HandSize];

    private CardPosition[] ExtraCards => m_Positions[CardGenerator.HandSize..];

    public Texture? GetSprite(string cardName) => cardsSpritesMap.GetValueOrDefault(cardName);

    /// <summary>The names of the pictures at the first positions.</summary>
    public string[] ShownCards(int count) => [.. m_Positions[..count].Select(position => position.CardShown)];

    public void OnHeld(string name)
    {
        foreach (var position in m_Positions.Where(position => position.Object.Name == name))
            position.IsHeld = !position.IsHeld;
        foreach (var entry in CardNamesInput.Where(entry => entry.Object.Name == name))
            entry.Interactable = !entry.Interactable;
    }

    /// <summary>Adds a card to a free list (index -1) or replaces one of it, and shows the list.</summary>
    public void AppendBlockCards(string cardName, int index)
    {
        if (index == -1)
            Cards.Add(cardName);
        else if (index >= 0 && index < Cards.Count)
            Cards[index] = cardName;

        foreach (var (position, card) in m_Positions.Zip(Cards))
            position.Show(GetSprite(card) ?? m_Back);
    }

    /// <summary>Chooses the next cards. Those on the table stay out of a draw with held cards and of cards 6 and 7.</summary>
    public void RandomCardGenerator(bool held)
    {
        var isThirdWay = ExtraCards[0].Object.Active;
        if (isThirdWay)
            m_Generator.Extend(m_CardsOnTable, LooseCount);
        else if (held)
            m_Generator.Replace(m_CardsOnTable);
        else
            m_Generator.Deal(LooseCount);
    }

    private void SetUpCards(long cardDesign)
    {
        foreach (var picture in CardImages)
            cardsSpritesMap[CardPosition.NameOf(picture)] = picture;

        m_Back = cardsSpritesMap[$"hidden{cardDesign}"];
        m_Generator = new CardGenerator(VP_Rules.instance.NextCardsWin);
        foreach (var position in m_Positions)
            position.Show(m_Back);
        AllowHolding(false);
    }

    private void AllowHolding(bool allowed)
    {
        CardHoldBtnDisable.Active = !allowed;
        foreach (var position in m_Positions)
            position.OffersHold = allowed;
    }

    private void ReleaseHolds()
    {
        foreach (var position in m_Positions)
            position.IsHeld = false;
        foreach (var entry in CardNamesInput)
            entry.Interactable = true;
    }

    private IEnumerator<Wait> ReplaceCards(CardPosition[] positions)
    {
        RandomCardGenerator(isHold);
        foreach (var position in positions)
        {
            yield return Wait.NextFrame;
            if (position.IsHeld)
                isHold = true;
            else
                position.TurnDown(m_Back);
        }

        yield return Wait.Seconds(k_FaceDownTime);
        RandomCardGenerator(isHold);
        foreach (var position in positions)
        {
            yield return Wait.NextFrame;
            if (!position.IsHeld)
                yield return Wait.For(TurnUp(position));
            yield return Wait.Seconds(cardShowSpeed);
        }
    }

    private IEnumerator<Wait> TurnUp(CardPosition position)
    {
        var index = Array.IndexOf(m_Positions, position);
        var entered = CardNamesInput[index].Text;
        var card = cardNames.Contains(entered, StringComparer.OrdinalIgnoreCase) ? entered : cardNamesArr[index];

        VP_GameModeLoader.instance.PlayClip(MachineClip.Card);
        VP_AnimController.instance.CardFlipAnim(position.Object.Name);
        yield return Wait.Seconds(CardPosition.k_FlipTime / 2f);
        position.Show(cardsSpritesMap[card], deucesAreWild: VP_GameModeLoader.gameMode == GameMode.DeuceWild);
        yield return Wait.Seconds(CardPosition.k_FlipTime / 2f);
    }
}
