namespace Vantrel.Kit;

/// <summary>How a playing card turns over.</summary>
public static class TurningCards
{
    /// <summary>
    /// Lifts the card and turns it about its upright axis. Half way it stands on edge: change its picture then.
    /// </summary>
    public static void TurnOver(this Transform card, float share)
    {
        card.LocalAngles = new Vector3(0f, 180f * (share < 0.5f ? share : share - 1f), 0f);
        card.LocalScale = new Vector3(1f + 0.08f * Maths.Sin(180f * share));
    }
}
