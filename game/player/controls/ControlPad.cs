/*
 * Counts the fingers on the button, so that it stays held until the last one lifts. A touch
 * presses m_Press at once, while OnFrame asks for the release in every frame without a finger.
 * OnFrame also moves m_Light, which blends face and icon between their two looks.
 */
namespace Vantrel.Player;

/// <summary>
/// A round on-screen button that acts when it is pressed and when it is let go, and turns gold while its action is on.
/// </summary>
[RunOrder(-20)]
public sealed class ControlPad : Component, IPointerTarget
{
    private const float k_FadeTime = 0.08f;

    private static readonly BoxLook s_Lit = Surfaces.WinTag with { Radius = BoxLook.Round };

    internal SteadyPress m_Press = null!;
    internal Func<bool>? m_IsOn;
    internal UiBox m_Face = null!;
    internal UiImage m_Icon = null!;

    private BoxLook m_Look;
    private int m_Fingers;
    private float m_Light;

    void IPointerTarget.OnPointerDown(UiPointer pointer)
    {
        if (m_Fingers++ == 0)
            m_Press.ReleaseWhenDue();
        m_Press.Press();
    }

    /// <summary>
    /// An up that arrives after OnDisabled has zeroed the count would otherwise make it -1, and the
    /// next touch would not pass as the first.
    /// </summary>
    void IPointerTarget.OnPointerUp(UiPointer pointer) => m_Fingers = Math.Max(0, m_Fingers - 1);

    protected override void OnCreated() => m_Look = m_Face.Look;

    protected override void OnFrame(float dt)
    {
        if (m_Fingers == 0)
            m_Press.ReleaseWhenDue();

        var lit = m_Press.IsDown || (m_IsOn?.Invoke() ?? false);
        // At 60 frames a second a step is about 0.21, so five frames light it fully.
        m_Light = Maths.MoveTowards(m_Light, lit ? 1f : 0f, Clock.UnscaledFrameTime / k_FadeTime);
        m_Face.Look = BoxLook.Lerp(m_Look, s_Lit, m_Light);
        m_Icon.Color = Color.Lerp(Color.White, Palette.InkOnGold, m_Light);
    }

    protected override void OnDisabled()
    {
        m_Press.Release();
        (m_Fingers, m_Light) = (0, 0f);
    }
}
