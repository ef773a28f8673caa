namespace Vantrel.Shooter;

/// <summary>A gauge for one float parameter of the player's motion graph. It hides if the graph has none of that name.</summary>
public abstract class HudMotionGraphParameterBase : PlayerCharacterHudBase
{
    internal string m_ParameterKey = "myFloat";

    private FloatParameter? m_Parameter;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_Parameter?.onValueChanged -= OnValueChanged;
        m_Parameter = character?.motionController?.motionGraph.GetFloatProperty(m_ParameterKey);
        m_Parameter?.onValueChanged += OnValueChanged;

        if (m_Parameter != null)
            OnValueChanged(m_Parameter.value);
        if (character?.motionController != null)
            Object.Active = m_Parameter != null;
    }

    protected abstract void OnValueChanged(float value);
}
