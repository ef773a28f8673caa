namespace Vantrel.Shooter;

/// <summary>A scene, given by its name or by its place in the list of scenes.</summary>
public readonly struct SceneAddress
{
    private readonly string? m_Name;
    private readonly int? m_Index;

    private SceneAddress(string? name, int? index) => (m_Name, m_Index) = (name, index);

    /// <summary>The name to load it by; null when there is no such scene.</summary>
    public string? Resolve() =>
        Scenes.Definitions.ElementAtOrDefault(m_Index ?? Scenes.IndexOf(m_Name ?? ""))?.Name;

    public static implicit operator SceneAddress(string? name) => new(name, null);
    public static implicit operator SceneAddress(int index) => new(null, index);
}
