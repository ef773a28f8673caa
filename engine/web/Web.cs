using System.Net.Http.Headers;
using System.Net.NetworkInformation;
using System.Text;

namespace Vantrel.Engine;

/// <summary>Web requests that never throw and never take longer than ten seconds. A routine waits for their task.</summary>
public static class Web
{
    private const int k_LargestReply = 16 << 20; // bytes

    private static readonly TimeSpan s_DefaultTimeout = TimeSpan.FromSeconds(10);
    private static readonly HttpClient s_Remote = NewClient(useProxy: true);
    private static readonly HttpClient s_Loopback = NewClient(useProxy: false);

    /// <summary>Whether the operating system reports a network. It says nothing about a particular server.</summary>
    public static bool HasNetwork => PretendedNetwork ?? NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Stands in for the operating system's answer in tests and pictures.</summary>
    public static bool? PretendedNetwork { get; set; }

    internal static TimeSpan Timeout { get; set; } = s_DefaultTimeout;

    public static Task<WebReply> Get(string address) => Send(HttpMethod.Get, address, content: null);

    /// <summary>Sends the text as "application/json"; an empty text sends that header alone.</summary>
    public static Task<WebReply> SendJson(HttpMethod method, string address, string json) =>
        Send(method, address, new StringContent(json, Encoding.UTF8, new MediaTypeHeaderValue("application/json")));

    public static Task<WebReply> PostForm(string address, Dictionary<string, string> fields) =>
        Send(HttpMethod.Post, address, new FormUrlEncodedContent(fields));

    /// <summary>An id from outside as one piece of a path: it can neither leave that piece nor add a query.</summary>
    public static string PathSegment(string id) => id is "." or ".." ? "" : Uri.EscapeDataString(id);

    internal static void Reset()
    {
        PretendedNetwork = null;
        Timeout = s_DefaultTimeout;
    }

    private static Task<WebReply> Send(HttpMethod method, string address, HttpContent? content)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            return Task.FromResult(WebReply.Failed("The address is no web address."));

        // The first request of a run loads the network stack, which would cost the frame a tenth of a second.
        var timeout = Timeout;
        return Task.Run(() => Exchange(new HttpRequestMessage(method, uri) { Content = content }, timeout));
    }

    private static async Task<WebReply> Exchange(HttpRequestMessage request, TimeSpan timeout)
    {
        using var limit = new CancellationTokenSource(timeout);
        try
        {
            var client = request.RequestUri!.IsLoopback ? s_Loopback : s_Remote;
            using var response = await client.SendAsync(request, limit.Token);
            return new((int)response.StatusCode, await response.Content.ReadAsByteArrayAsync(limit.Token), NetworkError: null);
        }
        catch (OperationCanceledException)
        {
            return WebReply.Failed("The server did not answer in time.");
        }
        catch (Exception failure) // a peer can provoke other kinds than the documented one, such as by redirecting to a file
        {
            return WebReply.Failed(failure.Message);
        }
        finally
        {
            request.Dispose();
        }
    }

    private static HttpClient NewClient(bool useProxy) =>
        new(new SocketsHttpHandler { UseProxy = useProxy, UseCookies = false }) { MaxResponseContentBufferSize = k_LargestReply };
}
