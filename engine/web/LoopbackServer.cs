using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Vantrel.Engine;

/// <summary>
/// A small web server on a free port that only this computer can reach. It answers one request at a time, off the main thread.
/// </summary>
public sealed class LoopbackServer : IDisposable
{
    private const int k_LargestBody = 64 << 10; // bytes
    private const int k_PortTries = 10;

    private readonly HttpListener m_Listener;
    private readonly Func<Request, WebReply> m_Answer;
    private readonly Lock m_OneAtATime = new();
    private bool m_IsClosed;

    public LoopbackServer(Func<Request, WebReply> answer)
    {
        m_Answer = answer;
        m_Listener = Listen();
        Address = m_Listener.Prefixes.Single();
        _ = Task.Run(Accept);
    }

    /// <summary>Ends in "/".</summary>
    public string Address { get; }

    /// <summary>Waits for an answer that is being made, and makes none afterwards.</summary>
    public void Dispose()
    {
        lock (m_OneAtATime)
            m_IsClosed = true;
        m_Listener.Close();
    }

    // The listener cannot pick a port itself, and another program may take the one that was free a moment ago.
    private static HttpListener Listen()
    {
        for (var tries = 1; ; tries++)
        {
            var listener = new HttpListener { Prefixes = { $"http://127.0.0.1:{FreePort()}/" } };
            try
            {
                listener.Start();
                return listener;
            }
            catch (HttpListenerException) when (tries < k_PortTries)
            {
                listener.Close();
            }
        }
    }

    private static int FreePort()
    {
        using var probe = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        probe.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return ((IPEndPoint)probe.LocalEndPoint!).Port;
    }

    private static bool IsLostConnection(Exception failure) =>
        failure is HttpListenerException or IOException or InvalidOperationException;

    private async Task Accept()
    {
        try
        {
            while (true)
                _ = Serve(await m_Listener.GetContextAsync());
        }
        catch (Exception failure) when (IsLostConnection(failure))
        {
            // The server was closed.
        }
    }

    private async Task Serve(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        try
        {
            var reply = WebReply.OfText("The request is too large.", status: 413);
            if (request.ContentLength64 is >= 0 and <= k_LargestBody)
            {
                var body = new byte[request.ContentLength64];
                await request.InputStream.ReadExactlyAsync(body);
                var text = Encoding.UTF8.GetString(body);
                reply = Answer(new(request.HttpMethod, request.RawUrl ?? "/", request.ContentType, text));
            }

            response.StatusCode = reply.Status;
            response.ContentType = "text/plain; charset=utf-8";
            response.Close(reply.Body, willBlock: true);
        }
        catch (Exception failure) when (IsLostConnection(failure))
        {
            response.Abort();
        }
    }

    private WebReply Answer(Request request)
    {
        lock (m_OneAtATime)
            return m_IsClosed ? WebReply.OfText("The server is closed.", status: 503) : m_Answer(request);
    }

    /// <summary>One request. Its target is the path and query as they were sent, still escaped.</summary>
    public sealed record Request(string Method, string Target, string? ContentType, string Body)
    {
        public string[] Segments => [.. Target.Split('?')[0].Split('/').Skip(1).Select(Uri.UnescapeDataString)];

        public string Query => Target.Split('?', 2) is [_, var query] ? query : "";
    }
}
