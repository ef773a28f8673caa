/*
 * Fills a row's texts and picture from a save's metadata, which may still be loading when the row
 * is shown. SetMetaData puts up placeholders and starts a routine that looks at the data each
 * frame, then shows the details or a notice of damage.
 */
namespace Vantrel.Shooter;

/// <summary>A row that stands for a save. It shows question marks and a spinner until the file has been read.</summary>
public abstract class SaveEntryBase : MultiInputWidget
{
    protected const string k_Unknown = "???";

    internal UiImage? m_ThumbnailImage;
    internal UiText? m_TitleText;
    internal UiText? m_TypeText;
    internal UiText? m_DateText;
    internal Transform? m_Spinner;
    internal float m_DegreesPerSecond = 90f; // of game time, so it stands still in the in-game menu

    [Transient] private SaveFileMetaData? m_MetaData;
    private Routine? m_Waiting;

    protected SaveFileMetaData? metaData => m_MetaData;

    protected override bool customHeight => true;

    /// <summary>For an entry that is shown.</summary>
    public void SetMetaData(SaveFileMetaData data)
    {
        ShowPlaceholders(data, k_Unknown, $"Date: {k_Unknown}");
        m_Waiting = StartRoutine(AwaitMetaData(data));
    }

    protected void ShowPlaceholders(SaveFileMetaData? data, string title, string date)
    {
        // A row may be given another save while it waits for the first, whose routine would
        // otherwise write over the new texts.
        m_Waiting?.Stop();
        m_MetaData = data;
        // Null data means there is nothing to wait for, as with the entry for a new save.
        m_Spinner?.Object.Active = data != null;
        Show(title, $"Save Type: {k_Unknown}", date, null);
    }

    protected void Load()
    {
        // Only a row without a save is turned away here. Whether the metadata has been read is for
        // the caller to check.
        if (m_MetaData == null)
            PlayAudio(MenuAudio.ClickInvalid);
        else if (SaveGameManager.LoadGame(m_MetaData.saveFile))
            PlayAudio(MenuAudio.ClickValid);
        else
            Refuse(SaveMessages.k_NotLoaded);
    }

    private static string TypeOf(SaveFileMetaData data) => data.saveType switch
    {
        SaveGameType.Manual => "Manual",
        SaveGameType.Autosave => "Autosave",
        SaveGameType.Quicksave => "Quick-Save",
        _ => k_Unknown,
    };

    private IEnumerator<Wait> AwaitMetaData(SaveFileMetaData data)
    {
        while (!data.loaded)
        {
            yield return Wait.NextFrame;
            // Negative is clockwise: at 90 degrees a second, a frame of 0.02 seconds turns it by
            // 1.8 degrees.
            m_Spinner?.Spin(-m_DegreesPerSecond * Clock.FrameTime);
        }

        m_Spinner?.Object.Active = false;
        if (data.isDamaged)
            Show("Damaged save", $"Save Type: {k_Unknown}", $"Date: {k_Unknown}", null);
        else
            Show(data.title, $"Save Type: {TypeOf(data)}", DateOf(data), data.thumbnail);
    }

    // In the system's form, unless that has letters which the font lacks.
    private string DateOf(SaveFileMetaData data)
    {
        // Left unformatted, so that the same date can be written in the current culture or the
        // invariant one. Without a date text the comparison with false fails, and the system's
        // form is returned.
        FormattableString date = $"{data.saveTime:d} {data.saveTime:T}";
        var systemsForm = date.ToString();
        return m_DateText?.Style.Font.CanShow(systemsForm) == false ? FormattableString.Invariant(date) : systemsForm;
    }

    private void Show(string title, string type, string date, Texture? thumbnail)
    {
        label = title;
        m_TitleText?.Text = title;
        m_TypeText?.Text = type;
        m_DateText?.Text = date;
        m_ThumbnailImage?.Texture = thumbnail;
        // Switched off without a thumbnail, so that no empty picture is drawn.
        m_ThumbnailImage?.Enabled = thumbnail != null;
    }
}
