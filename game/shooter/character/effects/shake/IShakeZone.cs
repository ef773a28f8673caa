namespace Vantrel.Shooter;

/// <summary>A place where the view trembles.</summary>
public interface IShakeZone
{
    /// <summary>0 outside the zone.</summary>
    float GetStrengthAtPosition(Vector3 position);
}
