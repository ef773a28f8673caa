using System.Text;

namespace Vantrel.App;

/// <summary>Cuts the bytes of a connection into messages at their end marker, wherever the reads happen to end.</summary>
internal sealed class MessageFraming(Action<string> deliver)
{
    private const string k_Marker = "<EOF>";
    private const int k_ShortestMessage = 8; // characters; anything shorter cannot name a type
    private const int k_LongestMessage = 1 << 20; // or a peer that sends no marker would fill the memory

    private readonly Decoder m_Decoder = Encoding.UTF8.GetDecoder();
    private string m_Unfinished = "";

    public static byte[] Frame(string message) => Encoding.UTF8.GetBytes(message + k_Marker);

    /// <exception cref="InvalidDataException">A message does not end.</exception>
    public void Take(ReadOnlySpan<byte> bytes)
    {
        var letters = new char[Encoding.UTF8.GetMaxCharCount(bytes.Length)];
        var text = new string(letters, 0, m_Decoder.GetChars(bytes, letters, flush: false));
        var pieces = (m_Unfinished + text.Replace("\0", "")).Split(k_Marker);
        m_Unfinished = pieces[^1];
        Array.ForEach(pieces[..^1], Deliver);
        if (m_Unfinished.Length > k_LongestMessage)
            throw new InvalidDataException("The server's message is too long.");
    }

    /// <summary>The peer has closed: its last message needs no marker.</summary>
    public void Finish() => Deliver(m_Unfinished);

    private void Deliver(string message)
    {
        if (message.Length >= k_ShortestMessage)
            deliver(message);
    }
}
