namespace Vantrel.Shooter;

/// <summary>How many conditions of a transition or a group have to hold.</summary>
public enum ConditionRequirements
{
    AllTrue,
    AnyTrue,
}

internal static class ConditionRequirementsExtensions
{
    /// <summary>
    /// Stops at the first condition that decides, since checking a trigger has an effect. No conditions: false.
    /// </summary>
    public static bool AreMet(
        this ConditionRequirements rule, List<MotionGraphCondition> conditions, MotionGraphConnectable source)
    {
        var decisive = rule == ConditionRequirements.AnyTrue;
        foreach (var condition in conditions)
        {
            if (condition.CheckCondition(source) == decisive)
                return decisive;
        }

        return !decisive && conditions.Count > 0;
    }
}
