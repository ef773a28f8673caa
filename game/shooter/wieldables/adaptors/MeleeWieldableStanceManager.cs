namespace Vantrel.Shooter;

/// <summary>A melee weapon leaves its stance while it attacks or blocks.</summary>
public class MeleeWieldableStanceManager : RuledStanceManager
{
    internal readonly MeleePoseRule m_Rules = new();

    private protected override PoseRule Rules => m_Rules;
}
