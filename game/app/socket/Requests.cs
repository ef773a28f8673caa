/*
 * Supplies the message objects that callers pass to CoreSocket.Send, which writes them as JSON and
 * queues the text for the sending thread. Each class presets its kind in its first field, apart
 * from DynamicRequest, so the class chosen decides what the server is asked. Data comes in through
 * a constructor or through fields that the caller sets before sending.
 */
namespace Vantrel.App.ZarnRequest;

// The client's messages. Names and order of the fields are those on the wire; the server knows both "TYPE" and "type".

public sealed class Sync(string key, string value)
{
    public string TYPE = "SYNC";
    public string KEY = key;
    public string VAL = value;
}

/// <summary>
/// ZarnResponse has an Echo too, so code that uses both namespaces must qualify the name; the same
/// goes for the Baccarat classes.
/// </summary>
public sealed class Echo(float message)
{
    public string TYPE = "ECHO";
    public float MSG = message;
}

public sealed class SetToken(string token)
{
    public string TYPE = "SET_TOKEN";
    public string TOKEN = token;
}

public sealed class SwitchScreen(string screenMode)
{
    public string TYPE = "SWITCH_SCREEN_MODE";
    public string SCREEN_MODE = screenMode;
}

public sealed class GetLobbyRoomsFullInfo
{
    public string TYPE = "GET_LOBBY_ROOMS";
}

/// <summary>
/// Sends the same text as GetLobbyRoomsActivePlayers, so the server cannot tell the two apart.
/// </summary>
public sealed class GetLobbyRoomsActivePlayersHome
{
    public string TYPE = "ROOMS_ACTIVITY_REQUEST";
}

public sealed class GetLobbyRoomsActivePlayers
{
    public string TYPE = "ROOMS_ACTIVITY_REQUEST";
}

/// <summary>
/// No constructor demands these values: a field left unset stays 0 or "".
/// </summary>
public sealed class JoinRoomRequest
{
    public string TYPE = "JOIN_ROOM_REQUEST";
    public long PLAYER_BALANCE;
    public long PLAYER_LEVEL;
    public string ROOM_NAME = "";
    public string PLAYER_NAME = "";
    public string PLAYER_FBID = "";
}

public sealed class UpdateRoomRequest
{
    public string TYPE = "UPDATE_ROOM_REQUEST";
    public long PLAYER_BALANCE;
    public long PLAYER_LEVEL;
}

public sealed class leaveRoom
{
    public string TYPE = "LEAVE_ROOM_REQUEST";
}

public sealed class JoinedRoomInfo
{
    public string TYPE = "JOINED_ROOM_INFO";
}

public sealed class SetPlayerInfo
{
    public string type = "set_player_info";
    public string server_id = "";
    public string fb_id = "";
    public string name = "";
    public long balance;
    public long level;
    public int avatar_id;
}

/// <summary>
/// For kinds that need no further fields. The caller's text becomes the type unchecked.
/// </summary>
public sealed class DynamicRequest(string kind)
{
    public string type = kind;
}

public sealed class JoinStaticRoom
{
    public string type = "join_static_room";
    public string player_id = "";
    public string room_name = "";
}

public sealed class JoinPrivateRoom
{
    public string type = "join_private_room";
    public string player_id = "";
    public string room_name = "";
    public string room_pass = "";
}

/// <summary>
/// The spelling in the type and in the field is part of the message, so it can change only together
/// with the server.
/// </summary>
public sealed class JoinTournment
{
    public string type = "join_tournment";
    public string tournment_name = "";
}

public sealed class BaccaratBet
{
    public string type = "BACCARAT_BET";
    public long chip_index;
    public string bet_name = "";
    public long bet_value;
}

public sealed class BaccaratClearBet
{
    public string type = "BACCARAT_CLEAR";
    public string bet_name = "";
}

public sealed class BaccaratClearAllBet
{
    public string type = "BACCARAT_CLEAR_ALL";
}
