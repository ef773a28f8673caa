using System.Text;

namespace Vantrel.App;

/// <summary>All that the built-in backend knows, and the JSON file that holds it.</summary>
internal sealed class BackendStore
{
    public List<BackendPlayer> players = [];
    public List<FeedbackPayload> feedback = [];
    public List<GiftsPayload> gifts = [];
    public int lastGiftId;

    private string m_File = "";

    private bool IsWhole => !players.Contains(null!) && !feedback.Contains(null!) && !gifts.Contains(null!);

    /// <summary>A damaged file is kept aside, and the backend starts empty.</summary>
    /// <exception cref="DataFolderException">Another program holds the file open. Nothing has been changed.</exception>
    public static BackendStore Load(string file)
    {
        BackendStore? store = null;
        try
        {
            if (File.Exists(file) && !(Json.TryRead(ReadText(file), out store) && store.IsWhole))
            {
                store = null;
                Log.Warning("The built-in backend's file is damaged; it is kept aside.");
                File.Move(file, file + ".damaged", overwrite: true);
            }
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The built-in backend's file cannot be set aside: {failure.Message}");
        }

        store ??= new();
        store.m_File = file;
        return store;
    }

    public bool Save()
    {
        try
        {
            SafeFile.Write(m_File, Json.Write(this, indented: true));
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return false; // the client is told
        }
    }

    public BackendPlayer? Find(string id) => players.Find(player => player.id == id.AsLong());

    public BackendPlayer AddPlayer(UserSession session)
    {
        const long k_FirstId = 1001; // so that "Guest" and the id looks like the name the player had before
        players.Add(new() { id = players.Count == 0 ? k_FirstId : players.Max(player => player.id) + 1, session = session });
        return players[^1];
    }

    /// <summary>
    /// Who registered last, once he has sent a score. One data folder has one player: all before him are his former selves.
    /// </summary>
    public List<BackendPlayer> Ranked(Func<UserSession, string> score) =>
        [.. players.TakeLast(1).Where(player => score(player.session).AsLong() != null)];

    // Editors may put a mark before the text.
    private static string ReadText(string file) => Encoding.UTF8.GetString(SafeFile.Read(file)).TrimStart('\uFEFF');
}
