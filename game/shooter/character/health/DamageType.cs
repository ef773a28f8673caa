/*
 * Gives each kind of damage its own bit, so filters can combine them.
 */
namespace Vantrel.Shooter;

[Flags]
public enum DamageType : byte
{
    None = 0,
    Default = 1,
    Fall = 2,
    Explosion = 4,
    Drowning = 8,
    All = 255,
}
