using Vantrel.App.ZarnResponse;

namespace Vantrel.App;

/// <summary>Hands each message of the multiplayer server to those who subscribed to its kind.</summary>
public static class ServerResponseHandler
{
    private static readonly Dictionary<string, List<OnServerResponse>> subscribers = [];

    /// <summary>Subscribes, and from now on every change of scene ends all subscriptions.</summary>
    public static void SubscribeResponse(string responseType, OnServerResponse func)
    {
        Log.Info($"{func.Method.Name} subscribes to {responseType}");
        Scenes.Left.Remove(ClearResponse);
        Scenes.Left.Add(ClearResponse);
        SubscribeResponse1(responseType, func);
    }

    /// <summary>Subscribing again moves the subscriber to the end of its list.</summary>
    public static void SubscribeResponse1(string responseType, OnServerResponse func) =>
        subscribers[responseType] = [.. subscribers.GetValueOrDefault(responseType, []).Where(other => other != func), func];

    public static void ClearResponse(Scene previous) => subscribers.Clear();

    public static void DeserializeAndBroadcastResponse(string rawString, string type)
    {
        // Lists are replaced, never changed, so a subscriber may subscribe while this one is walked.
        foreach (var subscriber in subscribers.GetValueOrDefault(type, []))
        {
            try
            {
                subscriber(rawString);
            }
            catch (Exception failure)
            {
                Log.Error($"DeserializeAndBroadcastResponse exception:{failure}");
            }
        }
    }
}
