namespace Vantrel.Survival;

/// <summary>Opens and closes the inventory's screen, and says who has the cursor. It lies on the screen's canvas.</summary>
[RunOrder(-100)] // an Escape that closes the screen is gone before the in-game menu hears of it
public sealed class InventoryManager : Component
{
    /// <summary>The wish; <see cref="isOpen"/> follows it within a frame.</summary>
    public static bool showInventory;

    public bool isOpen;
    public ActiveMode mode = ActiveMode.inventory;

    /// <summary>The touch area for looking around.</summary>
    public SceneObject? mobileLookPanel;

    public readonly WiredEvent OnOpen = new(), OnClose = new();

    // Only the canvas is switched, so that the inventory and its panels go on working.
    private UiCanvas canvas = null!;
    private CvInventory inventory = null!;
    private InputManager? inputManager;
    private SoundManager? soundManager;

    public enum ActiveMode
    {
        loot,
        inventory,
    }

    // What holds him, or his death, would close the screen again at once.
    private static bool MayOpen => FPSController.canMove && !PlayerStats.isPlayerDead && !InputManager.IsMenuUp;

    public void MobileToggle() => showInventory = !showInventory;

    public void InventoryOpen()
    {
        if (!isOpen)
            Show(true, OnOpen);
    }

    public void InventoryClose()
    {
        inventory.Dragged?.CancelDrag();
        inventory.CloseLootBox();
        if (isOpen)
            Show(false, OnClose);
    }

    /// <summary>Closes now, and not in the next frame.</summary>
    public void Close()
    {
        (showInventory, mode) = (false, ActiveMode.inventory);
        InventoryClose();
    }

    protected override void OnEnabled() => (canvas, inventory) = (Require<UiCanvas>(), RequireInChildren<CvInventory>());

    protected override void OnFirstFrame()
    {
        (inputManager, soundManager) = (Scenes.FindFirst<InputManager>(), Scenes.FindFirst<SoundManager>());
        showInventory = isOpen = canvas.Enabled = false;
    }

    protected override void OnFrame(float dt)
    {
        if (showInventory && (!MayOpen || Input.Take(Key.Escape)))
            showInventory = false;
        else if (MayOpen && inputManager != null && InputManager.WentDown(inputManager.Inventory))
            Toggle();

        if (showInventory)
            InventoryOpen();
        else
            Close();
        inventory.lootPanel?.Object.Active = mode == ActiveMode.loot;
    }

    // In every frame, because a menu may have come or gone in it.
    protected override void OnLate(float dt) =>
        Input.CursorCaptured = !isOpen && !InputManager.useMobileInput && !InputManager.IsMenuUp;

    protected override void OnDestroyed() => showInventory = Input.CursorCaptured = false;

    private void Toggle()
    {
        showInventory = !showInventory;
        if (showInventory)
            soundManager?.InventoryOpen();
    }

    private void Show(bool open, WiredEvent announcement)
    {
        if (InputManager.useMobileInput)
            mobileLookPanel?.Active = !open;
        isOpen = canvas.Enabled = open;
        Log.Info(open ? "Inventory opened" : "Inventory closed");
        announcement.Raise();
    }
}
