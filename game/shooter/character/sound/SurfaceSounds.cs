namespace Vantrel.Shooter;

/// <summary>Finding out what a character touches, and making that heard.</summary>
internal static class SurfaceSounds
{
    /// <summary>Looks from the middle of the capsule's lower end. None when nothing is within range of the capsule.</summary>
    public static FpsSurfaceMaterial? FindSurface(
        this ITolvCharacterController capsule, Vector3 direction, CastSpace space, float range)
    {
        var (start, reach) = (Maths.Share(capsule.radius, capsule.height), direction * (capsule.radius + range));
        if (!capsule.RayCast(start, reach, space, out var hit, PhysicsFilter.Masks.BulletBlockers, TriggerMode.Never))
            return null;

        return hit.Transform.Get<BaseSurface>()?.GetSurface(hit) ?? FpsSurfaceMaterial.Default;
    }

    public static void PlaySurfaceClip(
        this ICharacterAudioHandler handler, SurfaceAudioData? sounds, FpsSurfaceMaterial surface, FpsCharacterAudioSource source)
    {
        if (sounds != null && sounds.GetAudioClip(surface, out var volume) is { } clip)
            handler.PlayClip(clip, source, volume);
    }
}
