namespace Vantrel.Shooter;

/// <summary>A melee weapon's sprint, in a lowered, swinging pose, except while it attacks or blocks.</summary>
public class ProceduralMeleeSprintHandler : ProceduralSprintAnimationHandler
{
    internal readonly MeleePoseRule m_Rules = new();

    private protected override PoseRule Rules => m_Rules;
}
