namespace Vantrel.Shooter;

/// <summary>What the list of saves shows of one file. Its values count once it is <see cref="loaded"/>.</summary>
public sealed class SaveFileMetaData : ITolvSerializableObject
{
    private static readonly TolvSerializationKey k_SaveTypeKey = new("saveType");
    private static readonly TolvSerializationKey k_TitleKey = new("title");
    private static readonly TolvSerializationKey k_SaveTimeKey = new("saveTime");
    private static readonly TolvSerializationKey k_HasThumbnailKey = new("hasThumbnail");

    private string m_Title = "";
    private SaveGameType m_SaveType;
    private DateTime m_SaveTime;
    private SaveThumbnail? m_Thumbnail;
    private volatile bool m_Loaded; // set by the worker, after all else

    public SaveFileMetaData(FileInfo file) => saveFile = file;

    internal SaveFileMetaData(string title, SaveGameType type, DateTime time, SaveThumbnail? picture) =>
        (m_Title, m_SaveType, m_SaveTime, m_Thumbnail) = (title, type, time, picture);

    public FileInfo? saveFile { get; }

    /// <summary>Also true when the file could not be read.</summary>
    public bool loaded => m_Loaded;

    /// <summary>The file could not be read.</summary>
    public bool isDamaged { get; private set; }

    public string title => m_Title;
    public SaveGameType saveType => m_SaveType;
    public DateTime saveTime => m_SaveTime;
    public Texture? thumbnail { get; private set; }

    public void WriteProperties(ITolvSerializer writer)
    {
        writer.WriteValue(k_SaveTypeKey, m_SaveType);
        writer.WriteValue(k_TitleKey, m_Title);
        writer.WriteValue(k_SaveTimeKey, m_SaveTime);
        writer.WriteValue(k_HasThumbnailKey, m_Thumbnail != null);
        m_Thumbnail?.Write(writer);
    }

    public void ReadProperties(ITolvDeserializer reader)
    {
        reader.Read(k_SaveTypeKey, ref m_SaveType);
        reader.Read(k_TitleKey, ref m_Title);
        reader.Read(k_SaveTimeKey, ref m_SaveTime);
        try
        {
            if (reader.TryReadValue(k_HasThumbnailKey, out bool has) && has && SaveThumbnail.Read(reader) is { } picture)
                thumbnail = Texture.FromBitmap(picture);
        }
        catch (InvalidDataException error)
        {
            Log.Error("Failed to load save metadata due to error: " + error.Message);
        }
    }

    /// <summary>On any thread, with a reader of its own, so that it never holds up a save or a load.</summary>
    internal bool ReadFromFile()
    {
        var reader = new BinaryDeserializer();
        var found = saveFile != null && SaveFolder.TryOpen(saveFile, reader)
            && reader.PushContext(SerializationContext.MetaData, 0);
        if (found)
            ReadProperties(reader);
        isDamaged = !found;
        m_Loaded = true;
        return found;
    }
}
