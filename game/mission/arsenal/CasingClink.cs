namespace Vantrel.Mission;

/// <summary>The sound of a casing when it first strikes the floor.</summary>
internal sealed class CasingClink : Component
{
    internal SoundClip[] m_Sounds = [];

    private bool m_HasLanded;

    protected override void OnEnabled() => m_HasLanded = false;

    protected override void OnCollisionBegan(in Collision collision)
    {
        if (!m_HasLanded)
            Audio.PlayAt(Chance.Pick(m_Sounds), collision.Point);
        m_HasLanded = true;
    }
}
