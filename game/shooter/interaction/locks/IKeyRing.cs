namespace Vantrel.Shooter;

/// <summary>The keys that a character carries. A key is a text, in which case matters.</summary>
public interface IKeyRing
{
    void AddKey(string id);

    void RemoveKey(string id);

    bool ContainsKey(string id);

    /// <summary>A new array.</summary>
    string[] GetKeys();

    /// <summary>Adds all keys of the other ring.</summary>
    void Merge(IKeyRing other);
}
