namespace Vantrel.Shooter;

/// <summary>A component of a character that decides a transition of its motion graph.</summary>
public interface IScriptedComponentCondition
{
    /// <summary>What a <see cref="ScriptedComponentCondition"/> knows it by.</summary>
    string key { get; }

    bool CheckCondition();
}
