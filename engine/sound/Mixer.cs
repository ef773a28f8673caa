using System.Runtime.InteropServices;

namespace Vantrel.Engine;

/// <summary>
/// Adds up the voices. The speaker's thread calls <see cref="Mix"/>; the main thread alone changes the list, and holds
/// <see cref="Gate"/> whenever it changes anything.
/// </summary>
internal sealed class Mixer
{
    public const int Rate = 44_100;

    private const float k_Knee = 0.8f; // louder sums are bent towards 1 instead of being cut

    private readonly Stack<Voice> m_Spare = [];

    public Lock Gate { get; } = new();

    public List<Voice> Voices { get; } = [];

    public Voice Add(SoundClip clip)
    {
        var voice = m_Spare.TryPop(out var spare) ? spare : new();
        voice.Clip = clip;
        voice.IsStopping = voice.IsOver = false;
        Voices.Add(voice);
        return voice;
    }

    public void RemoveFinished()
    {
        for (var i = Voices.Count - 1; i >= 0; i--)
        {
            if (Voices[i].IsOver)
            {
                Voices[i].Source = null;
                m_Spare.Push(Voices[i]);
                Voices.RemoveAt(i);
            }
        }
    }

    /// <summary>Fills the buffer with the next stretch of sound, left in X and right in Y.</summary>
    public void Mix(Span<Vector2> output)
    {
        output.Clear();
        lock (Gate)
        {
            foreach (var voice in Voices)
                voice.MixInto(output);
        }

        foreach (ref var value in MemoryMarshal.Cast<Vector2, float>(output))
        {
            var excess = MathF.Abs(value) - k_Knee;
            if (excess > 0f)
                value = MathF.CopySign(k_Knee + (1f - k_Knee) * MathF.Tanh(excess / (1f - k_Knee)), value);
        }
    }
}
