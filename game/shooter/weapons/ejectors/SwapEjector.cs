/*
 * Measures how the animation moves a shell over one frame, so that the loose casing carries on
 * with the same velocity and spin. Subclasses choose the shells and call Swap, which starts a
 * routine for each. The routine waits out the delay, notes the pose, compares it a frame later,
 * and only then throws the casing and hides the shell.
 */
namespace Vantrel.Shooter;

/// <summary>Hides a shell that the weapon's animation is moving, and lets a loose one fly on in its place.</summary>
public abstract class SwapEjector : BaseEjectorBehaviour
{
    internal PooledObject? m_ShellPrefab;
    internal bool m_EjectOnFire;
    internal float m_Delay;

    public override bool ejectOnFire => m_EjectOnFire;
    public override bool isModuleValid => m_ShellPrefab != null;

    protected void Swap(Transform? shell, bool evenIfHidden)
    {
        if (m_ShellPrefab != null && shell != null)
            StartRoutine(WatchAndSwap(shell, evenIfHidden));
    }

    private IEnumerator<Wait> WatchAndSwap(Transform shell, bool evenIfHidden)
    {
        if (m_Delay > 0f)
            yield return Wait.Seconds(m_Delay);
        var (position, forward) = (shell.Position, shell.Forward);
        yield return Wait.NextFrame;
        if (!evenIfHidden && !shell.Object.Active)
            yield break;

        // A move of 0.02 m in a frame of 0.01 s gives 2 m/s; a frame of no length gives no speed.
        var perSecond = Clock.FrameTime > 0f ? 1f / Clock.FrameTime : 0f;
        var turn = Quaternion.Between(forward, shell.Forward).Angles;
        // Folds each angle to the shorter way round, so that 350 degrees counts as -10.
        turn = new(Maths.DeltaAngle(0f, turn.X), Maths.DeltaAngle(0f, turn.Y), Maths.DeltaAngle(0f, turn.Z));
        Throw(m_ShellPrefab, shell, shell.Position, (shell.Position - position) * perSecond, turn * perSecond);
        shell.Object.Active = false;
    }
}
