namespace Vantrel.VideoPoker;

/// <summary>A machine's printed pay table, with the column of the next deal's coin level and the row of the win lit.</summary>
public sealed class PayTableView : Component
{
    internal readonly SceneObject[] m_ColumnLights = new SceneObject[PayTable.CoinLevels];
    internal readonly UiText[] m_Heads = new UiText[PayTable.CoinLevels];
    internal Line[] m_Lines = [];

    private int m_Column;
    private int m_Row = -1;
    private int m_PaidColumn;

    public void LightColumn(int coinLevel)
    {
        m_Column = coinLevel - 1;
        Paint();
    }

    /// <summary>Marks in that row what the lit column pays, also when another column is lit later. -1 lights none.</summary>
    public void LightRow(int row)
    {
        (m_Row, m_PaidColumn) = (row, m_Column);
        Paint();
    }

    private void Paint()
    {
        for (var column = 0; column < PayTable.CoinLevels; column++)
        {
            m_ColumnLights[column].Active = column == m_Column;
            m_Heads[column].Color = column == m_Column ? Palette.Gold : Palette.Dim;
        }

        for (var row = 0; row < m_Lines.Length; row++)
            Paint(m_Lines[row], isLit: row == m_Row);
    }

    private void Paint(Line line, bool isLit)
    {
        var (column, chosen, other) =
            isLit ? (m_PaidColumn, Palette.Ink, Palette.Ink.WithAlpha(0.55f)) : (m_Column, Palette.Gold, Palette.Muted);
        line.Light.Active = isLit;
        line.Hand.Color = isLit ? Palette.Ink : Palette.Ivory;
        for (var i = 0; i < PayTable.CoinLevels; i++)
            line.Bets[i].Color = i == column ? chosen : other;
    }

    internal sealed class Line
    {
        public readonly UiText[] Bets = new UiText[PayTable.CoinLevels];
        public SceneObject Light = null!;
        public UiText Hand = null!;
    }
}
