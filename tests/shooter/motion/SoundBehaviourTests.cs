/*
 * Checks which sounds the behaviours of a motion state play, and when. Glide builds a graph of
 * three states: one at rest, the one that holds the behaviour under test, and one that follows it;
 * Leave turns on the switch that leads to the last. The tests run the world for a set time and
 * compare the names in m_World.Sounds, or read m_FeetLoop for a looping sound. The constructor
 * lays a wooden floor from -5 to 5 m; where a look finds nothing or an unmarked box, the default
 * clip, stone, is heard.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.FpsSurfaceMaterial;
using Direction = Vantrel.Shooter.SurfaceProbeBehaviour.Direction;
using When = Vantrel.Shooter.EnterExitBehaviour.When;

namespace Vantrel.Tests;

public sealed class SoundBehaviourTests : IDisposable
{
    private const string k_Stone = "step-stone-walk-1", k_Wood = "step-wood-walk-1", k_Metal = "step-metal-walk-1";

    private readonly TestWorld m_World = new();
    private readonly SoundSource m_FeetLoop = new();
    /// <summary>
    /// A clip of its own for each material lets the name of a sound tell which surface was found.
    /// </summary>
    private readonly SurfaceAudioData m_Clips = new()
    {
        [Default] = new(1f, MissionSounds.Clip(k_Stone)),
        [Wood] = new(0.5f, MissionSounds.Clip(k_Wood)),
        [MetalSolid] = new(1f, MissionSounds.Clip(k_Metal)),
    };

    /// <summary>
    /// The top of the box lies at y = 0. The field initialisers have run by now, so the world is
    /// there before the floor.
    /// </summary>
    public SoundBehaviourTests() =>
        Ground.Box(new(0f, -0.5f, 0f), new(10f, 1f, 10f)).Object.Add(new SimpleSurface { m_Surface = Wood });

    public void Dispose() => m_World.Dispose();

    // The floor ends after 5 m; the steps beyond it still sound of wood.
    [Theory]
    [InlineData(2.5f, 3f, 4)]
    [InlineData(10f, 3f, 16)]
    [InlineData(20f, 3f, 16)]
    [InlineData(10f, 0.1f, 498)]
    public void FootstepsArePacedByDistanceUpToTheirTopSpeed(float speed, float interval, int steps)
    {
        Glide(new(0f, 0f, speed), new FootstepAudioBehaviour { m_AudioData = m_Clips, m_StepInterval = interval }, from: -4f);
        m_World.Run(5f);

        // In 5 s, 2.5 m/s covers 12.5 m, or 4 full intervals of 3 m. At 20 m/s the count stays at
        // the 16 of 10 m/s, where distance alone would give 33. The tolerance of 1 % is less than
        // one step for the small counts and leaves room for about 5 in 498.
        Assert.Equal(steps, m_World.Sounds.Count, steps * 0.01f);
        Assert.Equal([k_Wood], m_World.Sounds.Distinct());
    }

    [Fact]
    public void RungsAreHeardByTheLaddersSpacingAndMaterial()
    {
        var ladder = m_World.Add(new SceneObject("Ladder",
            components: [new Rungs(), new SimpleSurface { m_Surface = MetalSolid }]));
        var parameter = new TransformParameter();
        var walker = Glide(new(5f, 3f, 0f),
            new LadderAudioBehaviour { m_AudioData = m_Clips, m_LadderTransform = parameter }, parameter);
        // Sets the value on the parameter in the walker's graph before the world runs, because the
        // state with the behaviour is entered almost at once.
        walker.Graph.Named<TransformParameter>("parameter").value = ladder.Transform;

        // At 3 m/s this climbs about 9.6 m, or 32 spacings of 0.3 m, so the ten expected sounds
        // are fewer than one a rung.
        m_World.Run(3.2f);

        Assert.Equal(Enumerable.Repeat(k_Metal, 10), m_World.Sounds);
    }

    [Theory]
    [InlineData(2f, 0.25f, 0f)]
    [InlineData(7.5f, 0.675f, 0.25f)]
    [InlineData(12.5f, 1.1f, 0.75f)]
    public void ASlideGetsHigherAndLouderWithSpeed(float speed, float pitch, float volume)
    {
        var walker = Glide(new(0f, 0f, speed), new SlidingAudioBehaviour { m_AudioData = m_Clips });
        m_World.Run(0.2f);
        // The rows fit a pitch of 0.25 + 0.085 * (speed - 2.5) and a volume of 0.1 * (speed - 5):
        // at 7.5 that is 0.675 and 0.25. At 2 both stay at their lower ends, 0.25 and 0.
        Assert.Equal(pitch, m_FeetLoop.Pitch, 0.01f);
        Assert.Equal(volume, m_FeetLoop.Volume, 0.01f);
        Assert.True(m_FeetLoop.IsPlaying);

        Leave(walker);
        Assert.False(m_FeetLoop.IsPlaying);
    }

    [Fact]
    public void ASlideNoticesANewFloorOnlyAtItsNextLook()
    {
        // Has no surface component, so it counts as the default, stone. It begins at z = 5, which
        // the walker passes after about 0.5 s.
        Ground.Box(new(0f, -0.5f, 25f), new(10f, 1f, 40f));
        Glide(new(0f, 0f, 10f), new SlidingAudioBehaviour { m_AudioData = m_Clips });

        // By now the walker has been over the stone for some 0.4 s without a new sound; the next
        // look falls between 0.9 and 1.2 s.
        m_World.Run(0.9f);
        Assert.Equal([k_Wood], m_World.Sounds);
        m_World.Run(0.3f);
        Assert.Equal([k_Wood, k_Stone], m_World.Sounds);
    }

    // The character faces a metal wall that stands to the world's right; the vector and the parameter are forward.
    [Theory]
    [InlineData(Direction.Down, k_Wood)]
    [InlineData(Direction.InverseGroundNormal, k_Wood)]
    [InlineData(Direction.LocalVector, k_Metal)]
    [InlineData(Direction.WorldVector, k_Stone)]
    [InlineData(Direction.LocalParameter, k_Metal)]
    [InlineData(Direction.LocalParameterInverse, k_Stone)]
    [InlineData(Direction.WorldParameterInverse, k_Wood)]
    public void AOneOffSoundLooksWhereItIsTold(Direction direction, string sound)
    {
        // In world terms the metal begins 0.6 m to the right and the wood 1 m behind. Nothing
        // stands ahead or to the left, so a look that way gives stone.
        Ground.Box(new(1.5f, 1f, 0f), Vector3.One * 1.8f).Object.Add(new SimpleSurface { m_Surface = MetalSolid });
        Ground.Box(new(0f, 1f, -1.5f), new(1f, 1.8f, 1f)).Object.Add(new SimpleSurface { m_Surface = Wood });
        // A centimetre long, yet it must find the wall at 0.6 m: the parameter gives a direction
        // and not a reach.
        var parameter = new VectorParameter { m_StartingValue = Vector3.Forward * 0.01f };
        var walker = Glide(Vector3.Zero, new SurfaceAudioBehaviour
        {
            m_AudioData = m_Clips,
            m_When = When.OnExit,
            m_CastDirection = direction,
            m_CastVector = Vector3.Forward,
            m_VectorParameter = parameter,
        }, parameter);
        // Turned by 90 degrees, the character's forward is the world's right, so local and world
        // directions meet different walls. The sound waits for the exit, so the turn comes in
        // time.
        walker.Capsule.Teleport(Vector3.Zero, Quaternion.FromAngles(0f, 90f, 0f), relativeRotation: false);
        m_World.Run(0.1f);

        Leave(walker);

        Assert.Equal([sound], m_World.Sounds);
    }

    [Theory]
    [InlineData(false, true, 0)]
    [InlineData(true, true, 2)]
    [InlineData(true, false, 0)]
    public void OnlyAPersistentSetUpWithClipsOutlastsItsState(bool persistent, bool hasClips, int laterSteps)
    {
        var steps = new SurfaceFootstepAudioBehaviour { m_AudioData = hasClips ? m_Clips : null, m_Persistent = persistent };
        var walker = Glide(new(0f, 0f, 1f), steps);
        var count = 0;
        walker.Object.Require<SurfaceFootstepAudioSystem>().onFootStep += _ => count++;
        Leave(walker);
        // At 1 m/s and a stride of 1 m, 2.6 s hold two full strides, and the few steps inside
        // Leave do not make up a third.
        walker.Motion.strideLength = 1f;

        m_World.Run(2.6f);

        Assert.Equal(laterSteps, count);
    }

    [Fact]
    public void ClipsCriesAndLoopsComeWithTheirState()
    {
        var loop = new LoopingAudioBehaviour
        {
            m_Clip = MissionSounds.Clip("heartbeat"),
            m_Source = FpsCharacterAudioSource.Feet,
        };
        var walker = Glide(Vector3.Zero, loop, more:
        [
            new PlayAudioClipBehaviour { m_Clip = MissionSounds.Clip("medkit"), m_When = When.Both },
            new PlayCharacterAudioBehaviour { m_Audio = FpsCharacterAudio.Negative, m_When = When.OnExit },
        ]);
        m_World.Run(5f);
        Assert.True(m_FeetLoop.IsPlaying);

        Leave(walker);

        // The medkit clip is set for both ends of the state and so comes twice. At the exit it is
        // heard before the cry, in the order of the behaviours.
        Assert.Equal(["heartbeat", "medkit", "medkit", "keypad-error"], m_World.Sounds);
        Assert.False(m_FeetLoop.IsPlaying);
    }

    private void Leave(TestWalker walker)
    {
        // Two steps of 0.02 s outlast the 0.01 s of the first state, so the behaviour's state has
        // been entered before the switch is on. Two more let the graph move on and run the exit.
        m_World.RunSteps(2);
        walker.Graph.Named<SwitchParameter>("leave").on = true;
        m_World.RunSteps(2);
    }

    /// <summary>A character who moves at a set velocity, in a state with the behaviour and in the one after it.</summary>
    private TestWalker Glide(Vector3 velocity, MotionGraphBehaviour behaviour, MotionGraphParameter? parameter = null,
        float from = 0f, MotionGraphBehaviour[]? more = null)
    {
        // Rests for 0.01 s first, so that a test can set parameters, subscribe or turn the walker
        // before the behaviour's state is entered.
        var before = new Gliding();
        var graph = TestWalker.GraphOf(before);
        var state = graph.rootNode.Add("Heard", new Gliding { m_Velocity = velocity, m_Behaviours = [behaviour, .. more ?? []] });
        before.Connect(state, new ElapsedTimeCondition { m_TimeoutValue = 0.01f });
        var leave = new SwitchCondition { m_Property = graph.Add("leave", new SwitchParameter()), m_CompareValue = true };
        state.Connect(graph.rootNode.Add("After", new Gliding { m_Velocity = velocity }), leave);
        if (parameter != null)
            graph.Add("parameter", parameter);

        // One source serves all three one-shot slots. Of the loop slots just the third, the feet,
        // is filled, so a loop sent to another slot would not reach m_FeetLoop.
        var source = new SoundSource();
        var handler = new FpsCharacterAudioHandler
        {
            m_AudioData = BodySounds.Voice,
            m_OneShotSources = [source, source, source],
            m_LoopSources = [null, null, m_FeetLoop],
        };
        return new TestWalker(new(0f, 0.02f, from), graph, source, m_FeetLoop, handler, new SurfaceFootstepAudioSystem());
    }

    /// <summary>
    /// Its move is in metres per step: 10 m/s gives 0.2 m. Without gravity and grounding force the
    /// walker keeps its height past the edge of the floor.
    /// </summary>
    private sealed class Gliding : MotionGraphState
    {
        internal Vector3 m_Velocity;

        public override Vector3 moveVector => m_Velocity * TestWalker.Step;

        public override bool applyGravity => false;

        public override bool applyGroundingForce => false;
    }

    private sealed class Rungs : Component, ILadder
    {
        public Transform localTransform => Transform;
        public Collider? boxCollider => null;
        public Vector3 top => Vector3.Zero;
        public float spacing => 0.3f;
        public float length => 20f;
        public float width => 1f;
    }
}
