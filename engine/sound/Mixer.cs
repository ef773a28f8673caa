namespace Vantrel.Engine;

/// <summary>
/// Adds up the voices. The speaker's thread calls <see cref="Mix"/>; the main thread alone changes the list, and holds
/// <see cref="Gate"/> whenever it changes anything.
/// </summary>
internal sealed class Mixer
{
    public const int Rate = 44_100;

    private const float k_Ceiling = 0.95f;
    private const float k_Recovery = 1f / (0.06f * Rate); // per sample, the share of the way back to full volume

    private readonly Stack<Voice> m_Spare = [];
    private float m_Gain = 1f;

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

        Limit(output);
    }

    // A sum that is too loud turns everything down for a moment. Cutting or bending its peaks would make gunfire crackle.
    private void Limit(Span<Vector2> output)
    {
        foreach (ref var sample in output)
        {
            var peak = MathF.Max(MathF.Abs(sample.X), MathF.Abs(sample.Y));
            m_Gain = MathF.Min(float.Lerp(m_Gain, 1f, k_Recovery), k_Ceiling / peak);
            sample *= m_Gain;
        }
    }
}
