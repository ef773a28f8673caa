namespace Vantrel.App.ZarnResponse;

/// <summary>Gets the JSON text of one message and reads it as the class that it expects.</summary>
public delegate void OnServerResponse(string rawString);

/// <summary>The server's messages that name their kind in "type". Names and order of the fields are those on the wire.</summary>
public class ZarnServerBaseResponse
{
    public string type = "";
    public long token;
    public long id;
}

public sealed class LobbyInfo : ZarnServerBaseResponse
{
    public List<Room> rooms = [];
}

public sealed class SuccessMsgResponse : ZarnServerBaseResponse
{
    public bool success;
    public string msg = "";
}

public sealed class PlayerSuccessMsgResponse : ZarnServerBaseResponse
{
    public ServerPlayer player = new();
    public bool success;
    public string msg = "";
}

public sealed class TableInfo : ZarnServerBaseResponse
{
    public string name = "";
    public long min_bet;
    public long max_bet;
    public List<long> chips = [];
    public long max_players;
    public long active_players;
    public string card = "";
    public bool can_bet;
    public bool is_private;
    public long round_time;
    public List<ServerPlayer> players = [];
    public string[] bets_t = [];
    public string[] bets_l = [];
    public long[] bets_v = [];
}

public sealed class Room
{
    public string name = "";
    public long min_bet;
    public long max_bet;
    public long max_players;
    public long active_players;
}

public sealed class ServerPlayer
{
    public string server_id = "";
    public string token = "";
    public long balance;
    public string fb_id = "";
    public string name = "";
    public long level;
    public string id = "";
    public int avatar_id;
}
