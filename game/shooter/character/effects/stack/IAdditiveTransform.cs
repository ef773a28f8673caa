namespace Vantrel.Shooter;

/// <summary>One procedural motion of a head or a weapon: an offset from its pose at rest.</summary>
public interface IAdditiveTransform
{
    /// <summary>The position is not scaled by the handler's spring multiplier.</summary>
    bool bypassPositionMultiplier { get; }

    /// <summary>The rotation is not scaled by the handler's spring multiplier.</summary>
    bool bypassRotationMultiplier { get; }

    Quaternion rotation { get; }
    Vector3 position { get; }

    /// <summary>Advances the effect; the handler calls it right before it reads the offsets.</summary>
    void UpdateTransform();
}
