/*
 * Describes server messages whose field names are in upper case. The derived classes share TYPE
 * and TOKEN and add their own data, or nothing where the kind says it all. CoreSocket.OnFrame
 * reads a message's head as ZarnServerBaseResponse; with "TYPE" alone, the head's type stays ""
 * and the message is skipped without a log entry.
 */
namespace Vantrel.App.ZarnResponse;

/// <summary>
/// The server's messages that name their kind in "TYPE". The client reads "type" only, so it hands none of them on.
/// </summary>
public class ZarnServerResponse
{
    public string TYPE = "";
    public string TOKEN = "";
}

public sealed class PlayerConnected : ZarnServerResponse;

/// <summary>
/// Nothing here checks that the four arrays are equally long, so code that walks them with one
/// index must compare their lengths first.
/// </summary>
public sealed class LobbyRoomsFullInfo : ZarnServerResponse
{
    public string[] ROOMS_NAME = [];
    public long[] ROOMS_MIN_BET = [];
    public long[] ROOMS_MAX_BET = [];
    public long[] ROOMS_MAX_PLAYERS = [];
}

/// <summary>
/// Holds counts without room names, so by itself it does not tell which room a count belongs to.
/// </summary>
public sealed class LobbyRoomsActivePlayers : ZarnServerResponse
{
    public long[] ACTIVE_PLAYERS = [];
}

public sealed class JoinRoomSuccess : ZarnServerResponse
{
    public long MAX_BET;
    public long[] CHIPS_ARR = [];
}

public sealed class PlayerJoined : ZarnServerResponse
{
    public string NAME = "";
    public string FBID = "";
    public long LEVEL;
    public long MONEY;
}

/// <summary>
/// Has the same fields as PlayerJoined; TYPE alone tells their JSON apart.
/// </summary>
public sealed class PlayerUpdated : ZarnServerResponse
{
    public string NAME = "";
    public string FBID = "";
    public long LEVEL;
    public long MONEY;
}

public sealed class PlayerLeft : ZarnServerResponse;

public sealed class JoinRoomInfo : ZarnServerResponse
{
    public int COUNT;
    public int DECK;
    public long[] BETS = [];
    public long[] CHIPS = [];
    public long[] MONEIES = [];
    public long[] LEVELS = [];
    public long[] BETS_V = [];
    public string[] NAMES = [];
    public string[] FBIDS = [];
    public string[] TOKENS = [];
    public string[] BETS_T = [];
    public string[] BETS_L = [];
}

public sealed class BaccaratBet : ZarnServerResponse
{
    public string LINE = "";
    public int AMOUNT;
}

public sealed class BaccaratClearBet : ZarnServerResponse
{
    public string LINE = "";
}

public sealed class BaccaratClearAllBet : ZarnServerResponse;

public sealed class ClockUpdate : ZarnServerResponse
{
    public int TIME;
    public int TOTAL;
}

public sealed class RoundFinishedMark : ZarnServerResponse
{
    public string[] CARDS = [];
}

public sealed class Echo : ZarnServerResponse
{
    public float MSG;
}

/// <summary>
/// Not interchangeable with JoinRoomSuccess: MAX_BET is text here and a number there.
/// </summary>
public sealed class RoomJoinSuccess : ZarnServerResponse
{
    public string MAX_BET = "";
    public string ROUND_ID = "";
    public string DICE = "";
    public long[] CHIPS_ARR = [];
}
