/*
 * Lay and Empty act at once, Turn swaps the picture over half a second, and OnFrame moves the
 * brightness gradually towards what IsDimmed asks for.
 */
namespace Vantrel.Table;

/// <summary>The place of one card on the felt.</summary>
public sealed class CardSlot : Component
{
    public const float k_TurnTime = 0.5f;

    private const float k_DimTime = 0.2f, k_DimBrightness = 0.5f;

    internal UiImage m_Card = null!;

    /// <summary>For a card that is no part of the scoring hand.</summary>
    public bool IsDimmed { get; set; }

    public void Lay(Texture picture)
    {
        (m_Card.Texture, m_Card.Color, IsDimmed) = (picture, Color.White, false);
        m_Card.Object.Active = true;
    }

    public void Empty() => m_Card.Object.Active = false;

    public IEnumerator<Wait> Turn(Texture otherSide) => Tween.Over(k_TurnTime, share =>
    {
        m_Card.Transform.TurnOver(share);
        if (share >= 0.5f)
            m_Card.Texture = otherSide;
    }, Ease.InOut);

    protected override void OnFrame(float dt)
    {
        var wanted = IsDimmed ? k_DimBrightness : 1f;
        // Red stands for all three channels, which are kept equal. The full change of 0.5 takes
        // 0.2 seconds, so a frame of 0.02 seconds moves it by 0.05.
        var brightness = Maths.MoveTowards(m_Card.Color.R, wanted, (1f - k_DimBrightness) * dt / k_DimTime);
        m_Card.Color = new Color(brightness, brightness, brightness);
    }
}
