namespace Vantrel.Shooter;

/// <summary>Plays the sounds of the widgets below it, on its object's sources in turn.</summary>
public sealed class MenuAudioPlayer : Component
{
    private readonly List<SoundSource> m_Sources = [];
    private int m_CurrentIndex;
    private (SoundClip? Clip, int Frame) m_Last;

    public void PlayClip(SoundClip? clip)
    {
        if (clip == null)
            return;
        m_Sources[m_CurrentIndex].PlayOnce(clip);
        m_Last = (clip, Clock.FrameCount);
        m_CurrentIndex = (m_CurrentIndex + 1) % m_Sources.Count;
    }

    protected override void Validate() => Require<SoundSource>();

    protected override void OnCreated() => GetAll(m_Sources);

    // The sources end with their scene, and the press that ends it would not be heard.
    protected override void OnDestroyed()
    {
        if (m_Last.Frame == Clock.FrameCount)
            Audio.Play(m_Last.Clip, group: m_Sources[0].Group);
    }
}
