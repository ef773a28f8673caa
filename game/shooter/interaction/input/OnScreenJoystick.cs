namespace Vantrel.Shooter;

/// <summary>A knob that a finger pushes away from the middle of its base to walk, and to its rim to sprint.</summary>
public sealed class OnScreenJoystick : Component, IDragTarget
{
    private const float k_Reach = 0.4f; // how far the knob travels, as a share of the base's width
    private const float k_DeadZone = 0.1f;
    private const float k_TenseScale = 1.12f;

    internal UiRect m_Knob = null!;
    internal bool m_ShowsTension; // without it nobody sprints

    private UiPointer? m_Finger;
    private bool m_CountsFromPress;

    /// <summary>From -1 to 1, right positive.</summary>
    public float Horizontal { get; private set; }

    /// <summary>From -1 to 1, up positive.</summary>
    public float Vertical { get; private set; }

    public bool canSprint { get; private set; }

    public bool IsTouched => m_Finger != null;

    private float Radius => Object.UiRect.Size.X * k_Reach;

    /// <summary>Pushes the knob; at a length of 1 it is at the rim.</summary>
    public void Deflect(Vector2 push)
    {
        push = Vector2.ClampLength(push, 1f);
        (Horizontal, Vertical) = push.Length() < k_DeadZone ? (0f, 0f) : (push.X, push.Y);
        canSprint = m_ShowsTension && IsSprint(Horizontal, Vertical);
        ShowKnob(push);
    }

    public void Release()
    {
        m_Finger = null;
        Deflect(Vector2.Zero);
    }

    /// <summary>The base has moved under the finger: from now on its push counts from where it came down.</summary>
    public void CentreOnFinger()
    {
        if (m_Finger == null)
            return;
        m_CountsFromPress = true;
        Follow(m_Finger);
    }

    /// <summary>Moves only the picture.</summary>
    public void ShowKnob(Vector2 push)
    {
        m_Knob.AnchoredPosition = push * Radius;
        m_Knob.LocalScale = new Vector3(canSprint ? k_TenseScale : 1f);
    }

    void IPointerTarget.OnPointerDown(UiPointer pointer)
    {
        if (m_Finger == null)
            (m_Finger, m_CountsFromPress) = (pointer, false);
        Follow(pointer);
    }

    void IDragTarget.OnDrag(UiPointer pointer) => Follow(pointer);

    void IPointerTarget.OnPointerUp(UiPointer pointer)
    {
        if (pointer == m_Finger)
            Release();
    }

    protected override void OnDisabled() => Release();

    // Diagonally forward, even a light push sprints.
    private static bool IsSprint(float h, float v) =>
        (v > 0.95f && h > -0.29f) || v < -0.95f || MathF.Abs(h) > 0.9f || (v > 0.2f && MathF.Abs(h) is > 0.3f and < 0.9f);

    private void Follow(UiPointer pointer)
    {
        if (pointer != m_Finger)
            return;
        var push = m_CountsFromPress ? pointer.Position - pointer.PressPosition : Object.UiRect.ToLocal(pointer.Position);
        Deflect(push / Radius);
    }
}
