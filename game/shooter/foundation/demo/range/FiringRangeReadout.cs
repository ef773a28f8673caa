/*
 * Keeps the latest hits and misses and rewrites both lines whenever it is told of either; counts
 * that arrive before creation are kept and shown as soon as the text is found.
 */
namespace Vantrel.Shooter;

/// <summary>The firing range's score, on the text of its own object.</summary>
public sealed class FiringRangeReadout : Component
{
    private WorldText? m_ReadoutText;
    private int m_Hits;
    private int m_Misses;

    public void OnHitsChanged(int hits)
    {
        m_Hits = hits;
        Show();
    }

    public void OnMissesChanged(int misses)
    {
        m_Misses = misses;
        Show();
    }

    protected override void OnCreated()
    {
        m_ReadoutText = Require<WorldText>();
        Show();
    }

    private void Show() => m_ReadoutText?.Text = $"Hits: {m_Hits}\nMisses: {m_Misses}";
}
