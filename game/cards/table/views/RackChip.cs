namespace Vantrel.Table;

/// <summary>A chip of the rack. The selected one rises and glows; one that cannot be placed now is faint.</summary>
public sealed class RackChip : Component
{
    private const float k_ChangeTime = 0.12f, k_Rise = 10f, k_FaintOpacity = 0.55f;

    internal UiRect m_Body = null!;
    internal UiImage m_Glow = null!;
    internal UiText m_Value = null!;

    public bool IsSelected { get; set; }

    public bool IsUsable { get; set; } = true;

    public string Label
    {
        get => m_Value.Text;
        set => (m_Value.Text, m_Value.Style) = (value, Lettering.Heavy(value.Length < 4 ? 30f : 24f));
    }

    protected override void OnFrame(float dt)
    {
        var group = Require<UiGroup>();
        group.Opacity = Maths.MoveTowards(group.Opacity, IsUsable ? 1f : k_FaintOpacity, dt / k_ChangeTime);
        m_Glow.Opacity = Maths.MoveTowards(m_Glow.Opacity, IsSelected ? 1f : 0f, dt / k_ChangeTime);
        m_Body.AnchoredPosition = new Vector2(0f, k_Rise * Ease.InOut(m_Glow.Opacity));
    }
}
