/*
 * Runs a loopback server that records each request and then replies with whatever Answer holds at
 * that moment. A test can therefore change the answer between two calls.
 */
using System.Collections.Concurrent;

namespace Vantrel.Tests;

/// <summary>A web service that gives whatever answer a test sets, and remembers what it was asked.</summary>
public sealed class ScriptedPeer : IDisposable
{
    private readonly LoopbackServer m_Server;

    public ScriptedPeer()
    {
        // Lets the app's calls go out whatever network the machine has.
        Web.PretendedNetwork = true;
        m_Server = new LoopbackServer(request =>
        {
            // Recorded before the answer is made, so a caller that has its reply finds the request
            // in the queue.
            Requests.Enqueue(request);
            return Answer(request);
        });
    }

    public string Address => m_Server.Address;

    public ConcurrentQueue<LoopbackServer.Request> Requests { get; } = new();

    public Func<LoopbackServer.Request, WebReply> Answer { get; set; } = _ => WebReply.OfText("""{"success":true}""");

    public void AnswerWith(string text, int status = 200) => Answer = _ => WebReply.OfText(text, status);

    public void Dispose() => m_Server.Dispose();
}
