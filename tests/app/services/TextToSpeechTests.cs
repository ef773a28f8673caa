/*
 * Checks that a phrase is fetched as sound in the player's language and played. A scripted server
 * stands in for the speech service, and Service must be called before speaking because it sets the
 * address.
 */
using Vantrel.App;

namespace Vantrel.Tests;

public sealed class TextToSpeechTests : ShellTest
{
    // A second of silent MP3: 128 kbit/s, 44.1 kHz, mono.
    private static readonly byte[] s_Frame = [0xFF, 0xFB, 0x90, 0xC0, .. new byte[413]];
    /// <summary>
    /// A frame holds 1152 samples, so 40 of them last 46,080 / 44,100, about 1.04 seconds.
    /// </summary>
    private static readonly byte[] s_Sound = [.. Enumerable.Repeat(s_Frame, 40).SelectMany(bytes => bytes)];

    private readonly SoundSource m_Voice = new();

    public TextToSpeechTests() => World.Add(new SceneObject("Speech", components: [m_Voice, new TextToSpeech()]));

    /// <summary>
    /// An index without a language of its own, such as 9, falls back to English.
    /// </summary>
    [Theory]
    [InlineData(0, "en-US")]
    [InlineData(1, "vi-VN")]
    [InlineData(2, "id-ID")]
    [InlineData(9, "en-US")]
    public void SpeaksInThePlayersLanguage(int index, string language)
    {
        using var service = Service(s_Sound);
        LocalPlayer.Languageindex = index;

        World.Finish(TextToSpeech.instance.TexttoSpeech("It's a tie"));

        Assert.Equal($"/translate_tts?ie=UTF-8&tl={language}&client=tw-ob&q=It's%20a%20tie", service.Requests.Single().Target);
        Assert.True(m_Voice.IsPlaying);
    }

    /// <summary>
    /// The first two rows lie on either side of the limit; the third arrives in time but is a web
    /// page, not sound.
    /// </summary>
    [Theory]
    [InlineData(2.9f, true, true)]
    [InlineData(3.1f, true, false)]
    [InlineData(0.1f, false, false)]
    public void OnlySoundThatComesWithinThreeSecondsIsPlayed(float delay, bool isSound, bool plays)
    {
        using var service = Service(isSound ? s_Sound : "<html>"u8.ToArray());
        World.FrameTime = delay; // the answer is taken in the next frame

        World.Finish(TextToSpeech.instance.TexttoSpeech("You win."));

        Assert.Equal(plays, World.Sounds.Count == 1);
    }

    [Fact]
    public void AsksNothingWhileSoundsAreOff()
    {
        using var service = Service(s_Sound);
        LocalPlayer.isSoundEnabled = false;

        World.Finish(TextToSpeech.instance.TexttoSpeech("You win."));

        // The setting has to be checked before the request, not just before playing.
        Assert.Empty(service.Requests);
    }

    private static ScriptedPeer Service(byte[] answer)
    {
        var service = new ScriptedPeer { Answer = _ => new(200, answer, NetworkError: null) };
        AppSettings.Current.SpeechAddress = service.Address;
        return service;
    }
}
