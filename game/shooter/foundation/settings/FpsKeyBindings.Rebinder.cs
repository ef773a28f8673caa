namespace Vantrel.Shooter;

public sealed partial class FpsKeyBindings
{
    /// <summary>
    /// Waits for the key that the player wants for one slot. Escape, the system keys and a gamepad's back button cancel;
    /// Backspace and Delete unbind.
    /// </summary>
    public sealed class KeyRebinderBehaviour : Component
    {
        private static readonly Key[] k_CancelKeys =
            [Key.Escape, Key.LeftWindows, Key.RightWindows, Key.LeftCommand, Key.RightCommand];
        private static readonly Key[] k_ClearKeys = [Key.Backspace, Key.Delete];
        private static readonly Key[] k_AllKeys = [.. Enum.GetValues<Key>().Where(key => key != Key.None)];

        private Routine? m_CheckRebindCoroutine;
        private FpsInputButton m_Rebinding;
        private bool m_RebindingPrimary;

        private enum SpecialKey { None, Cancel, Clear }

        private static FpsKeyBindings Bindings => FpsSettings.keyBindings;

        public bool IsRebinding => m_Rebinding != FpsInputButton.None;

        /// <summary>Takes the place of a rebinding that is under way, without an event. No button cancels.</summary>
        public void RebindInput(FpsInputButton button, bool primary)
        {
            if (button == FpsInputButton.None)
            {
                CancelRebinding();
                return;
            }

            m_CheckRebindCoroutine?.Stop();
            (m_Rebinding, m_RebindingPrimary) = (button, primary);
            Bindings.dirty = true;
            m_CheckRebindCoroutine = StartRoutine(CheckForRebind());
        }

        /// <summary>Listeners are told the unchanged key, so that they show it again.</summary>
        public void CancelRebinding() => ApplyRebind(GetOldBinding());

        public Key GetOldBinding() => IsRebinding ? Bindings.KeyIn(m_Rebinding, m_RebindingPrimary) : Key.None;

        private IEnumerator<Wait> CheckForRebind()
        {
            TolvaneInputManagerBase.PushEscapeHandler(StubEscapeHandler);
            try
            {
                while (IsRebinding)
                {
                    yield return Wait.NextFrame;
                    if (IsRebinding && Input.Take(PadButton.East))
                        CancelRebinding();
                    else if (IsRebinding && Input.AnyKeyWentDown)
                        TakePress();
                }
            }
            finally
            {
                TolvaneInputManagerBase.PopEscapeHandler(StubEscapeHandler);
            }
        }

        private void TakePress()
        {
            switch (CheckSpecials())
            {
                case SpecialKey.Cancel: CancelRebinding(); break;
                case SpecialKey.Clear: ApplyRebind(Key.None); break;
                case SpecialKey.None when GetKeyDown() is var key and not Key.None: ApplyRebind(key); break;
            }
            Input.ReleaseAll(); // the press was meant for this, not for the game
        }

        private static SpecialKey CheckSpecials() =>
            k_CancelKeys.Any(Input.WentDown) ? SpecialKey.Cancel
            : k_ClearKeys.Any(Input.WentDown) ? SpecialKey.Clear
            : SpecialKey.None;

        private static Key GetKeyDown() => KeyboardLayouts.LabelAt(Array.Find(k_AllKeys, Input.WentDown), Bindings.layout);

        private void ApplyRebind(Key keyCode)
        {
            if (!IsRebinding)
                return;

            var button = m_Rebinding;
            m_Rebinding = FpsInputButton.None;
            Bindings.Rebind(button, m_RebindingPrimary, keyCode);
        }

        // On top of the stack, this keeps Escape from the menus.
        private static void StubEscapeHandler() { }
    }
}
