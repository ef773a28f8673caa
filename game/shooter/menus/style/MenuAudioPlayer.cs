namespace Vantrel.Shooter;

/// <summary>Plays the sounds of the widgets below it, on its object's sources in turn.</summary>
public sealed class MenuAudioPlayer : Component
{
    private readonly List<SoundSource> m_Sources = [];
    private int m_CurrentIndex;

    public void PlayClip(SoundClip? clip)
    {
        if (clip == null)
            return;
        m_Sources[m_CurrentIndex].PlayOnce(clip);
        m_CurrentIndex = (m_CurrentIndex + 1) % m_Sources.Count;
    }

    protected override void Validate() => Require<SoundSource>();

    protected override void OnCreated() => GetAll(m_Sources);
}
