/*
 * Checks the game's socket from bytes to subscribers, and the JSON form of its messages.
 * MessageFraming cuts the stream at <EOF>, CoreSocket queues the messages, and when frames run
 * ServerResponseHandler passes them to the subscribers of their type. Real loopback connections
 * are used, so events can come from other threads and the tests wait for them with a time limit.
 * The message classes are found by reflection, so new ones are covered without a change here.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using Vantrel.App;
using Vantrel.App.ZarnResponse;

namespace Vantrel.Tests;

public class CoreSocketTests
{
    private static readonly TimeSpan s_Patience = TimeSpan.FromSeconds(10);

    [Fact]
    public void MessagesSurviveBeingCutAtAnyByte()
    {
        // Holds characters of two, three and four bytes, so some cuts fall inside a character and
        // others inside the <EOF> mark.
        var bytes = Encoding.UTF8.GetBytes("{\"a\":\"ü€😀\"}<EOF>{\"b\":1}<EOF>{\"c\":12}<EOF>");
        // Both ends are included, so one of the two parts may be empty.
        for (var cut = 0; cut <= bytes.Length; cut++)
        {
            List<string> messages = [];
            var framing = new MessageFraming(messages.Add);

            framing.Take(bytes.AsSpan(..cut));
            framing.Take(bytes.AsSpan(cut..));

            Assert.Equal(["{\"a\":\"ü€😀\"}", "{\"c\":12}"], messages); // seven characters are too few
        }
    }

    [Fact]
    public void AServerThatNeverEndsItsMessageIsHungUpOn()
    {
        using var world = new TestWorld();
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        using var hungUp = new ManualResetEventSlim();
        CoreSocket.OnConnectionDestroyed += hungUp.Set;
        ClientOf(listener, world).ConnectSocket();

        using var server = listener.AcceptTcpClient();
        // One byte more than 1,048,576 without an end mark. The client must hang up and queue
        // nothing.
        server.GetStream().Write(Encoding.UTF8.GetBytes(new string('x', (1 << 20) + 1)));

        Assert.True(hungUp.Wait(s_Patience));
        Assert.Empty(CoreSocket.serverResponseQueue);
    }

    [Fact]
    public void TalksToAServerUntilItHangsUp()
    {
        using var world = new TestWorld();
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        var client = ClientOf(listener, world);
        var (established, destroyed) = (0, 0);
        CoreSocket.OnConnectionEstablished += () => established++;
        CoreSocket.OnConnectionDestroyed += () => Interlocked.Increment(ref destroyed);
        List<long> ids = [];
        ServerResponseHandler.SubscribeResponse1("lobby", text => ids.Add(Json.Read<LobbyInfo>(text).id));
        var name = new string('x', 5000);

        CoreSocket.Send(new App.ZarnRequest.leaveRoom()); // dropped: there is no connection yet
        client.ConnectSocket();
        CoreSocket.Send(new App.ZarnRequest.JoinTournment { tournment_name = name });
        using (var server = listener.AcceptTcpClient())
        {
            // These must be the first bytes the server gets, which also shows that the earlier
            // leaveRoom was not kept for later.
            var expected = Encoding.UTF8.GetBytes($$"""{"type":"join_tournment","tournment_name":"{{name}}"}<EOF>""");
            var received = new byte[expected.Length];
            server.ReceiveTimeout = (int)s_Patience.TotalMilliseconds;
            server.GetStream().ReadExactly(received);
            Assert.Equal(expected, received);
            Assert.True(CoreSocket.isConnected);
            // Of the four messages, the one with "TYPE" reaches no lobby subscriber, or an id of 0
            // would be listed. The text that is no JSON must not stop the one after it, which
            // lacks its <EOF> and is delivered when the server hangs up.
            server.GetStream().Write("""{"type":"lobby","id":1}<EOF>{"TYPE":"lobby"}<EOF>"""u8);
            server.GetStream().Write("""no json at all<EOF>{"type":"lobby","id":2}"""u8);
        }
        Assert.True(SpinWait.SpinUntil(() => destroyed > 0, s_Patience));
        // The ids are filled in while frames run, so waiting for the hang-up alone would not be
        // enough.
        world.RunFrames();

        Assert.Equal([1, 2], ids);
        Assert.Single(world.TakeErrors());
        Assert.Equal((1, 1, false), (established, destroyed, CoreSocket.isConnected));
    }

    [Fact]
    public void SubscribersAreCalledOnceEachDespiteAFailingOneUntilTheSceneChanges()
    {
        using var world = new TestWorld();
        var calls = "";
        OnServerResponse a = _ => calls += "a";
        ServerResponseHandler.SubscribeResponse1("kind", a);
        ServerResponseHandler.SubscribeResponse1("kind", _ => throw new InvalidOperationException());
        ServerResponseHandler.SubscribeResponse("kind", _ => calls += "b");
        // Subscribing the same handler again must not have it called twice.
        ServerResponseHandler.SubscribeResponse1("kind", a);

        ServerResponseHandler.DeserializeAndBroadcastResponse("{}", "kind");
        ServerResponseHandler.DeserializeAndBroadcastResponse("{}", "KIND");
        Scenes.Define(new("Next", () => []));
        world.Load("Next");
        ServerResponseHandler.DeserializeAndBroadcastResponse("{}", "kind");

        // One "b" and one "a" stand for the first broadcast alone: "KIND" is another kind, and the
        // scene change dropped the subscribers.
        Assert.Equal("ba", calls);
        Assert.StartsWith("DeserializeAndBroadcastResponse exception:", Assert.Single(world.TakeErrors()));
    }

    /// <summary>
    /// Compares the whole text, so the order counts, and empty, zero and false fields must be
    /// written too.
    /// </summary>
    [Fact]
    public void ABaseClassesFieldsComeFirstOnTheWire() =>
        Assert.Equal("""{"type":"","token":0,"id":0,"success":false,"msg":""}""", Json.Write(new SuccessMsgResponse()));

    [Fact]
    public void EveryRequestNamesItsKindFirst()
    {
        // Sync merely points to the namespace whose types are checked; it is checked as well.
        Assert.All(MessagesBeside<App.ZarnRequest.Sync>(), type =>
        {
            // Turns "7" into whatever the constructor takes, a string or a number. A parameter
            // that cannot be made from "7" would throw here.
            var arguments = type.GetConstructors()[0].GetParameters()
                .Select(given => Convert.ChangeType("7", given.ParameterType));

            Assert.Matches("""^\{"(type|TYPE)":"\w+"[,}]""", Json.Write(Activator.CreateInstance(type, [.. arguments])!));
        });
    }

    [Fact]
    public void EveryResponseIsReadWithAllItsFields()
    {
        Assert.All(MessagesBeside<LobbyInfo>(), type =>
        {
            var (text, read) = (Sample(type), typeof(Json).GetMethod(nameof(Json.Read))!.MakeGenericMethod(type));

            // Reading and writing again must give the same JSON, so a field that is skipped or
            // misnamed shows as a difference.
            var again = Json.Write(read.Invoke(null, [text])!);

            Assert.True(JsonNode.DeepEquals(JsonNode.Parse(text), JsonNode.Parse(again)), again);
        });

        // Builds JSON with a value for each public field, so a List<long> becomes [7]. Bool is
        // tested before IsPrimitive, which is true for it as well. A class that contains itself
        // would recurse without end.
        static string Sample(Type type) =>
            type == typeof(string) ? "\"text\""
            : type == typeof(bool) ? "true"
            : type.IsPrimitive ? "7"
            : (type.GetElementType() ?? type.GenericTypeArguments.FirstOrDefault()) is { } element ? $"[{Sample(element)}]"
            : $"{{{string.Join(',', type.GetFields().Select(field => $"\"{field.Name}\":{Sample(field.FieldType)}"))}}}";
    }

    private static IEnumerable<Type> MessagesBeside<T>() => typeof(T).Assembly.GetExportedTypes()
        .Where(type => type.Namespace == typeof(T).Namespace && !type.IsSubclassOf(typeof(Delegate)));

    private static CoreSocket ClientOf(TcpListener listener, TestWorld world)
    {
        // Port 0 lets the system choose a free port, which is known only after Start.
        listener.Start();
        return world.Add(new CoreSocket { remoteIP = "127.0.0.1", portNumber = ((IPEndPoint)listener.LocalEndpoint).Port });
    }
}
