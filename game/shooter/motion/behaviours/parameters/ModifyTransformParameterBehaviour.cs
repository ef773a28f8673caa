namespace Vantrel.Shooter;

/// <summary>Empties a transform parameter, or points it at the active object of a name.</summary>
public sealed class ModifyTransformParameterBehaviour : EnterExitBehaviour
{
    internal TransformParameter? m_Parameter;
    internal What m_What;
    internal string m_Find = "";

    public enum What { Nullify, Find }

    protected override void Apply()
    {
        if (m_What == What.Nullify)
            m_Parameter?.ResetValue();
        else
            m_Parameter?.value = Scenes.FindByName(m_Find)?.Transform;
    }
}
