/*
 * Maps an animation event's key to a clip set and plays that set's next clip on one sound source.
 * Each set keeps its own position, so keys advance independently.
 */
namespace Vantrel.Shooter;

/// <summary>Plays the sounds that an animation's events name.</summary>
public sealed class AnimationEventAudioPlayer : Component
{
    internal SoundSource? m_AudioSource;
    internal AudioClipSet[] m_ClipSets = [];

    public enum NextClip { Sequential, Random }

    public void PlayClip(string key)
    {
        if (m_AudioSource == null)
            return;

        foreach (var set in m_ClipSets)
        {
            if (set.key != key)
                continue;

            m_AudioSource.PlayOnce(set.Next(), set.volume);
            // The first set with the key wins; a later duplicate is never reached.
            return;
        }

        Log.Warning($"Audio clip set key not found: {key}");
    }

    protected override void Validate()
    {
        foreach (var set in m_ClipSets)
        {
            set.volume = Maths.Clamp01(set.volume);
            set.clips.RemoveAll(clip => clip == null);
        }
    }

    /// <summary>The clips that one event chooses from.</summary>
    public sealed class AudioClipSet
    {
        public string key = "";
        public NextClip nextClip;
        public float volume = 1f;
        public List<SoundClip?> clips = [];

        private int m_Index = -1; // played last

        internal SoundClip? Next()
        {
            if (clips.Count == 0)
                return null;

            // Starting from -1, three clips in sequence give 0, 1, 2, 0; the remainder also keeps
            // the index in range if the list has shrunk.
            m_Index = nextClip == NextClip.Random ? Chance.Range(0, clips.Count) : (m_Index + 1) % clips.Count;
            return clips[m_Index];
        }
    }
}
