/*
 * Checks playback by reading the samples that the mixer puts out. Tests start sounds through a
 * SoundSource or Audio, then let time pass with Run, or with Listen, which also returns the stereo
 * samples. Clips are made in memory by Wav, with values that reveal the volume or the position.
 * Both calls move playback on, so their order and length matter in clips of one second.
 */
namespace Vantrel.Tests;

public sealed class SoundTests : IDisposable
{
    private const float k_Level = 0.25f;

    private static readonly SoundClip s_Steady = Wav(seconds: 1f, _ => k_Level);
    /// <summary>
    /// A sample of 0.3 means that the clip is at 0.6 seconds.
    /// </summary>
    private static readonly SoundClip s_Rising = Wav(seconds: 1f, time => time / 2f); // its value tells where it is

    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(1f, 0f, false, 0.5f, 0.5f)]
    [InlineData(2f, 0f, false, 0.4f, 0.8f)]
    [InlineData(1f, 0.6f, false, 0.3f, 0.9f)]
    [InlineData(1f, 0.6f, true, 0.7f, 0.3f)]
    [InlineData(2f, 0f, false, 0.6f, null)]
    public void PlaysFromAnyPointAtItsPitchInRealTimeHeardOrNot(float pitch, float from, bool loop, float seconds, float? reached)
    {
        // Sound must keep real time, so a stopped clock may not hold it up.
        Clock.Scale = 0f;
        var source = m_World.Add(new SoundSource { Clip = s_Rising, Pitch = pitch, Loop = loop, Time = from });
        source.Play();
        // Here nobody listens, and below the same stretch is heard; both must end at the same
        // point. From 0.6, a looping clip reaches 1.3 after 0.7 seconds, which is 0.3 in the next
        // round. One that runs out stops and goes back to 0.
        m_World.Run(seconds);
        Assert.Equal(reached is not null, source.IsPlaying);
        Assert.Equal(reached ?? 0f, source.Time, 0.001f);

        source.Stop();
        source.Time = from;
        source.Play();
        Assert.Equal((reached ?? 0f) / 2f, m_World.Listen(seconds)[^1].X, 0.001f);
        Assert.Equal(reached is not null, source.IsPlaying);
    }

    [Theory]
    [InlineData(1f, 0f, 0f, 0f, 1f)]
    [InlineData(0.5f, 0f, -6.02f, 0f, 0.25f)]
    [InlineData(1f, -6.02f, -6.02f, 0f, 0.25f)]
    [InlineData(1f, 0f, 0f, -80f, 1f)]
    [InlineData(1f, 0f, -80f, 0f, 0f)]
    public void VolumeMasterAndOwnGroupMultiply(float volume, float master, float music, float effects, float gain)
    {
        Audio.SetDecibels(SoundGroup.Master, master);
        Audio.SetDecibels(SoundGroup.Music, music);
        Audio.SetDecibels(SoundGroup.Effects, effects);
        m_World.Add(new SoundSource { Clip = s_Steady, Volume = volume, Group = SoundGroup.Music, PlayOnEnable = true });

        // -6.02 dB is a factor of 0.5, so a volume of 0.5 in a group at -6.02 gives 0.25. The
        // Effects level must leave this source alone.
        Assert.Equal(gain * k_Level, Hear().X, 0.001f);
    }

    [Fact]
    public void OneShotsOverlapWithoutClippingWhilePlayRestarts()
    {
        var source = m_World.Add(new SoundSource { Clip = s_Steady });
        source.Play();
        source.Play();
        source.PlayOnce(s_Steady, 0.5f);
        source.PlayOnce(s_Steady, 0.5f);
        // The second Play replaces the first, giving 0.25, and each shot at half volume adds
        // 0.125, which makes 0.5 in all.
        Assert.Equal(2f * k_Level, Hear().X, 0.001f);

        for (var i = 0; i < 20; i++)
            source.PlayOnce(s_Steady);

        // Twenty more shots add 5 to the sum, far above full scale, so the output must be held
        // below 1.
        Assert.InRange(Hear().X, 0.9f, 1f);
    }

    [Fact]
    public void ADeactivatedSourceFadesOutWithoutAClickAndStartsNothing()
    {
        var source = m_World.Add(new SoundSource { Clip = s_Steady, Loop = true, PlayOnEnable = true });
        var before = Hear();

        source.Enabled = false;
        source.PlayOnce(s_Steady);
        // The sample from before the switch is put in front, so a jump at the very start of the
        // fade would show as well.
        Vector2[] heard = [before, .. m_World.Listen(0.05f)];

        Assert.False(source.IsPlaying);
        Assert.Single(m_World.Sounds);
        Assert.Equal(Vector2.Zero, heard[^1]);
        // From one sample to the next the level may fall by at most 0.01 and may not rise.
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.InRange(pair.First.X - pair.Second.X, 0f, 0.01f));
    }

    [Theory]
    [InlineData(2f, 0f, 1f, 1f)]
    [InlineData(12f, 0f, 0.25f, 0.25f)]
    [InlineData(0f, -6f, 0.19f, 0.5f)]
    [InlineData(0f, 6f, 0.5f, 0.19f)]
    [InlineData(61f, 0f, 0f, 0f)]
    public void ASoundAtAPointIsHeardFromTheListenersPlace(float x, float z, float left, float right)
    {
        var listener = m_World.Add(new SoundListener(), at: new(100, 0, 0));
        listener.Transform.LookAt(new(200, 0, 0)); // its right is -z

        Audio.PlayAt(s_Steady, new(100 + x, 0, z));

        // Dividing by the clip's level leaves the gain of each ear. Those straight ahead fit 3 /
        // distance, capped at 1: distance 2 gives 1 and 12 gives 0.25. At 61 the sound is out of
        // range and silent.
        var heard = Hear() / k_Level;
        Assert.Equal(left, heard.X, 0.01f);
        Assert.Equal(right, heard.Y, 0.01f);
    }

    [Fact]
    public void ThePauseHoldsAllButThoseThatIgnoreIt()
    {
        var music = m_World.Add(new SoundSource { Clip = s_Rising, PlayOnEnable = true });
        m_World.Run(0.2f);

        Audio.Paused = true;
        m_World.Add(new SoundSource { Clip = s_Steady, IgnoresPause = true, PlayOnEnable = true });
        // Only the steady clip may be heard. The rising one would add to the sum if the pause did
        // not hold it.
        Assert.Equal(k_Level, m_World.Listen(0.9f)[^1].X, 0.001f);
        m_World.Run(2f);

        Audio.Paused = false;
        m_World.Run(0.1f);
        // The 0.2 before and the 0.1 after the pause count, and the 2.9 seconds between do not.
        Assert.Equal(0.3f, music.Time, 0.01f);
    }

    [Fact]
    public async Task AnOggsLengthIsKnownBeforeItIsDecoded()
    {
        var clip = SoundClip.Load("sounds/bonus");
        // Read before the decoding is awaited, then compared with the length that the decoded
        // samples give.
        var length = clip.Length;

        var samples = (await clip.Decoding)!;

        Assert.Equal((float)samples.FrameCount / samples.Rate, length, 0.0001f);
        Assert.Contains(samples.Values, value => value > 1000);
        Assert.Throws<FileNotFoundException>(() => SoundClip.Load("sounds/none"));
    }

    [Fact]
    public void ASumThatIsTooLoudIsTurnedDownInItsOwnShapeAndTheVolumeComesBack()
    {
        Audio.Play(s_Steady);
        Audio.Play(Wav(seconds: 0.1f, time => time < 0.05f ? 0.875f : 0.375f), volume: 2f); // sums of 2, then 1

        var heard = m_World.Listen(0.9f);

        Assert.InRange(heard.Max(sample => sample.X), 0.9f, 1f);
        // At 44,100 samples a second the step from 2 to 1 falls at sample 2,205, between these
        // two. A ratio of one half shows that the gain stays put across the step and does not
        // flatten the shape.
        Assert.Equal(0.5f, heard[2_300].X / heard[2_100].X, 0.05f);
        Assert.Equal(k_Level, heard[^1].X, 0.001f);
    }

    [Fact]
    public void StoppedMusicDiesAwayAndARestartInOneFrameIsNoLouder()
    {
        var music = m_World.Add(new SoundSource { Clip = s_Steady, Loop = true, Group = SoundGroup.Music });
        music.Play();
        music.Play();
        Assert.Equal(k_Level, m_World.Listen(0.1f).Max(sample => sample.X), 0.001f);

        music.Stop();

        // After 0.3 seconds the fade is only partly done, and after 0.7 it must have reached exact
        // silence.
        Assert.InRange(m_World.Listen(0.3f)[^1].X, 0.3f * k_Level, 0.7f * k_Level);
        Assert.Equal(0f, m_World.Listen(0.4f)[^1].X);
    }

    [Fact]
    public void ADownloadIsAClipOnlyWhenItIsSound()
    {
        // An MP3 frame of 1,152 silent samples: 128 kbit/s, 44.1 kHz, mono.
        byte[] frame = [0xFF, 0xFB, 0x90, 0xC0, .. new byte[413]];
        byte[] mp3 = [.. Enumerable.Repeat(frame, 40).SelectMany(bytes => bytes)];

        // Forty frames last about 1.045 seconds, and the tolerance allows for roughly one frame of
        // 0.026.
        Assert.Equal(40 * 1152 / 44_100f, SoundClip.FromBytes(mp3)!.Length, 0.03f);
        Assert.Null(SoundClip.FromBytes("<html>Too many requests</html>"u8));
        Assert.Null(SoundClip.FromBytes([]));
    }

    // At half the mixer's rate, so that every test also depends on the resampling.
    private static SoundClip Wav(float seconds, Func<float, float> valueAt)
    {
        const int rate = 22_050;
        var count = (int)(seconds * rate);
        using var stream = new MemoryStream();
        using var file = new BinaryWriter(stream);
        // A WAV header: the RIFF size covers the 36 header bytes that follow it plus two bytes a
        // sample, then come a 16-byte format block, PCM and one channel. The next write adds the
        // rate, bytes per second, bytes per frame and 16 bits.
        file.Write([.. "RIFF"u8, .. BitConverter.GetBytes(36 + 2 * count), .. "WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 1, 0]);
        file.Write([.. BitConverter.GetBytes(rate), .. BitConverter.GetBytes(2 * rate), 2, 0, 16, 0, .. "data"u8]);
        file.Write(2 * count);
        // Values must lie between -1 and 1, or the cast to short would overflow.
        for (var i = 0; i < count; i++)
            file.Write((short)(valueAt((float)i / rate) * short.MaxValue));

        return SoundClip.FromBytes(stream.ToArray())!;
    }

    /// <summary>
    /// Takes the last sample of a short stretch, and each call moves playback on by 0.05 seconds.
    /// </summary>
    private Vector2 Hear() => m_World.Listen(0.05f)[^1];
}
