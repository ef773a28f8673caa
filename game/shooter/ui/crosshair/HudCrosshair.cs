namespace Vantrel.Shooter;

/// <summary>A plain crosshair: a picture for each kind, in a square that grows with the spread.</summary>
public sealed class HudCrosshair : HudCrosshairBase
{
    internal UiRect m_CrosshairRect = null!;
    internal UiGroup?[] m_Crosshairs = new UiGroup?[FpsCrosshair.count];
    internal float m_MinimumSize = 8f;
    internal float m_MaximumSize = 200f;

    public override void SetAccuracy(float accuracy) =>
        m_CrosshairRect.Size = new Vector2(Maths.LerpClamped(m_MaximumSize, m_MinimumSize, accuracy));

    public override void SetColour(Color colour) => GetAllInChildren<UiGraphic>([]).ForEach(graphic => graphic.Color = colour);

    protected override Component? EntryOf(FpsCrosshair kind) => m_Crosshairs[kind];
}
