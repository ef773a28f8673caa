/*
 * Finds a known pad and turns its buttons and sticks into the game's. Each frame GamepadInput
 * first has CheckGamepads look through the engine's pads, then reads every pad button through the
 * matching GamepadAxisInputs and steps the states of the game's buttons that the chosen profile
 * lists for it. Sticks are not stored but read when asked for. The states change only while there
 * is both a profile and a pad, so they are cleared whenever the pad or the chosen profile changes.
 */
namespace Vantrel.Shooter;

public partial class TolvaneInputManager
{
    // Places in the built-in pad tables.
    private const int k_NoGamepad = -1;
    private const int k_GamepadIndexXbox360 = 0;
    private const int k_GamepadIndexXboxOne = 1;
    private const int k_GamepadIndexPS4 = 2;

    internal GamepadProfile[] m_GamepadProfiles = [];

    private int m_CurrentGamepadIndex = k_NoGamepad;
    private string m_GamepadModel = "";
    private GamepadInput m_GamepadRuntime = null!;

    public static GamepadInput? gamepad => Loaded?.m_GamepadRuntime;
    public static GamepadProfile[] gamepadProfiles => Loaded?.m_GamepadProfiles ?? [];

    /// <summary>
    /// Does not look at the useGamepad setting; GamepadInput.Profile does that.
    /// </summary>
    public static GamepadAxisInputs? connectedGamepadInputs =>
        Loaded is { m_CurrentGamepadIndex: not k_NoGamepad and var index } ? GamepadAxisInputs.BuiltIn[index] : null;

    /// <summary>
    /// The Sony names must match exactly, the Xbox ones by a part in any case. "xbox one" is tested
    /// before "xbox", since a name with the first also contains the second and would be taken for a
    /// 360 pad.
    /// </summary>
    internal static int GamepadIndexOf(string name) => name switch
    {
        "Wireless Controller"
            or "Sony Interactive Entertainment Wireless Controller"
            or "Sony Computer Entertainment Wireless Controller"
            or "Sony Interactive Entertainment DUALSHOCK®4 USB Wireless Adaptor" => k_GamepadIndexPS4,
        _ when name.Contains("xbox one", StringComparison.OrdinalIgnoreCase) => k_GamepadIndexXboxOne,
        _ when name.Contains("xbox", StringComparison.OrdinalIgnoreCase) => k_GamepadIndexXbox360,
        "\u0170" or "\u8000" => k_GamepadIndexXboxOne, // what some wireless drivers report
        _ => k_NoGamepad,
    };

    protected override bool GetIsGamepadConnected() => m_CurrentGamepadIndex != k_NoGamepad;
    /// <summary>
    /// The model keeps its last value when a pad is gone, hence the test.
    /// </summary>
    protected override string GetConnectedGamepad() => GetIsGamepadConnected() ? m_GamepadModel : "";
    protected override int GetNumGamepadProfiles() => m_GamepadProfiles.Length;
    protected override string GetGamepadProfileNameInteral(int index) => ProfileAt(index)?.name ?? "";

    private GamepadProfile? ProfileAt(int index) =>
        index >= 0 && index < m_GamepadProfiles.Length ? m_GamepadProfiles[index] : null;

    /// <summary>
    /// The first pad with a known name wins, and unknown ones are passed over. A change is reported
    /// by index: going from an Xbox 360 pad to a Dualshock counts, though a pad is connected both
    /// times, but swapping two pads of one kind does not.
    /// </summary>
    private void CheckGamepads()
    {
        var before = m_CurrentGamepadIndex;
        m_CurrentGamepadIndex = k_NoGamepad;
        for (var i = 0; i < Input.Gamepads.Count && m_CurrentGamepadIndex == k_NoGamepad; i++)
            (m_CurrentGamepadIndex, m_GamepadModel) = (GamepadIndexOf(Input.Gamepads[i].Name), Input.Gamepads[i].Model);
        if (m_CurrentGamepadIndex != before)
            OnIsGamepadConnectedChanged(GetIsGamepadConnected());
    }

    /// <summary>The game's buttons and axes as the connected pad and the chosen profile see them.</summary>
    [RunOrder(-100)]
    public sealed class GamepadInput : Component
    {
        private readonly ButtonState[] m_States = new ButtonState[FpsInputButton.count];
        private bool m_UseGamepad;
        private int m_ProfileIndex;

        /// <summary>Pressed and Released last one frame.</summary>
        public enum ButtonState
        {
            /// <summary>
            /// Must stay 0, because ResetButtonStates clears the array to it.
            /// </summary>
            Up,
            Pressed,
            Down,
            Released,
        }

