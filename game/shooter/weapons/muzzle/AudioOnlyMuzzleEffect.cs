namespace Vantrel.Shooter;

/// <summary>A report without a flash.</summary>
public class AudioOnlyMuzzleEffect : BaseMuzzleEffectBehaviour;
