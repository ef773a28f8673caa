namespace Vantrel.Home;

/// <summary>
/// The drum of the timed bonus. Its few rows take the amounts that pass the window; the one between the arrows wins.
/// </summary>
public sealed class BonusReel : Component
{
    public const float k_RowHeight = 112f;
    public const int k_Rows = 6; // five in the window and one that comes in

    private const int k_Amounts = 100;
    private const int k_WinningRow = 2;
    private const float k_OtherRowsScale = 58f / 74f;

    private static readonly Color s_WinningInk = Color.Hex(0x7E1830);
    private static readonly Color s_OtherInk = Color.Hex(0x17151C, 0.42f);

    internal UiText[] m_Rows = [];

    private readonly long[] m_Amounts = new long[k_Amounts];
    private int m_TopAmount;

    /// <summary>The amount between the arrows after the drum has moved up by this many rows.</summary>
    public long WinnerAfter(int rows) => m_Amounts[rows + k_WinningRow];

    /// <summary>Whether that amount has come into the window.</summary>
    public bool ShowsWinnerAfter(int rows) => rows + k_WinningRow < m_TopAmount + k_Rows;

    /// <summary>Puts new amounts on the drum and turns it back to its start.</summary>
    public void Fill(Func<long> draw)
    {
        for (var i = 0; i < m_Amounts.Length; i++)
            m_Amounts[i] = draw();
        TurnTo(0f);
    }

    /// <summary>Shows the drum after it has moved up by this many rows.</summary>
    public void TurnTo(float rows)
    {
        m_TopAmount = (int)rows;
        foreach (var (index, row) in m_Rows.Index())
        {
            var aboveArrows = k_WinningRow - index + (rows - m_TopAmount); // in rows
            var nearness = Maths.Clamp01(1f - MathF.Abs(aboveArrows));
            row.Text = $"${m_Amounts[m_TopAmount + index]}";
            row.Color = Color.Lerp(s_OtherInk, s_WinningInk, nearness);
            row.Transform.LocalPosition = new(0f, aboveArrows * k_RowHeight, 0f);
            row.Transform.LocalScale = new(float.Lerp(k_OtherRowsScale, 1f, nearness));
        }
    }
}
