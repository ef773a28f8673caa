namespace Vantrel.Engine;

/// <summary>
/// The number that stands for a name in save files, graphs and animators: FNV-1a over UTF-8, the same at every start.
/// </summary>
public static class NameHash
{
    /// <summary>Never 0 or -1, which callers use for "none" and "any".</summary>
    public static int Of(ReadOnlySpan<char> name)
    {
        var hash = 2166136261u;
        Span<byte> bytes = stackalloc byte[4];
        foreach (var letter in name.EnumerateRunes())
        {
            foreach (var value in bytes[..letter.EncodeToUtf8(bytes)])
                hash = (hash ^ value) * 16777619u;
        }
        return hash is 0u or uint.MaxValue ? 1 : (int)hash;
    }
}
