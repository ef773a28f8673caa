/*
 * Wraps a button number in a struct that converts to and from int, so that the constants can be
 * passed wherever a button is wanted. The numbers double as positions: GamepadInput keeps one
 * state for each, and the key rows of DefaultControls run in the same order from Forward on. A new
 * button therefore needs its constant, a higher count and a row in the matching place.
 */
namespace Vantrel.Shooter;

/// <summary>Something the player can ask for with a key or a gamepad button. The first four cannot be bound.</summary>
public struct FpsInputButton(int id) : IEquatable<FpsInputButton>
{
    public const int None = 0;
    public const int Menu = 1;
    public const int Back = 2;
    public const int Cancel = 3;
    /// <summary>
    /// The first button with a row in the key table. A row's position is the button's number less
    /// 4: Quickslot1 is 23 and has row 19, counted from 0.
    /// </summary>
    public const int Forward = 4;
    public const int Backward = 5;
    public const int Left = 6;
    public const int Right = 7;
    public const int Jump = 8;
    public const int Sprint = 9;
    public const int SprintToggle = 10;
    public const int Crouch = 11;
    public const int CrouchToggle = 12;
    public const int LeanLeft = 13;
    public const int LeanRight = 14;
    public const int Use = 15;
    public const int PickUp = 16;
    public const int PrimaryFire = 17;
    public const int SecondaryFire = 18;
    public const int SwitchWeaponModes = 19;
    public const int Reload = 20;
    public const int Aim = 21;
    public const int AimToggle = 22;
    public const int Quickslot1 = 23;
    public const int Quickslot2 = 24;
    public const int Quickslot3 = 25;
    public const int Quickslot4 = 26;
    public const int Quickslot5 = 27;
    public const int Quickslot6 = 28;
    public const int Quickslot7 = 29;
    public const int Quickslot8 = 30;
    public const int Quickslot9 = 31;
    public const int Quickslot10 = 32;
    public const int PrevWeapon = 33;
    public const int NextWeapon = 34;
    public const int SwitchWeapon = 35;
    public const int DropWeapon = 36;
    public const int Inspect = 37;
    public const int Holster = 38;
    public const int QuickMenu = 39;
    public const int Stats = 40;
    public const int Inventory = 41;
    public const int Character = 42;
    public const int Crafting = 43;
    public const int Journal = 44;
    public const int Map = 45;
    public const int QuickSave = 46;
    public const int QuickLoad = 47;
    public const int Ability = 48;
    public const int Flashlight = 49;
    public const int OpticsLightPlus = 50;
    public const int OpticsLightMinus = 51;

    /// <summary>
    /// Bounds IsWithinBounds and sizes the state table of GamepadInput. If it stayed at 52, a new
    /// button numbered 52 would convert to None.
    /// </summary>
    public const int count = 52;

    public static readonly string[] names = ConstantTable.NamesOf<FpsInputButton>();

    private int m_Value = id;

    public int value
    {
        readonly get => m_Value;
        // Both -1 and 52 become None, which keeps the result a valid index into the state table.
        set => m_Value = IsWithinBounds(value) ? value : None;
    }

    public static bool IsWithinBounds(int id) => id is >= 0 and < count;

    public static implicit operator FpsInputButton(int id) => new() { value = id };
    public static implicit operator int(FpsInputButton constant) => constant.m_Value;

    readonly bool IEquatable<FpsInputButton>.Equals(FpsInputButton other) => other.m_Value == m_Value;
    /// <summary>
    /// A boxed int with the same number is equal too; a boxed axis or context is not, whatever its
    /// number.
    /// </summary>
    public override readonly bool Equals(object? other) => m_Value.Equals(other is FpsInputButton same ? same.m_Value : other);
    public override readonly int GetHashCode() => m_Value;
    public override readonly string ToString() => ConstantTable.NameOf(names, m_Value);
}
