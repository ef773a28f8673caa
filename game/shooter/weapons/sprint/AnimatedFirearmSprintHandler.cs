namespace Vantrel.Shooter;

/// <summary>A firearm's sprint, as its animator shows it.</summary>
public class AnimatedFirearmSprintHandler : AnimatedSprintAnimationHandler
{
    internal readonly FirearmSprintRules m_Rules = new();

    private protected override FirearmSprintRules Rules => m_Rules;
}
