namespace Vantrel.Shooter;

/// <summary>How pickups leave the world.</summary>
internal static class PickupRemoval
{
    /// <summary>Plays the clip of the pickup's sound source in a way that outlives the pickup.</summary>
    public static void PlayPartingSound(this Component pickup)
    {
        if (pickup.Get<SoundSource>() is { Clip: { } clip } source)
            TolvaneAudioManager.PlayEffectAudioAtPosition(clip, pickup.Transform.Position, source.Volume);
    }

    public static void PoolOrDestroy(this SceneObject target)
    {
        if (target.Get<PooledObject>() is { } pooled)
            pooled.ReturnToPool();
        else
            target.Destroy();
    }
}
