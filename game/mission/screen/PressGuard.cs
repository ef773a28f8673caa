using static Vantrel.Kit.Widgets;

namespace Vantrel.Mission;

/// <summary>Covers a panel that comes up in the middle of a fight until the clicks that were meant as shots are over.</summary>
internal sealed class PressGuard : Component
{
    public const float Seconds = 0.6f;

    private SceneObject m_Cover = null!;

    public static SceneObject Over(SceneObject panel) =>
        panel.With(new PressGuard { m_Cover = panel.AddChild(Group("PressGuard", Fill).With(new PointerBlocker())) });

    protected override void OnEnabled() => StartRoutine(Guard());

    private IEnumerator<Wait> Guard()
    {
        m_Cover.Active = true;
        yield return Wait.RealSeconds(Seconds);
        m_Cover.Active = false;
    }
}
