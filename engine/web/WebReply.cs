using System.Text;

namespace Vantrel.Engine;

/// <summary>What came of a web request. An error status such as 404 is an answer, not a network error.</summary>
public sealed record WebReply(int Status, byte[] Body, string? NetworkError)
{
    public bool Arrived => NetworkError == null;

    public bool IsSuccess => Status is >= 200 and < 300;

    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF');

    public static WebReply OfText(string text, int status = 200) => new(status, Encoding.UTF8.GetBytes(text), NetworkError: null);

    internal static WebReply Failed(string error) => new(Status: 0, Body: [], error);
}
