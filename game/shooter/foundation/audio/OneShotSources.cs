namespace Vantrel.Shooter;

/// <summary>A fixed number of sound sources that take turns. One whose turn comes again drops what it is still playing.</summary>
internal sealed class OneShotSources(SceneObject holder, int count, SoundSource template)
{
    private readonly SoundSource[] m_Sources =
        [.. Enumerable.Range(0, count).Select(_ => template.Object.Spawn(holder.Transform).Require<SoundSource>())];

    private int m_Next;

    public void Play(SoundClip? clip, Vector3 position, float volume)
    {
        if (clip == null || m_Sources.Length == 0)
            return;

        var source = m_Sources[m_Next];
        m_Next = (m_Next + 1) % m_Sources.Length;
        source.Stop();
        source.Transform.Position = position;
        source.PlayOnce(clip, volume);
    }
}
