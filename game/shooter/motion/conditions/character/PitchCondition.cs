namespace Vantrel.Shooter;

/// <summary>Compares how far the character looks up, in degrees, with a constant.</summary>
public sealed class PitchCondition : MotionGraphCondition
{
    internal ComparisonType m_ComparisonType;
    internal float m_CompareValue;

    public override bool CheckCondition(MotionGraphConnectable connectable)
    {
        if (controller.aimController is not { } aim)
        {
            Log.Info("Naaah");
            return false;
        }

        return m_ComparisonType.Holds(aim.pitch, m_CompareValue);
    }
}
