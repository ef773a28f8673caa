namespace Vantrel.Shooter;

/// <summary>Puts spawn points that do not register themselves on the list in a fixed order, such as that of the floors.</summary>
public class OrderedSpawnPointGroup : Component
{
    internal bool m_RegisterOnAwake = true;
    internal SpawnPoint?[] m_SpawnPoints = [];

    public void Register() => Array.ForEach(m_SpawnPoints, point => point.OrNone()?.Register());

    public void Unregister() => Array.ForEach(m_SpawnPoints, point => point?.Unregister());

    protected override void OnCreated() => RegisterIfWanted();

    protected override void OnEnabled() => RegisterIfWanted();

    protected override void OnDisabled() => Unregister();

    private void RegisterIfWanted()
    {
        if (m_RegisterOnAwake)
            Register();
    }
}
