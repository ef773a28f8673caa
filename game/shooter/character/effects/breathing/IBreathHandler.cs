namespace Vantrel.Shooter;

/// <summary>The rhythm and depth of a character's breathing.</summary>
public interface IBreathHandler
{
    /// <summary>Grows by 2 with each breath.</summary>
    float breathCounter { get; }

    /// <summary>0 to 1.</summary>
    float breathStrength { get; }

    /// <summary>From -1 (breathed out) to 1 (breathed in), at (counter + offset) times the multiplier.</summary>
    float GetBreathCycle(float offset = 0f, float multiplier = 1f);

    /// <summary>The shape of every breath.</summary>
    protected static float CycleAt(float counter) => 2f * EasingFunctions.EaseInOutQuadratic(Maths.PingPong(counter, 1f)) - 1f;
}
