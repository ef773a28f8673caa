using System.Collections.Concurrent;
using System.Net;
using Vantrel.App.ZarnResponse;

namespace Vantrel.App;

/// <summary>
/// The client of the multiplayer server: JSON messages over one TCP connection, handed to their subscribers once a frame.
/// No screen connects it yet, and it never reconnects by itself.
/// </summary>
public sealed class CoreSocket : Component
{
    public static CoreSocket instance = null!;

    /// <summary>While the game is in the background, messages are dropped as they arrive.</summary>
    public static volatile bool isPaused;

    internal static readonly ConcurrentQueue<string> serverResponseQueue = new();

    private static SocketConnection? s_Connection;

    internal string remoteIP = "";
    internal int portNumber;

    /// <summary>Raised on a socket thread.</summary>
    public static event Action? OnConnectionEstablished;

    /// <summary>Raised on a socket thread when the peer or a failure ends the connection.</summary>
    public static event Action? OnConnectionDestroyed;

    public static bool isConnecting => s_Connection?.State == SocketConnection.Phase.Connecting;

    public static bool isConnected => s_Connection?.State == SocketConnection.Phase.Connected;

    /// <summary>Queues a message. Without a connection, made or in the making, it is dropped.</summary>
    public static void Send(object jsonObj) => s_Connection?.Send(Json.Write(jsonObj));

    public void ConnectSocket()
    {
        if (isConnecting || isConnected)
            return;
        if (!IPAddress.TryParse(remoteIP, out var address) || portNumber is < 1 or > IPEndPoint.MaxPort)
        {
            Log.Warning("The multiplayer server needs a numeric address and a port.");
            return;
        }

        DisconnectSocket();
        serverResponseQueue.Clear();
        s_Connection = new SocketConnection(new IPEndPoint(address, portNumber))
        {
            Established = () => OnConnectionEstablished?.Invoke(),
            Lost = () => OnConnectionDestroyed?.Invoke(),
            Received = Keep,
        };
        s_Connection.Open();
    }

    public void DisconnectSocket() => s_Connection?.Dispose();

    protected override void OnCreated()
    {
        instance = this;
        serverResponseQueue.Clear();
    }

    protected override void OnFrame(float dt)
    {
        for (var waiting = serverResponseQueue.Count; waiting > 0 && serverResponseQueue.TryDequeue(out var message); waiting--)
        {
            if (!Json.TryRead<ZarnServerBaseResponse>(message, out var head))
                Log.Error("A message of the multiplayer server cannot be read.");
            else if (head.type != "")
                ServerResponseHandler.DeserializeAndBroadcastResponse(message, head.type);
        }
    }

    protected override void OnAppPaused(bool paused) => isPaused = paused;

    protected override void OnDestroyed() => DisconnectSocket();

    private static void Keep(string message)
    {
        if (!isPaused)
            serverResponseQueue.Enqueue(message);
    }
}
