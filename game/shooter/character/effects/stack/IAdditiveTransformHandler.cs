namespace Vantrel.Shooter;

/// <summary>The stack of effects that moves one pivot.</summary>
public interface IAdditiveTransformHandler : ISceneElement
{
    float springPositionMultiplier { get; set; }
    float springRotationMultiplier { get; set; }

    void ApplyAdditiveEffect(IAdditiveTransform? effect);
    void RemoveAdditiveEffect(IAdditiveTransform effect);

    /// <summary>The first effect of exactly this class.</summary>
    T? GetAdditiveTransform<T>() where T : class, IAdditiveTransform;

    T[] GetAdditiveTransforms<T>() where T : class, IAdditiveTransform;
}
