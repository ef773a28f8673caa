/*
 * Puts words on three plates of the card table: a name for each hand and the outcome. The scene
 * objects must be assigned before any call; each call writes the text and activates its plate,
 * which stays up until Hide.
 */
namespace Vantrel.Table;

/// <summary>The names of the two hands, and the outcome above the table.</summary>
public sealed class ResultPanel : Component
{
    private const float k_NarrowestOutcome = 460f, k_OutcomeMargin = 48f;

    internal SceneObject m_DealerHand = null!, m_PlayerHand = null!, m_Outcome = null!;

    public void NameDealerHand(string name) => Show(m_DealerHand, name);

    public void NamePlayerHand(string name) => Show(m_PlayerHand, name);

    public void Announce(string message, Outcome outcome)
    {
        var text = Show(m_Outcome, message);
        (text.Color, var border) = outcome switch
        {
            Outcome.Win => (Palette.PaleGold, Palette.Gold),
            Outcome.Loss => (Palette.Muted, Palette.HairLine),
            _ => (Palette.Ivory, Palette.GoldLine),
        };
        m_Outcome.Require<UiBox>().Look = Surfaces.Panel with { Border = border };

        // Padding of 48 goes on both sides and 460 is the floor: a message 300 wide needs 396 and
        // gets 460, one 500 wide gets 596.
        var width = MathF.Max(k_NarrowestOutcome, text.Style.Measure(message) + 2f * k_OutcomeMargin);
        m_Outcome.UiRect.Size = m_Outcome.UiRect.Size with { X = width };
    }

    public void Hide() => m_DealerHand.Active = m_PlayerHand.Active = m_Outcome.Active = false;

    private static UiText Show(SceneObject plate, string words)
    {
        var text = plate.RequireInChildren<UiText>();
        text.Text = words;
        plate.Active = true;
        return text;
    }
}
