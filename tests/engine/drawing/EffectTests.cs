/*
 * Checks particle emitters and trails by counting and locating what is alive after a known time.
 * Each test sets up a component in m_World, moves or plays it, runs frames of 0.05 s and reads
 * Particles, Points or the built quads. The expected counts depend on that frame time.
 */
namespace Vantrel.Tests;

public sealed class EffectTests : IDisposable
{
    private readonly TestWorld m_World = new() { FrameTime = 0.05f };

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void PlayingEmitsTheBurstAndTheRateForItsDurationAlsoBelow()
    {
        // The rate gives 20 * 0.52 = 10.4, so 10 whole particles, and with the burst of 3 that
        // makes 13. They live for 2 s and are all still there after 1.5 s, while the child's burst
        // has died by then. Both bursts must exist right after Play, before a frame has run.
        ParticleEmitter top = new() { Burst = 3, Rate = 20f, Duration = 0.52f, Lifetime = (2f, 2f) }, below = new() { Burst = 2 };
        m_World.Add(new SceneObject("Top", components: [top], children: [new("Below", components: [below])]));
        top.Play();
        Assert.Equal((3, 2), (top.Particles.Length, below.Particles.Length));

        m_World.Run(1.5f);
        Assert.Equal((13, 0, false), (top.Particles.Length, below.Particles.Length, top.IsPlaying));
    }

    [Fact]
    public void AFullEmitterDropsItsOldestAndAParticleCanBeKilled()
    {
        var emitter = m_World.Add(new ParticleEmitter { Capacity = 3 });
        // The size marks each particle. The fourth pushes out size 1 and leaves 2, 3, 4 with the
        // oldest first, so index 1 is size 3. A negative LifeLeft removes it in the next frame.
        for (var size = 1; size <= 4; size++)
        {
            emitter.Size = (size, size);
            emitter.Emit(1);
        }
        emitter.Particles[1].LifeLeft = -1f;
        m_World.RunFrames();
        Assert.Equal([2f, 4f], emitter.Particles.ToArray().Select(particle => particle.Size));
    }

    [Theory]
    [InlineData(ParticleSpace.World, 1f)]
    [InlineData(ParticleSpace.Local, 11f)]
    [InlineData(ParticleSpace.Relative, 101f)]
    public void ParticlesMoveAlongWithTheirSpace(ParticleSpace space, float x)
    {
        var other = m_World.Add(new SceneObject("Other")).Transform;
        var emitter = m_World.Add(new ParticleEmitter { Space = space, RelativeTo = other, Speed = (0f, 0f) }, at: Vector3.Right);
        // The particle is born at x = 1 before anything moves. World space leaves it there, local
        // space adds the emitter's 10, and relative space adds the 100 of the other object. With
        // no speed of its own, its place shows which transform it follows.
        emitter.Emit(1);
        emitter.Transform.Position += Vector3.Right * 10f;
        other.Position += Vector3.Right * 100f;

        var quads = new QuadBatch();
        quads.Begin(other);
        emitter.Build(quads);
        // The corners of a quad lie evenly around its centre, so their average is the particle's
        // position.
        Assert.Equal(x, quads.Vertices.Average(vertex => vertex.Position.X), 1e-3f);
    }

    [Fact]
    public void ATrailKeepsOnlyItsLifetimeAndFadesWhenItStopsEmitting()
    {
        // At 0.05 s a frame, the newest five points are 0 to 0.2 s old and the sixth is 0.25 s,
        // past the lifetime of 0.22. Choosing a lifetime between two frames keeps rounding from
        // deciding the count.
        var trail = m_World.Add(new TrailView { Lifetime = 0.22f });
        for (var x = 1; x <= 10; x++)
        {
            trail.Transform.Position = new(x, 0f, 0f);
            m_World.RunFrames();
        }
        Assert.Equal([6f, 7f, 8f, 9f, 10f], trail.Points.ToArray().Select(point => point.X));

        // Points already laid aren't cleared at once. They age out, which 0.3 s is long enough
        // for.
        trail.IsEmitting = false;
        m_World.Run(0.3f);
        Assert.True(trail.Points.IsEmpty);
    }
}
