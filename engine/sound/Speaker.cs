/*
 * Opens a stereo float stream on the default playback device, which calls Feed whenever it wants
 * more data. Feed is a static native callback, so it reaches the mixer through the static field
 * that also answers IsOn. That field stays null when no stream could be opened.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vantrel.Engine;

/// <summary>
/// The system's sound device, which pulls from the mixer on a thread of its own. Without one the game is silent.
/// </summary>
internal sealed unsafe class Speaker : IDisposable
{
    private static volatile Mixer? s_Mixer;

    private readonly SDL_AudioStream* m_Stream;

    public Speaker(Mixer mixer)
    {
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            m_Stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, 0);

        if (m_Stream is null)
        {
            Log.Info($"No sound device: {SDL_GetError()}");
            return;
        }

        // Set before the stream is resumed, since SDL opens it paused and the first callback must
        // find a mixer.
        s_Mixer = mixer;
        SetPaused(false);
    }

    public static bool IsOn => s_Mixer is not null;

    public void SetPaused(bool paused) =>
        _ = paused ? SDL_PauseAudioStreamDevice(m_Stream) : SDL_ResumeAudioStreamDevice(m_Stream);

    public void Dispose()
    {
        SDL_DestroyAudioStream(m_Stream);
        s_Mixer = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint userData, SDL_AudioStream* stream, int missingBytes, int totalBytes)
    {
        const int blockFrames = 256;
        var block = stackalloc Vector2[blockFrames];
        // Whole blocks of 2048 bytes are sent, so a request for 3000 gets 4096; the stream keeps
        // the surplus queued for later.
        for (; missingBytes > 0 && s_Mixer is { } mixer; missingBytes -= blockFrames * sizeof(Vector2))
        {
            mixer.Mix(new(block, blockFrames));
            SDL_PutAudioStreamData(stream, (nint)block, blockFrames * sizeof(Vector2));
        }
    }
}
