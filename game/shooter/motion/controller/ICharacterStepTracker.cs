namespace Vantrel.Shooter;

/// <summary>Counts a character's footsteps, for their sounds and the bob of head and weapon.</summary>
public interface ICharacterStepTracker
{
    event Action? onStep;

    float stepCounter { get; }

    /// <summary>Metres for each step; 0 switches stepping off.</summary>
    float strideLength { get; set; }

    /// <summary>Rounds the counter up to the next whole step.</summary>
    void SetWholeStep();
}
