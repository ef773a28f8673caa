namespace Vantrel.Survival;

/// <summary>Marks a spent casing.</summary>
public sealed class Shell : Component;

/// <summary>Marks an object that is being tried out.</summary>
public sealed class Testing : Component;