        /// <summary>Whether the player holds a button or pushes a stick that does something.</summary>
        public bool IsInUse =>
            Array.Exists(m_States, static state => state is ButtonState.Pressed or ButtonState.Down)
            || GetAxisRaw(FpsInputAxis.MoveX) != 0f || GetAxisRaw(FpsInputAxis.MoveY) != 0f
            || GetAxisRaw(FpsInputAxis.LookX) != 0f || GetAxisRaw(FpsInputAxis.LookY) != 0f;

        /// <summary>
        /// Null when pads are switched off, none is connected or the profile number is out of
        /// range. OnFrame then leaves the states alone and the sticks read 0.
        /// </summary>
        private GamepadProfile? Profile => m_UseGamepad && isGamepadConnected ? Loaded?.ProfileAt(m_ProfileIndex) : null;

        public bool GetButton(FpsInputButton button) => m_States[button] is ButtonState.Pressed or ButtonState.Down;
        public bool GetButtonDown(FpsInputButton button) => m_States[button] == ButtonState.Pressed;
        public bool GetButtonUp(FpsInputButton button) => m_States[button] == ButtonState.Released;

        public float GetAxis(FpsInputAxis axis) => ReadStick(axis, raw: false);
        public float GetAxisRaw(FpsInputAxis axis) => ReadStick(axis, raw: true);

        protected override void OnFirstFrame()
        {
            onIsGamepadConnectedChanged += ResetButtonStates;
            FpsSettings.gamepad.onSettingsChanged += OnGamepadSettingsChanged;
            // Takes over the settings as they are now; the event tells only of later changes.
            OnGamepadSettingsChanged();
        }

        protected override void OnDestroyed()
        {
            // Both events outlive this component and would go on calling it.
            onIsGamepadConnectedChanged -= ResetButtonStates;
            FpsSettings.gamepad.onSettingsChanged -= OnGamepadSettingsChanged;
        }

        protected override void OnFrame(float dt)
        {
            // Comes first, so that a pad plugged in or pulled out counts in this same frame.
            Loaded?.CheckGamepads();
            if (Profile is not { } profile || connectedGamepadInputs is not { } pad)
                return;
            for (GamepadButton padButton = 0; padButton < GamepadButton.Count; padButton++)
            {
                var held = pad.GetButton(padButton);
                // GetButton is this component's own and gives the state from before this step,
                // while held comes from the pad.
                foreach (var button in profile.GetInputButtonsForGamepadButton(padButton))
                    m_States[button] = Next(wasHeld: GetButton(button), held);
            }
        }

        /// <summary>
        /// A button held for three frames goes Pressed, Down, Down, then Released for one frame,
        /// then Up.
        /// </summary>
        private static ButtonState Next(bool wasHeld, bool held) => (wasHeld, held) switch
        {
            (false, false) => ButtonState.Up,
            (false, true) => ButtonState.Pressed,
            (true, true) => ButtonState.Down,
            (true, false) => ButtonState.Released,
        };

        /// <summary>
        /// Goes straight to Up, so a held button gives no Released. If it is still held, the next
        /// step makes it Pressed again. The parameter is there to fit the event.
        /// </summary>
        private void ResetButtonStates(bool connected = false) => Array.Clear(m_States);

        private void OnGamepadSettingsChanged()
        {
            var settings = (FpsSettings.gamepad.useGamepad, FpsSettings.gamepad.profile);
            // Only a change of these two drops held buttons; other gamepad settings raise the same
            // event.
            if (settings != (m_UseGamepad, m_ProfileIndex))
                ResetButtonStates();
            (m_UseGamepad, m_ProfileIndex) = settings;
        }

        private float ReadStick(FpsInputAxis axis, bool raw)
        {
            var moves = axis.value is FpsInputAxis.MoveX or FpsInputAxis.MoveY;
            var looks = axis.value is FpsInputAxis.LookX or FpsInputAxis.LookY;
            // Mouse and gyro axes end here with 0.
            if (!(moves || looks) || Profile is not { } profile || connectedGamepadInputs is not { } pad)
                return 0f;

            // True picks the left stick. In the normal setup MoveX gives true == true, so left,
            // and LookX false == true, so right; with the sticks swapped LookX gives false ==
            // false, so left.
            var stick = moves == (profile.analogueSetup == GamepadProfile.AnalogueSetup.LeftMoveRightLook)
                ? raw ? pad.GetLeftAnalogRaw() : pad.GetLeftAnalog()
                : raw ? pad.GetRightAnalogRaw() : pad.GetRightAnalog();
            return axis.value is FpsInputAxis.MoveX or FpsInputAxis.LookX ? stick.X : stick.Y;
        }
    }
}
