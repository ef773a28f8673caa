namespace Vantrel.Shooter;

/// <summary>Compares how much of the character is above or below the surface of the water it is in. False out of water.</summary>
public sealed class WaterCondition : MotionGraphCondition
{
    internal TransformParameter? m_WaterZoneTransform;
    internal CheckType m_CheckType;
    internal float m_CheckValue; // metres

    public enum CheckType { FullySubmerged, AboveWaterLessThan, AboveWaterGreaterThan, BelowWaterLessThan, BelowWaterGreaterThan }

    public override bool CheckCondition(MotionGraphConnectable connectable)
    {
        if (WaterZoneHelpers.ZoneIn(m_WaterZoneTransform) is not { } zone)
            return false;

        var above = WaterZoneHelpers.CompareHighestToSurface(controller, zone);
        var below = -WaterZoneHelpers.CompareLowestToSurface(controller, zone);
        return m_CheckType switch
        {
            CheckType.AboveWaterLessThan => above < m_CheckValue,
            CheckType.AboveWaterGreaterThan => above > m_CheckValue,
            CheckType.BelowWaterLessThan => below < m_CheckValue,
            CheckType.BelowWaterGreaterThan => below > m_CheckValue,
            _ => above < 0f,
        };
    }
}
