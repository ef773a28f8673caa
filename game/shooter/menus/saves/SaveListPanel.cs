namespace Vantrel.Shooter;

/// <summary>A panel whose entries are copies of its first, made anew each time that it is shown.</summary>
public abstract class SaveListPanel<T> : MenuPanel where T : SaveEntryBase
{
    internal T m_Prototype = null!;

    private readonly List<T> m_Entries = [];

    public override void Hide()
    {
        base.Hide();
        foreach (var entry in m_Entries)
            entry.Object.Hidden().Destroy();
        m_Entries.Clear();
    }

    /// <summary>Shows the panel with that many copies below the first entry, and returns them.</summary>
    protected List<T> ShowWithCopies(int count)
    {
        while (m_Entries.Count < count)
            m_Entries.Add(m_Prototype.Object.Spawn(m_Prototype.Transform.Parent).Require<T>());
        startingSelection = m_Prototype;
        base.Show();
        return m_Entries;
    }

    protected override void Validate() => m_Prototype ??= RequireInChildren<T>();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        SaveGameManager.CancelLoadingFileMetaData();
    }
}
