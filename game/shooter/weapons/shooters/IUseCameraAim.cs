namespace Vantrel.Shooter;

/// <summary>When a shot goes where the wielder looks, and not where the muzzle points.</summary>
public enum UseCameraAim
{
    HipFireOnly,
    HipAndAimDownSights,
    AimDownSightsOnly,
    Never,
}

public interface IUseCameraAim
{
    UseCameraAim useCameraAim { get; set; }
}
