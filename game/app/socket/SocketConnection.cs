using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Vantrel.App;

/// <summary>
/// One connection to the multiplayer server, with a thread that receives and one that sends. Its callbacks run on them.
/// </summary>
internal sealed class SocketConnection(IPEndPoint server) : IDisposable
{
    private const int k_BufferSize = 2048; // bytes

    private readonly Socket m_Socket = new(server.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
    private readonly BlockingCollection<string> clientRequestQueue = [];
    private readonly CancellationTokenSource m_Ended = new();
    private volatile Phase m_State = Phase.Connecting;

    public enum Phase
    {
        Connecting,
        Connected,
        Ended,
    }

    public Phase State => m_State;

    public required Action Established { get; init; }

    public required Action<string> Received { get; init; }

    /// <summary>Called once when a connection that stood ends, unless it was ended from this side.</summary>
    public required Action Lost { get; init; }

    public void Open() => RunThread(Receive);

    public void Send(string message)
    {
        if (State != Phase.Ended)
            clientRequestQueue.Add(message);
    }

    public void Dispose() => End();

    private void Receive()
    {
        m_Socket.Connect(server);
        if (Interlocked.CompareExchange(ref m_State, Phase.Connected, Phase.Connecting) != Phase.Connecting)
            return;

        Established();
        RunThread(SendQueued);

        var framing = new MessageFraming(Received);
        var buffer = new byte[k_BufferSize];
        for (var count = m_Socket.Receive(buffer); count > 0; count = m_Socket.Receive(buffer))
            framing.Take(buffer.AsSpan(0, count));
        if (State == Phase.Connected)
            framing.Finish();
    }

    private void SendQueued()
    {
        using var stream = new NetworkStream(m_Socket);
        foreach (var message in clientRequestQueue.GetConsumingEnumerable(m_Ended.Token))
            stream.Write(MessageFraming.Frame(message));
    }

    /// <summary>Whichever thread stops first, for whatever reason, ends the connection and with it the other thread.</summary>
    private void RunThread(Action work) => new Thread(() =>
    {
        Guarded(work);
        if (End() == Phase.Connected)
            Guarded(Lost);
    })
    { IsBackground = true, Name = "Multiplayer socket" }.Start();

    // Listeners run here too, and an exception that leaves a thread would end the program.
    private void Guarded(Action work)
    {
        try
        {
            work();
        }
        catch (Exception failure)
        {
            if (State != Phase.Ended)
                Log.Warning($"The multiplayer connection failed: {failure.Message}");
        }
    }

    private Phase End()
    {
        var before = Interlocked.Exchange(ref m_State, Phase.Ended);
        m_Ended.Cancel();
        m_Socket.Dispose();
        return before;
    }
}
