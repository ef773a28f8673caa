namespace Vantrel.Shooter;

/// <summary>A tracer that grows older with each frame until its time is up.</summary>
public abstract class HitscanTrail : Component, IPooledHitscanTrail
{
    /// <summary>Seconds since it was shown. Its first picture sees it at 0.</summary>
    protected float m_Timer { get; private set; }

    protected abstract float Lifetime { get; }

    public virtual void Show(Vector3 start, Vector3 end, float size, float duration) => m_Timer = 0f;

    protected virtual void Age() { }

    /// <summary>Spreads the particles of the emitter beside it, which has the shape of a line, along the shot.</summary>
    protected void EmitAlong(Vector3 start, Vector3 end, float perMetre, int most = int.MaxValue)
    {
        var length = Vector3.Distance(start, end);
        Transform.SetPose((start + end) / 2f, Quaternion.Looking(end - start));
        var emitter = Require<ParticleEmitter>();
        emitter.Radius = length / 2f;
        emitter.Emit(Math.Min((int)(length * perMetre), most));
    }

    protected sealed override void OnFrame(float dt)
    {
        if (m_Timer >= Lifetime)
        {
            Object.PoolOrDestroy();
            return;
        }

        Age();
        m_Timer += dt;
    }
}
