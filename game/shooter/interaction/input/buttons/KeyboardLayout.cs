/*
 * Numbers the layouts; KeyboardLayouts uses the number as an index into its table, so both must
 * keep the same order.
 */
namespace Vantrel.Shooter;

public enum KeyboardLayout
{
    Qwerty,
    Azerty,
    Qwertz,
    Dvorak,
    Colemak,
}
