namespace Vantrel.Shooter;

/// <summary>Lets the player hear that the magazine is running out.</summary>
public sealed class ReloaderCountdown : Component
{
    internal CountdownAudio[] m_CountdownAudio = []; // by the number of rounds left
    internal bool m_ExtendSequence; // the last entry also serves all higher numbers

    private IReloader? m_Reloader;

    protected override void OnCreated()
    {
        var firearm = Require<ModularFirearm>();
        firearm.onReloaderChange += OnReloaderChange;
        OnReloaderChange(firearm, firearm.reloader);
    }

    private void OnReloaderChange(IModularFirearm firearm, IReloader? reloader)
    {
        m_Reloader?.onCurrentMagazineChange -= OnMagazineChange;
        m_Reloader = reloader;
        m_Reloader?.onCurrentMagazineChange += OnMagazineChange;
    }

    private void OnMagazineChange(IModularFirearm firearm, int rounds)
    {
        var index = m_ExtendSequence ? Math.Min(rounds, m_CountdownAudio.Length - 1) : rounds;
        if (index >= 0 && index < m_CountdownAudio.Length)
            firearm.PlaySound(m_CountdownAudio[index].clip, m_CountdownAudio[index].volume);
    }

    public readonly record struct CountdownAudio(SoundClip? clip, float volume);
}
