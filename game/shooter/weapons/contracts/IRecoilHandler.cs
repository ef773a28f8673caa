namespace Vantrel.Shooter;

/// <summary>A shot's kick, and the accuracy that it costs. Kicks are per shot, recovery is per second.</summary>
public interface IRecoilHandler : IFirearmModule
{
    event Action? onRecoil;

    float accuracyKickMultiplier { get; set; }
    float hipAccuracyKick { get; }
    float hipAccuracyRecover { get; }
    float sightedAccuracyKick { get; }
    float sightedAccuracyRecover { get; }

    void Recoil();
    void SetRecoilMultiplier(float move, float rotation);
}
