namespace Vantrel.Engine;

/// <summary>One clip while it sounds. The main thread says how it should sound; the mixer moves it along.</summary>
internal sealed class Voice
{
    private const float k_GainStep = 1f / 256f; // per sample: a change of volume takes a few milliseconds, or it would click
    private const float k_MusicFadeStep = 1f / (0.6f * Mixer.Rate); // music that is stopped dies away

    public SoundClip Clip = null!;

    /// <summary>The source that it follows; none for a sound without one, and after it was stopped.</summary>
    public SoundSource? Source;

    public SoundSettings Settings;
    public bool IsOneShot;

    /// <summary>Applied on top of the volume of its settings.</summary>
    public float Scale;

    /// <summary>Seconds into the clip.</summary>
    public double Time;

    public bool IsPaused;
    public bool IsStopping;
    public bool IsOver;

    /// <summary>For the left and the right ear: what it should be, and what it has come to.</summary>
    public Vector2 WantedGain, Gain;

    private bool Loops => Settings.Loop && !IsOneShot;

    /// <summary>Lets time pass unheard.</summary>
    public void Skip(double seconds)
    {
        Gain = WantedGain;
        IsOver |= IsStopping;
        if (!IsPaused)
        {
            Time += seconds * Settings.Pitch;
            WrapOrEnd(Clip.Length);
        }
    }

    /// <summary>Adds the next stretch to a stereo buffer. A clip that is still being decoded waits.</summary>
    public void MixInto(Span<Vector2> output)
    {
        if (!Clip.Decoding.IsCompleted)
            IsOver |= IsStopping;
        else if (Clip.Decoding is { IsCompletedSuccessfully: true, Result: { } samples } && Gain + WantedGain != Vector2.Zero)
            MixInto(output, samples);
        else
            Skip((double)output.Length / Mixer.Rate);
    }

    private void MixInto(Span<Vector2> output, Samples samples)
    {
        var frames = samples.FrameCount;
        var length = (double)frames / samples.Rate;
        var step = (double)Settings.Pitch / Mixer.Rate;
        var gainStep = new Vector2(IsStopping && !IsPaused && Settings.Group == SoundGroup.Music ? k_MusicFadeStep : k_GainStep);
        WrapOrEnd(length);
        for (var i = 0; i < output.Length && !IsOver && Gain + WantedGain != Vector2.Zero; i++)
        {
            var position = Time * samples.Rate;
            var frame = Math.Min((int)position, frames - 1);
            var next = frame + 1 < frames ? frame + 1 : Loops ? 0 : frame;
            output[i] += Gain * Vector2.Lerp(Read(samples, frame), Read(samples, next), (float)(position - frame));

            Gain += Vector2.Clamp(WantedGain - Gain, -gainStep, gainStep);
            Time += step;
            WrapOrEnd(length);
        }
    }

    private static Vector2 Read(Samples samples, int frame)
    {
        var left = frame * samples.Channels;
        return new Vector2(samples.Values[left], samples.Values[samples.Channels > 1 ? left + 1 : left]) / -(float)short.MinValue;
    }

    private void WrapOrEnd(double length)
    {
        if (Time >= length)
        {
            IsOver |= !Loops || length <= 0;
            Time = IsOver ? length : Time % length;
        }
    }
}
