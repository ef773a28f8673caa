namespace Vantrel.Shooter;

/// <summary>A firearm's sprint, in a lowered, swinging pose.</summary>
public class ProceduralFirearmSprintHandler : ProceduralSprintAnimationHandler
{
    internal readonly FirearmSprintRules m_Rules = new();

    private protected override FirearmSprintRules Rules => m_Rules;
}
