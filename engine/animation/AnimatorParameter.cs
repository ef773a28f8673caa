namespace Vantrel.Engine;

public enum ParameterKind
{
    Float,
    Int,
    Bool,
    Trigger,
}

/// <summary>A named value through which the game steers an animator. All start at 0, or false.</summary>
public sealed record AnimatorParameter(string Name, ParameterKind Kind)
{
    public int Hash { get; } = NameHash.Of(Name);

    public static AnimatorParameter Float(string name) => new(name, ParameterKind.Float);

    public static AnimatorParameter Int(string name) => new(name, ParameterKind.Int);

    public static AnimatorParameter Bool(string name) => new(name, ParameterKind.Bool);

    /// <summary>A flag that stays set until a transition uses it.</summary>
    public static AnimatorParameter Trigger(string name) => new(name, ParameterKind.Trigger);
}
