namespace Vantrel.Shooter;

/// <summary>A tracer from a pool, to which it returns by itself.</summary>
public interface IPooledHitscanTrail
{
    /// <summary>From one point of the world to another, so many metres wide and for so many seconds.</summary>
    void Show(Vector3 start, Vector3 end, float size, float duration);
}
