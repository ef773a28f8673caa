/*
 * Speaks a text by fetching it as sound from the configured service and playing it on the object's
 * sound source. TexttoSpeech builds the address and waits for GetAudioClip, which downloads,
 * decodes and plays; failures are only logged. OnCreated must have run first, since it sets the
 * shared instance and the source.
 */
namespace Vantrel.App;

/// <summary>Reads short texts aloud through a web service. It needs a <see cref="SoundSource"/> on its object.</summary>
public sealed class TextToSpeech : Component
{
    /// <summary>A later answer is dropped: an outcome must not be spoken long after it was shown.</summary>
    private static readonly TimeSpan s_LatestAnswer = TimeSpan.FromSeconds(3);

    public static TextToSpeech instance = null!;

    private SoundSource speech = null!;

    public IEnumerator<Wait> TexttoSpeech(string speechtext)
    {
        var service = AppSettings.Current.SpeechAddress.TrimEnd('/');
        if (LocalPlayer.isSoundEnabled && service != "")
        {
            // Any index other than 1 or 2 is spoken as English.
            var language = LocalPlayer.Languageindex switch { 2 => "id-ID", 1 => "vi-VN", _ => "en-US" };
            var url = $"{service}/translate_tts?ie=UTF-8&tl={language}&client=tw-ob&q={speechtext}";
            yield return Wait.For(StartRoutine(GetAudioClip(url)));
        }
        yield return Wait.NextFrame;
    }

    public IEnumerator<Wait> GetAudioClip(string url)
    {
        // Taken before the request, so the limit covers the whole download. An answer after three
        // seconds or more is dropped without a log line.
        var askedAt = Clock.Now;
        var request = Web.Get(url);
        yield return Wait.For(request);

        var reply = request.Result;
        // An error page counts as arrived; it fails at decoding instead and is logged with its
        // status.
        if (!reply.Arrived)
        {
            GameVar.LogString($"Text to speech response failed : {reply.NetworkError}");
        }
        else if (SoundClip.FromBytes(reply.Body) is not { } clip)
        {
            GameVar.LogString($"Exception in text to speech :the answer (status {reply.Status}) is no sound");
        }
        else if (Clock.Now - askedAt < s_LatestAnswer)
        {
            speech.Clip = clip;
            speech.Play();
        }
    }

    public void StopAudio()
    {
        speech.Stop();
        StopRoutines();
    }

    protected override void OnCreated()
    {
        instance = this;
        speech = Require<SoundSource>();
    }
}
