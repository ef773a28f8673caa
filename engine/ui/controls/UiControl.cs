namespace Vantrel.Engine;

/// <summary>A widget that the player works: it knows whether it may be used, and whether it is pointed at or held.</summary>
public abstract class UiControl : Component, IPointerTarget
{
    [Transient] private int m_Hovering;
    [Transient] private int m_Pressing;
    [Transient] private int m_ShownInFrame;

    /// <summary>When off it looks disabled and does nothing, but still keeps the pointer from what lies beneath.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Interactable, and in no group that is not.</summary>
    public bool IsUsable
    {
        get
        {
            for (var group = GetInParents<UiGroup>(); group != null; group = group.Transform.Parent?.GetInParents<UiGroup>())
            {
                if (!group.Interactable)
                    return false;
            }
            return Interactable;
        }
    }

    /// <summary>It is there whenever there is something to use, so each of several quick clicks is meant for it.</summary>
    public bool ComesAndGoes { get; set; }

    public Neighbours Neighbours { get; set; }

    public bool IsSelected => Ui.Selected == Object;

    public bool IsHovered => m_Hovering > 0;

    public bool IsPressed => m_Pressing > 0;

    public void Select() => Ui.Selected = Object;

    /// <summary>Selects the neighbour in that direction, if it is shown. False when there is none at all.</summary>
    public bool SelectNeighbour(MoveDirection direction)
    {
        var neighbour = Neighbours.Towards(direction);
        if (neighbour is { IsRunning: true })
            neighbour.Select();
        return neighbour != null;
    }

    void IPointerTarget.OnPointerEntered(UiPointer pointer) => m_Hovering++;

    void IPointerTarget.OnPointerLeft(UiPointer pointer) => m_Hovering = Math.Max(0, m_Hovering - 1);

    void IPointerTarget.OnPointerMoved(UiPointer pointer)
    {
        if (IsUsable && this is ISelectable)
            Select();
    }

    void IPointerTarget.OnPointerDown(UiPointer pointer)
    {
        m_Pressing++;
        if (IsUsable)
            OnPressed(pointer);
    }

    public virtual void OnPointerUp(UiPointer pointer) => m_Pressing = Math.Max(0, m_Pressing - 1);

    public virtual void OnClick(UiPointer pointer)
    {
        if (IsUsable)
            OnClicked();
    }

    protected virtual void OnPressed(UiPointer pointer) { }

    protected virtual void OnClicked() { }

    internal bool IsNewSince(int frame) => !ComesAndGoes && m_ShownInFrame >= frame;

    protected override void OnEnabled() => m_ShownInFrame = Clock.FrameCount;

    protected override void OnDisabled()
    {
        if (IsSelected && Get<ISelectable>() != null)
            Ui.Selected = null;
    }

    /// <summary>One frame of a blend between 0 and 1 that takes real seconds to rise and to fall.</summary>
    private protected static float Blend(float current, bool up, float riseTime, float fallTime) =>
        Maths.MoveTowards(current, up ? 1f : 0f, Clock.UnscaledFrameTime / (up ? riseTime : fallTime));
}
