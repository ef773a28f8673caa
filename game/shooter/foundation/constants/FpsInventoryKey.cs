/*
 * Wraps an item id in a struct that converts to and from int. Conversion from int passes through
 * the value setter, so an id outside the list becomes Undefined, while the constructor keeps the
 * number it is given. ToString reads names by id and falls back to the digits.
 */
namespace Vantrel.Shooter;

/// <summary>The fixed id of a kind of inventory item.</summary>
public struct FpsInventoryKey(int id) : IEquatable<FpsInventoryKey>
{
    public const int Undefined = 0;
    public const int MeleeKnife = 1;
    public const int MeleeBaton = 2;
    /// <summary>
    /// Reserved ids are full members: they pass IsWithinBounds and have their own entry in names.
    /// They also keep the numbering free of gaps, which the lookup by index depends on.
    /// </summary>
    public const int MeleeReserved01 = 3;
    public const int MeleeReserved02 = 4;
    public const int MeleeReserved03 = 5;
    public const int FirearmPistol = 6;
    public const int FirearmRevolver = 7;
    public const int FirearmShotgun = 8;
    public const int FirearmAssaultRifle = 9;
    public const int FirearmSniperRifle = 10;
    public const int FirearmGrenadeLauncher = 11;
    public const int ThrownFragGrenade = 12;
    public const int ThrownReserved01 = 13;
    public const int WeaponReserved01 = 14;
    public const int WeaponReserved02 = 15;
    public const int Ammo9mm = 16;
    public const int Ammo357magnum = 17;
    public const int Ammo12gauge = 18;
    public const int Ammo556mm = 19;
    public const int Ammo762mm = 20;
    public const int Ammo40mmHE = 21;
    public const int AmmoReserved01 = 22;
    public const int AmmoReserved02 = 23;
    public const int AmmoReserved03 = 24;
    public const int AmmoReserved04 = 25;
    public const int ArmourBody = 26;
    public const int ArmourHelmet = 27;
    public const int KeyRing = 28;
    public const int Lockpick = 29;

    /// <summary>
    /// Lockpick is 29, so the count is 30. Converting 29 keeps it, and converting 30 gives
    /// Undefined.
    /// </summary>
    public const int count = 30;

    public static readonly string[] names = ConstantTable.NamesOf<FpsInventoryKey>();

    private int m_Value = id;

    public int value
    {
        readonly get => m_Value;
        set => m_Value = IsWithinBounds(value) ? value : Undefined;
    }

    public static bool IsWithinBounds(int id) => id is >= 0 and < count;

    /// <summary>
    /// Here new() only zeroes the struct; the setter then does the check.
    /// </summary>
    public static implicit operator FpsInventoryKey(int id) => new() { value = id };
    public static implicit operator int(FpsInventoryKey constant) => constant.m_Value;

    readonly bool IEquatable<FpsInventoryKey>.Equals(FpsInventoryKey other) => other.m_Value == m_Value;
    public override readonly bool Equals(object? other) => m_Value.Equals(other is FpsInventoryKey same ? same.m_Value : other);
    public override readonly int GetHashCode() => m_Value;
    public override readonly string ToString() => ConstantTable.NameOf(names, m_Value);
}
