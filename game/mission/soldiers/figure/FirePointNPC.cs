namespace Vantrel.Mission;

/// <summary>Marks the muzzle of a soldier's weapon.</summary>
public sealed class FirePointNPC : Component;
