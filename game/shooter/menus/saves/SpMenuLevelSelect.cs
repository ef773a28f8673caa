/*
 * Builds a row for each level once, when the menu is initialised.
 */
namespace Vantrel.Shooter;

/// <summary>The list of levels.</summary>
public sealed class SpMenuLevelSelect : MenuPanel
{
    internal MultiInputLevelSelect m_PrototypeEntry = null!; // also the first entry
    internal LevelInfo[] m_Levels = [];

    public override void Initialise(BaseMenu owner)
    {
        base.Initialise(owner);
        var prototype = m_PrototypeEntry.Object;
        // Without levels nothing would fill the prototype, so it is hidden.
        prototype.Active = m_Levels is not [];
        foreach (var (index, info) in m_Levels.Index())
        {
            // The prototype serves as row 0, so three levels need two copies. Those are made after
            // it was filled, and the lines below replace what they took over.
            var entry = (index == 0 ? prototype : prototype.Spawn(prototype.Transform.Parent)).Require<MultiInputLevelSelect>();
            entry.Object.Name = entry.label = info.displayName;
            (entry.level, entry.description, entry.screenshot) = (info.loadName, info.description, info.screenshot);
        }
    }

    public readonly record struct LevelInfo(string displayName, string loadName, string description, Texture? screenshot);
}
