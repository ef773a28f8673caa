namespace Vantrel.Mission;

/// <summary>Marks an object that an <see cref="AimManager"/> may aim at.</summary>
public sealed class Enemy : Component;
