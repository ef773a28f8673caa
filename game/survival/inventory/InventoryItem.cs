namespace Vantrel.Survival;

/// <summary>An item as it is seen on the cells. It glides to its place, or after the pointer that drags it.</summary>
public sealed partial class InventoryItem : Component
{
    private const float k_DragRate = 30f, k_SettleRate = 10f;

    /// <summary>Its top left cell; during a drag, the one that it came from.</summary>
    public int x, y;

    /// <summary>In cells.</summary>
    public int width, height;

    public Item item = null!;
    public CvInventory inventory = null!;
    public EquipmentPanel? myEquipmentPanel;

    /// <summary>Where it settles in its parent.</summary>
    public Vector2 finalPosition;

    public UiImage image = null!;
    public UiText? stackText;
    public SoundManager? soundManager;

    private int m_ShownStack;

    public bool IsLoot => x >= CvInventory.LootOrigin;

    protected override void OnEnabled()
    {
        stackText ??= GetInChildren<UiText>();
        soundManager ??= Scenes.FindFirst<SoundManager>();
        ShowStack();
    }

    protected override void OnFrame(float dt)
    {
        if (dragEventData is { } pointer)
        {
            MovePivot(Anchor.Center, k_DragRate * dt);
            Transform.Position = Vector3.LerpClamped(Transform.Position, pointer.Position.WithZ(0f), k_DragRate * dt);
        }
        else
        {
            MovePivot(Anchor.TopLeft, k_SettleRate * dt);
            UiRect.AnchoredPosition = Vector2.LerpClamped(UiRect.AnchoredPosition, finalPosition, k_SettleRate * dt);
        }
        ShowStack();
    }

    protected override void OnDisabled() => StopDragging();

    private void MovePivot(Vector2 to, float share) =>
        UiRect.Place = UiRect.Place with { Pivot = Vector2.LerpClamped(UiRect.Pivot, to, share) };

    private void ShowStack()
    {
        if (item.stackSize == m_ShownStack)
            return;

        m_ShownStack = item.stackSize;
        stackText?.Text = m_ShownStack < 2 ? "" : $"{m_ShownStack}";
    }
}
