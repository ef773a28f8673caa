/*
 * Adds up frame time while enabled, then returns itself past the lifetime.
 */
namespace Vantrel.Shooter;

/// <summary>A pooled object that goes back by itself.</summary>
public sealed class TemporaryPooledObject : PooledObject
{
    internal float m_Lifetime = 5f;

    private float m_Elapsed;

    protected override void Validate() => m_Lifetime = MathF.Max(0f, m_Lifetime);

    /// <summary>
    /// A reused copy would otherwise start with its last run's time.
    /// </summary>
    protected override void OnEnabled() => m_Elapsed = 0f;

    protected override void OnFrame(float dt)
    {
        m_Elapsed += dt;
        if (m_Elapsed > m_Lifetime)
            ReturnToPool();
    }
}
