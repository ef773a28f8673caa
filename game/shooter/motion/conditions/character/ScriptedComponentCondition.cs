namespace Vantrel.Shooter;

/// <summary>Leaves the decision to the character's first component with the given key. False without one.</summary>
public sealed class ScriptedComponentCondition : MotionGraphCondition
{
    internal string m_Key = "";

    private IScriptedComponentCondition? m_Component;

    public override void Initialise(IMotionController c)
    {
        base.Initialise(c);
        m_Component = c.localTransform.GetAll<IScriptedComponentCondition>([]).Find(component => component.key == m_Key);
    }

    public override bool CheckCondition(MotionGraphConnectable connectable) => m_Component.OrNone()?.CheckCondition() ?? false;
}
