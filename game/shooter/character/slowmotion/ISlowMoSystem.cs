namespace Vantrel.Shooter;

/// <summary>A character's power to slow the game down for as long as its charge lasts.</summary>
public interface ISlowMoSystem
{
    event Action<float>? onChargeChanged;

    /// <summary>0 to 1.</summary>
    float charge { get; set; }

    bool isTimeScaled { get; }

    /// <summary>The drain is charge for each real second.</summary>
    void SetTimeScale(float ts, float drainRate);

    void ResetTimescale();
}
