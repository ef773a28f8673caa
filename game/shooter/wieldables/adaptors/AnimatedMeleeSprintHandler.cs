namespace Vantrel.Shooter;

/// <summary>A melee weapon's sprint, as its animator shows it, except while it attacks or blocks.</summary>
public class AnimatedMeleeSprintHandler : AnimatedSprintAnimationHandler
{
    internal readonly MeleePoseRule m_Rules = new();

    private protected override PoseRule Rules => m_Rules;
}
