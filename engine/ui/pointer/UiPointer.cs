namespace Vantrel.Engine;

/// <summary>The mouse or one finger on its way over the UI. Positions are canvas units.</summary>
[Transient]
public sealed class UiPointer
{
    private SceneObject? m_Hovered;
    private SceneObject? m_Pressed;
    private SceneObject? m_PressedRight;
    private IDragTarget? m_DragTarget;
    private bool m_IsDragging;
    private bool m_IsVoid; // the press under way

    internal UiPointer(int id, Vector2 position) => (Id, Position) = (id, position);

    /// <summary><see cref="PointerEvent.Mouse"/>, or the id of a touch.</summary>
    public int Id { get; }

    public bool IsMouse => Id == PointerEvent.Mouse;

    public Vector2 Position { get; private set; }

    /// <summary>Since the event before.</summary>
    public Vector2 Movement { get; private set; }

    public Vector2 PressPosition { get; private set; }

    /// <summary>During a click: 2 for the second in quick succession with one button on one widget, and so on.</summary>
    public int ClickCount { get; private set; }

    internal bool IsOverUi => m_Hovered.Exists() || m_Pressed.Exists() || m_IsDragging;

    internal void MoveTo(Vector2 position)
    {
        Movement = position - Position;
        Position = position;
        UpdateHover();
        if (Movement != Vector2.Zero && m_Pressed == null && !m_IsDragging)
            Tell(m_Hovered, static (target, pointer) => target.OnPointerMoved(pointer));
        if (m_DragTarget is not Component { IsRunning: true } dragged || Movement == Vector2.Zero)
            return;
        if (!m_IsDragging && Vector2.Distance(Position, PressPosition) < m_DragTarget.DragThreshold)
            return;
        m_IsDragging = true;
        if (dragged.Object != m_Pressed)
            EndPress();
        Guarded.Call(static pointer => pointer.m_DragTarget!.OnDrag(pointer), this, dragged);
    }

    /// <summary>Also needed for a pointer that stands still, because the widgets move and come and go.</summary>
    internal void UpdateHover() => Hover(Ui.ObjectAt(Position));

    internal void Press()
    {
        EndPress();
        m_IsVoid = UiPointers.Clicks.IsMeantForLast(m_Hovered, Position);
        if (m_IsVoid)
            return;

        m_Pressed = m_Hovered;
        if (m_Pressed?.GetInParents<UiScroll>() is { IsGliding: true } list)
            m_Pressed = list.Object; // it stops the list, and was not meant for what glides by
        m_DragTarget = m_Pressed?.GetInParents<IDragTarget>();
        PressPosition = Position;
        var control = m_Pressed?.Get<UiControl>() is { IsUsable: true } ? m_Pressed : null;
        if (UiNavigation.Target == null || control?.Get<ISelectable>() != null) // a menu never loses its selection
            Ui.Selected = control;
        Tell(m_Pressed, static (target, pointer) => target.OnPointerDown(pointer));
    }

    internal void Release()
    {
        var clicked = m_Pressed == m_Hovered ? m_Pressed : null;
        EndPress();
        EndDrag();
        if (!m_IsVoid)
            Click(clicked, Key.MouseLeft, static (target, pointer) => target.OnClick(pointer));
        Log.Info($"Released over {m_Hovered?.Name ?? "nothing"}");
    }

    internal void PressRight() => m_PressedRight = m_Hovered;

    internal void ReleaseRight()
    {
        var clicked = m_PressedRight == m_Hovered ? m_PressedRight : null;
        m_PressedRight = null;
        Click(clicked, Key.MouseRight, static (target, pointer) => target.OnRightClick(pointer));
    }

    internal void TurnWheel(float notches)
    {
        if (m_Hovered?.GetInParents<IWheelTarget>() is { } target)
            Guarded.Call(target.OnWheel, notches, target);
    }

    /// <summary>The finger has been lifted, or the mouse has left.</summary>
    internal void Vanish()
    {
        EndPress();
        EndDrag();
        Hover(null);
    }

    private void Hover(SceneObject? target)
    {
        if (target == m_Hovered)
            return;
        Tell(m_Hovered, static (target, pointer) => target.OnPointerLeft(pointer), evenDisabled: true);
        m_Hovered = target;
        Tell(m_Hovered, static (target, pointer) => target.OnPointerEntered(pointer));
    }

    private void Click(SceneObject? clicked, Key button, Action<IPointerTarget, UiPointer> message)
    {
        ClickCount = UiPointers.Clicks.Count(clicked, button, Position);
        if (clicked is { IsActiveInScene: true })
            Tell(clicked, message);
    }

    private void EndPress()
    {
        Tell(m_Pressed, static (target, pointer) => target.OnPointerUp(pointer), evenDisabled: true);
        m_Pressed = null;
    }

    private void EndDrag()
    {
        if (m_IsDragging && m_DragTarget.Exists())
            Guarded.Call(m_DragTarget.OnDragEnded, this, m_DragTarget);
        (m_DragTarget, m_IsDragging) = (null, false);
    }

    // What was hidden or disabled under the pointer is still told that it is released, so that nothing stays held.
    private void Tell(SceneObject? receiver, Action<IPointerTarget, UiPointer> message, bool evenDisabled = false)
    {
        for (var i = 0; receiver.Exists() && i < receiver.Components.Count; i++)
        {
            if (receiver.Components[i] is IPointerTarget target && (evenDisabled || receiver.Components[i].Enabled))
                Guarded.Call(static call => call.message(call.target, call.pointer), (message, target, pointer: this), target);
        }
    }
}
