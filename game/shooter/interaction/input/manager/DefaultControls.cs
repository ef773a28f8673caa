/*
 * Builds the manager's starting data: the table of buttons that can be bound, and three pad
 * profiles. Manager is the way in; it takes the table from Keys and calls Profile for each
 * profile, which in turn calls Trigger once for the left and once for the right trigger. Both
 * kinds of table go by position and nothing here checks them. A row of Keys belongs to the button
 * whose number is its position plus 4, so a row out of place gives its keys to another button,
 * while the mappings of a profile follow GamepadButton from 0.
 */
using static Vantrel.Shooter.GamepadProfile;
using static Vantrel.Shooter.InputCategory;
using Button = Vantrel.Shooter.FpsInputButton;

namespace Vantrel.Shooter;

/// <summary>The keys and gamepad buttons that the game comes with.</summary>
internal static class DefaultControls
{
    /// <summary>
    /// Each call makes a new manager with tables of its own. The position of a profile is the
    /// number that FpsSettings.gamepad.profile holds, so 0 is "Standard", and a profile inserted
    /// before the others would shift what the number selects; add new ones at the end. In the key
    /// table, Aim and SecondaryFire both start on the right mouse button. KeyBindingContextMatrix
    /// allows that only because their contexts are WeaponAim and WeaponSecondary: with either one
    /// back in Default, the two would clash.
    /// </summary>
    public static TolvaneInputManager Manager() => new()
    {
        m_InputButtons = Keys(),
        m_GamepadProfiles =
        [
            Profile("Standard"),
            Profile("Sticks swapped", sticks: AnalogueSetup.RightMoveLeftLook),
            Profile("Triggers swapped", firesLeft: true),
        ],
    };

    /// <summary>One row for each button from <see cref="Button.Forward"/> on, in their order.</summary>
    private static InputButtonInfo[] Keys() =>
    [
        //   name                 shown as             heading        key              second key
        new("Forward",           "Forward",           Movement,      Key.W,           Key.UpArrow),
        new("Backward",          "Backward",          Movement,      Key.S,           Key.DownArrow),
        new("Left",              "Left",              Movement,      Key.A,           Key.LeftArrow),
        new("Right",             "Right",             Movement,      Key.D,           Key.RightArrow),
        new("Jump",              "Jump",              Movement,      Key.Space),
        new("Sprint",            "Sprint",            Movement,      Key.LeftShift),
        new("SprintToggle",      "Sprint (toggle)",   Movement),
        new("Crouch",            "Crouch",            Movement,      Key.LeftControl),
        new("CrouchToggle",      "Crouch (toggle)",   Movement,      Key.C),
        new("LeanLeft",          "Lean left",         Movement,      Key.Q),
        new("LeanRight",         "Lean right",        Movement,      Key.E),
        new("Use",               "Use",               Interaction,   Key.F),
        new("PickUp",            "Pick up",           Interaction),
        new("PrimaryFire",       "Fire",              Combat,        Key.MouseLeft),
        new("SecondaryFire",     "Secondary fire",    Combat,        Key.MouseRight,  context: KeyBindingContext.WeaponSecondary),
        new("SwitchWeaponModes", "Fire mode",         Combat,        Key.B),
        new("Reload",            "Reload",            Combat,        Key.R),
        new("Aim",               "Aim",               Combat,        Key.MouseRight,  context: KeyBindingContext.WeaponAim),
        new("AimToggle",         "Aim (toggle)",      Combat,                         context: KeyBindingContext.WeaponAim),
        new("Quickslot1",        "Slot 1",            Inventory,     Key.Digit1),
        new("Quickslot2",        "Slot 2",            Inventory,     Key.Digit2),
        new("Quickslot3",        "Slot 3",            Inventory,     Key.Digit3),
        new("Quickslot4",        "Slot 4",            Inventory,     Key.Digit4),
        new("Quickslot5",        "Slot 5",            Inventory,     Key.Digit5),
        new("Quickslot6",        "Slot 6",            Inventory,     Key.Digit6),
        new("Quickslot7",        "Slot 7",            Inventory,     Key.Digit7),
        new("Quickslot8",        "Slot 8",            Inventory,     Key.Digit8),
        new("Quickslot9",        "Slot 9",            Inventory,     Key.Digit9),
        new("Quickslot10",       "Slot 10",           Inventory,     Key.Digit0),
        new("PrevWeapon",        "Previous weapon",   Inventory),
        new("NextWeapon",        "Next weapon",       Inventory),
        new("SwitchWeapon",      "Last weapon",       Inventory,     Key.X),
        new("DropWeapon",        "Drop weapon",       Inventory,     Key.G),
        new("Inspect",           "Inspect",           Inventory),
        new("Holster",           "Holster",           Inventory,     Key.H),
        new("QuickMenu",         "Quick options",     Miscellaneous, Key.O),
        new("Stats",             "Stats",             Miscellaneous),
        new("Inventory",         "Inventory",         Miscellaneous),
        new("Character",         "Character",         Miscellaneous),
        new("Crafting",          "Crafting",          Miscellaneous),
        new("Journal",           "Journal",           Miscellaneous),
        new("Map",               "Map",               Miscellaneous),
        new("QuickSave",         "Quick save",        Miscellaneous, Key.F5),
        new("QuickLoad",         "Quick load",        Miscellaneous, Key.F9),
        new("Ability",           "Ability",           Combat,        Key.V),
        new("Flashlight",        "Light",             Interaction,   Key.T),
        new("OpticsLightPlus",   "Brighter sight",    Combat),
        new("OpticsLightMinus",  "Dimmer sight",      Combat),
    ];

    // No button may appear twice: each pad button steps its state, so the one at rest would undo the one that is held.
    private static GamepadProfile Profile(string name, AnalogueSetup sticks = default, bool firesLeft = false) => new()
    {
        m_Name = name,
        m_AnalogueSetup = sticks,
        m_ButtonMappings =
        [
            new(Button.Jump),                      // A
            new(Button.CrouchToggle, Button.Back), // B
            new(Button.Reload),                    // X
            new(Button.NextWeapon),                // Y
            new(Button.Ability),                   // left bumper
            Trigger(fires: firesLeft),             // left trigger
            new(Button.Use),                       // right bumper
            Trigger(fires: !firesLeft),            // right trigger
            new(Button.SwitchWeaponModes),         // up
            new(Button.Holster),                   // down
            new(Button.LeanLeft),                  // left
            new(Button.LeanRight),                 // right
            new(Button.Sprint),                    // left stick
            new(Button.Flashlight),                // right stick
            new(Button.Menu),                      // start
            new(Button.Cancel),                    // select
        ],
    };

    /// <summary>
    /// Profile passes opposite values for the two triggers, which keeps their buttons apart. If
    /// both fired, PrimaryFire would be stepped twice a frame, left trigger first. With only the
    /// left one held, it would go from Up to Pressed and at once to Released, so GetButton would be
    /// false after the frame. With only the right one held, the left would release it and the right
    /// press it again in each frame, so GetButtonDown would stay true for as long as it is held.
    /// Aim and SecondaryFire can stand together, because each has its own state.
    /// </summary>
    private static ButtonMappings Trigger(bool fires) =>
        fires ? new(Button.PrimaryFire) : new(Button.Aim, Button.SecondaryFire);
}
