using System.Buffers.Binary;
using System.Text;

namespace Vantrel.Engine;

/// <summary>
/// A TrueType font in the assets. It is read at first use, and measures text without a window. Lengths are shares of the em.
/// </summary>
public sealed class Font : Asset
{
    private const char k_Substitute = '?';

    private readonly Lazy<Tables> m_Tables;

    public Font(string name)
    {
        Name = name;
        m_Tables = new Lazy<Tables>(() => new Tables(File.ReadAllBytes(Locate(name, ".ttf"))));
    }

    internal byte[] Data => m_Tables.Value.Data;

    /// <summary>Ascent plus descent.</summary>
    internal float Height => m_Tables.Value.Height;

    internal float Ascent => m_Tables.Value.Ascent;

    internal float CapHeight => m_Tables.Value.CapHeight;

    /// <summary>Whether it has all the letters, and none that is read from right to left: each line is set rightwards.</summary>
    public bool CanShow(string text) =>
        text.All(letter => (char.IsWhiteSpace(letter) || Shown(letter) == letter) && !IsReadLeftwards(letter));

    /// <summary>The letter itself if the font has it, else what is shown in its place.</summary>
    internal char Shown(char letter) =>
        char.IsWhiteSpace(letter) ? ' ' : m_Tables.Value.Advances.ContainsKey(letter) ? letter : k_Substitute;

    internal float Advance(char letter) => m_Tables.Value.Advances[Shown(letter)];

    // Hebrew, Arabic and their neighbours, and the forms that they take in print.
    private static bool IsReadLeftwards(char letter) =>
        letter is (>= '\u0590' and <= '\u08FF') or (>= '\uFB1D' and <= '\uFDFF') or (>= '\uFE70' and <= '\uFEFF');

    private sealed class Tables
    {
        public Tables(byte[] data)
        {
            Data = data;
            float em = Word(Table("head") + 18);
            var header = Table("hhea");
            Ascent = (short)Word(header + 4) / em;
            Height = Ascent - (short)Word(header + 6) / em;
            CapHeight = Word(Table("OS/2") + 88) / em;
            var (widths, lastWidth) = (Table("hmtx"), Word(header + 34) - 1);
            foreach (var (letter, glyph) in Glyphs())
                Advances[letter] = Word(widths + 4 * Math.Min(glyph, lastWidth)) / em;
        }

        public byte[] Data { get; }

        public float Height { get; }

        public float Ascent { get; }

        public float CapHeight { get; }

        public Dictionary<char, float> Advances { get; } = [];

        private int Word(int offset) => BinaryPrimitives.ReadUInt16BigEndian(Data.AsSpan(offset));

        private int Long(int offset) => BinaryPrimitives.ReadInt32BigEndian(Data.AsSpan(offset));

        private int Table(string tag) =>
            Long(8 + Enumerable.Range(0, Word(4))
                .Select(i => 12 + 16 * i)
                .First(entry => Encoding.ASCII.GetString(Data, entry, 4) == tag));

        // The character map of format 4: four parallel arrays that describe runs of letters.
        private IEnumerable<(char Letter, int Glyph)> Glyphs()
        {
            var maps = Table("cmap");
            var map = Enumerable.Range(0, Word(maps + 2))
                .Select(i => maps + Long(maps + 8 + 8 * i))
                .First(offset => Word(offset) == 4);
            var arrayLength = Word(map + 6);
            for (var run = map + 14; run < map + 14 + arrayLength; run += 2)
            {
                var first = Word(run + 2 + arrayLength);
                var shift = Word(run + 2 + 2 * arrayLength);
                var link = run + 2 + 3 * arrayLength;
                for (var letter = first; letter <= Word(run) && letter < char.MaxValue; letter++)
                {
                    var index = Word(link) == 0 ? letter : Word(link + Word(link) + 2 * (letter - first));
                    if (index != 0)
                        yield return ((char)letter, (ushort)(index + shift));
                }
            }
        }
    }
}
