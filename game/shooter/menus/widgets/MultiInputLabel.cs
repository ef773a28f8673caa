namespace Vantrel.Shooter;

/// <summary>A row that only says something.</summary>
public sealed class MultiInputLabel : MultiInputWidget;
