namespace Vantrel.Engine;

/// <summary>
/// Marks what a copy must not inherit. A marked field starts with the value that a new instance gives it;
/// a reference to a marked class becomes null.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class TransientAttribute : Attribute;
