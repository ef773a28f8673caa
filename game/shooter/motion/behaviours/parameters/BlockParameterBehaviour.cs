/*
 * Adds a blocker to the parameter on entry and removes one on exit, unless set otherwise. The two
 * sealed classes only fix the parameter type.
 */
namespace Vantrel.Shooter;

/// <summary>Keeps a switch or trigger from being on. Blockers are counted, so blocking and unblocking must pair up.</summary>
public abstract class BlockParameterBehaviour<T> : MotionGraphBehaviour where T : MotionGraphParameter, IBlockableParameter
{
    internal T? m_Parameter;
    internal BlockValue m_OnEnter = BlockValue.Block;
    /// <summary>
    /// With Nothing here, the blocker from entry outlives the owner until something else removes
    /// it.
    /// </summary>
    internal BlockValue m_OnExit = BlockValue.Unblock;

    public enum BlockValue { Block, Unblock, Nothing }

    public override void OnEnter() => Apply(m_OnEnter);

    public override void OnExit() => Apply(m_OnExit);

    private void Apply(BlockValue action)
    {
        if (action == BlockValue.Block)
            m_Parameter?.AddBlocker();
        else if (action == BlockValue.Unblock)
            m_Parameter?.RemoveBlocker();
    }
}

public sealed class BlockSwitchParameterBehaviour : BlockParameterBehaviour<SwitchParameter>;

public sealed class BlockTriggerParameterBehaviour : BlockParameterBehaviour<TriggerParameter>;
