/*
 * Runs animation graphs and single-clip players in a small test world and reads the outcome from
 * the local height of child objects that stand for bones. A graph test builds layers from the
 * clips of Hold and Rise, hands them to Figure, sets parameters or asks for a state, lets the
 * world run, and then calls Height. xUnit makes a new instance of the class for each test case, so
 * m_World is fresh each time and Dispose ends it. Expected heights follow from clip time: a Rise
 * of height 2 over 1 s stands at 0.5 after 0.25 s.
 */
using static Vantrel.Engine.AnimatorCondition;

namespace Vantrel.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// Parameters are addressed by the hash of their name, so these strings must match the two
    /// parameters that Figure declares. A name that differs would be ignored silently, as the test
    /// of unknown names shows.
    /// </summary>
    private static readonly int s_Go = NameHash.Of("Go"), s_X = NameHash.Of("X");

    /// <summary>
    /// Steps of 0.05 s divide the run times used here evenly, which lets the tests expect poses at
    /// exact moments within a small tolerance.
    /// </summary>
    private readonly TestWorld m_World = new() { FrameTime = 0.05f };

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// After 1.25 s a looping 1 s clip is 0.25 s into its second round, giving 2 * 0.25 = 0.5,
    /// while one that doesn't loop stays at its last key, 2. Played isn't wrapped or capped: it
    /// reads 1.25 in both cases.
    /// </summary>
    [Theory]
    [InlineData(true, 0.5f)]
    [InlineData(false, 2f)]
    public void AStateLoopsOrHoldsItsLastPose(bool loops, float expected)
    {
        var animator = Figure(new AnimatorLayer(new AnimatorState("Rise", Rise("arm", 2f)) { Loops = loops }));
        m_World.Run(1.25f);
        Assert.Equal(expected, Height(animator, "arm"), 1e-3f);
        Assert.Equal(1.25f, animator.Current().Played, 1e-3f);
    }

    [Fact]
    public void ATriggerFadesToAStateOnceAndItsEndLeadsBack()
    {
        // The way back to Low has no condition and no fade time. High must therefore hold after
        // 0.6 s and have given way to Low by 1.6 s, without a second trigger.
        var animator = Figure(new AnimatorLayer(
            new("Low", Hold("arm", 0f)) { Transitions = [new("High", 0.4f, Triggered("Go"))] },
            new("High", Hold("arm", 2f)) { Transitions = [new("Low", 0f)] }));

        animator.SetTrigger(s_Go);
        // Halfway through the 0.4 s fade the arm is midway between 0 and 2. Current still names
        // the state being left, and the target is found in Fade until the fade is over.
        m_World.Run(0.2f);
        Assert.Equal(1f, Height(animator, "arm"), 1e-3f);
        Assert.Equal(("Low", "High"), (animator.Current().Name, animator.Fade()?.To.Name));

        m_World.Run(0.4f);
        Assert.Equal(("High", null), (animator.Current().Name, animator.Fade()));
        m_World.Run(1f);
        Assert.Equal(("Low", 0f), (animator.Current().Name, Height(animator, "arm")));
    }

    [Fact]
    public void AnInterruptedFadeDoesNotJump()
    {
        var animator = Figure(new AnimatorLayer(new("A", Hold("arm", 0f)), new("B", Hold("arm", 2f)),
            new("C", Hold("arm", -5f))));
        // The first fade is cut off halfway, with the arm at 1. The second must start from that
        // mixed pose: starting from A or B would put the arm at 0 or 2. The tolerance of 0.02 is
        // also tighter than a linear blend would allow, since one frame of 0.05 s in 2 s would
        // already cover 0.025 * 6 = 0.15.
        animator.CrossFade("B", 1f);
        m_World.Run(0.5f);
        animator.CrossFade("C", 2f);
        m_World.RunFrames();
        Assert.Equal(1f, Height(animator, "arm"), 0.02f);
        m_World.Run(2f);
        Assert.Equal(-5f, Height(animator, "arm"));
    }

    /// <summary>
    /// The base layer holds arm and leg at 1, and the top layer has risen to 3 by the time of the
    /// check. Replacing at weight 0.5 gives (1 + 3) / 2 = 2, and adding at full weight gives 1 + 3
    /// = 4. The top clip has no leg track, so the leg must stay at 1 even under a full replacing
    /// layer.
    /// </summary>
    [Theory]
    //          additive, weight, arm
    [InlineData(false, 1f, 3f)]
    [InlineData(false, 0.5f, 2f)]
    [InlineData(true, 1f, 4f)]
    [InlineData(true, 0f, 1f)]
    public void ALayerActsOnlyWhereItHasTracks(bool additive, float weight, float arm)
    {
        var both = new AnimationClip("both", AnimationTrack.Position("arm", (0f, Vector3.Up)),
            AnimationTrack.Position("leg", (0f, Vector3.Up)));
        var animator = Figure(
            new AnimatorLayer(new AnimatorState("Base", both)),
            new AnimatorLayer(new AnimatorState("Top", Rise("arm", 3f))) { Additive = additive, Weight = weight });
        m_World.Run(1.5f);
        Assert.Equal(arm, Height(animator, "arm"), 1e-3f);
        Assert.Equal(1f, Height(animator, "leg"));
    }

    /// <summary>
    /// Stops at 0, 1 and 3 hold the heights 0, 2 and 6. The value 2 lies midway between the last
    /// two stops and gives 4. Values outside the stops take the nearest end, so -1 gives 0 and 9
    /// gives 6.
    /// </summary>
    [Theory]
    [InlineData(-1f, 0f)]
    [InlineData(0.5f, 1f)]
    [InlineData(2f, 4f)]
    [InlineData(9f, 6f)]
    public void ABlendMixesTheTwoStopsBesideItsValue(float x, float expected)
    {
        var blend = new LineBlend("X", (0f, Hold("arm", 0f)), (1f, Hold("arm", 2f)), (3f, Hold("arm", 6f)));
        var animator = Figure(new AnimatorLayer(new AnimatorState("Move", blend)));
        animator.SetFloat(s_X, x);
        m_World.RunFrames();
        Assert.Equal(expected, Height(animator, "arm"), 1e-3f);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(1f)]
    [InlineData(3f)]
    public void GaitsCarryTheFigureAtTheBlendedSpeedWhateverTheLengthOfTheIdleClip(float speed)
    {
        // Travelling takes a velocity per second, not a distance per round: the 0.5 s clip must
        // carry the figure 6 units in 2 s, not 12. The 4 s standing clip has no travel, and its
        // length must not slow the mix, so a value of 0.5 still covers 1 unit in 2 s.
        var gait = new LineBlend("X",
            (0f, Rise("leg", 0f, seconds: 4f)),
            (1f, Rise("leg", 1f).Travelling(Vector3.Forward)),
            (3f, Rise("leg", 1f, seconds: 0.5f).Travelling(Vector3.Forward * 3f)));
        var animator = Figure(new AnimatorLayer(new AnimatorState("Move", gait) { Loops = true }));
        animator.AppliesRootMotion = true;
        // A quarter turn points the figure's forward along world X, so the distance is read there.
        // Root motion that ignored the figure's rotation would leave X at 0.
        animator.Transform.Angles = new(0f, 90f, 0f);
        animator.SetFloat(s_X, speed);
        m_World.Run(2f);
        Assert.Equal(2f * speed, animator.Transform.Position.X, 1e-3f);
    }

    /// <summary>
    /// At speed 2, 0.9 s of world time is 1.8 s of clip time. That passes 0, 0.55, 1 (the start of
    /// the second round) and 1.55, hence four calls. The event at 0 must be raised at the very
    /// start as well as after the wrap.
    /// </summary>
    [Fact]
    public void EventsComeOnceInEachRoundAtTheAnimatorsSpeed()
    {
        var heard = new List<string>();
        var animator = Figure(new AnimatorLayer(new AnimatorState("Walk", Rise("leg", 1f))
        {
            Loops = true,
            Events = [(0f, _ => heard.Add("left")), (0.55f, _ => heard.Add("right"))],
        }));
        animator.Speed = 2f;
        m_World.Run(0.9f);
        Assert.Equal(["left", "right", "left", "right"], heard);
    }

    /// <summary>
    /// Both events are due at the same moment and the throwing one is listed first, so the second
    /// is heard only if the exception is caught for each event. The world collects the error, and
    /// TakeErrors hands it over.
    /// </summary>
    [Fact]
    public void AnEventThatThrowsStopsNoOther()
    {
        var heard = false;
        Figure(new AnimatorLayer(new AnimatorState("Reload", Rise("arm", 1f))
        {
            Events = [(0f, _ => throw new InvalidOperationException("No magazine.")), (0f, _ => heard = true)],
        }));
        m_World.RunFrames();
        Assert.Single(m_World.TakeErrors());
        Assert.True(heard);
    }

    /// <summary>
    /// At run time an unknown name has no effect: the float reads 0 and the current state stays. A
    /// transition to a missing state is an error in the graph itself and must throw while the
    /// figure is set up.
    /// </summary>
    [Fact]
    public void UnknownNamesAreIgnoredInPlayAndRefusedInAGraph()
    {
        var animator = Figure(new AnimatorLayer(new AnimatorState("Only")));
        animator.SetFloat(NameHash.Of("Nope"), 1f);
        animator.Play("Nope");
        Assert.Equal((0f, "Only"), (animator.GetFloat(NameHash.Of("Nope")), animator.Current().Name));
        Assert.Throws<ArgumentException>(() =>
            Figure(new AnimatorLayer(new AnimatorState("A") { Transitions = [new("Nope", 0f)] })));
    }

    [Fact]
    public void ACopyMovesItsOwnBonesAndAnObjectPutAwayStartsOver()
    {
        var original = Figure(new AnimatorLayer(new("Low", Hold("arm", 0f)), new("High", Hold("arm", 2f))));
        // The copy must bind to its own children. If it kept the bones of the original, playing
        // High would lift the wrong arm.
        var copy = original.Object.Spawn().Require<Animator>();
        copy.Play("High");
        m_World.RunFrames();
        Assert.Equal((0f, 2f), (Height(original, "arm"), Height(copy, "arm")));

        // Switching the object off and on discards the state being played and returns to the first
        // state of the layer.
        copy.Object.Active = false;
        copy.Object.Active = true;
        Assert.Equal("Low", copy.Current().Name);
    }

    /// <summary>
    /// At speed 100 the 1 s clip is over in 0.01 s, so its events can fall into one frame and must
    /// still come in time order. Starting at 0.6 skips the two earlier events, and playing
    /// backwards from 1 reverses the order, with the event at the starting point included.
    /// </summary>
    [Theory]
    [InlineData(1f, 0f, "start middle end")]
    [InlineData(100f, 0f, "start middle end")]
    [InlineData(1f, 0.6f, "end")]
    [InlineData(-1f, 1f, "end middle start")]
    public void AClipPlayerRaisesEachEventOnItsWayOnce(float speed, float from, string raised)
    {
        using var world = new TestWorld();
        var slide = AnimationTrack.Position("", (0f, Vector3.Zero), (1f, Vector3.Up));
        var player = world.Add(new ClipPlayer(new("slide", slide), new("other", slide)));
        List<string> heard = [];
        foreach (var (name, seconds) in new[] { ("start", 0f), ("middle", 0.5f), ("end", 1f) })
            player.EventAt("slide", seconds).Add(() => heard.Add(name));
        // This event belongs to a clip that isn't played. It must stay silent although the clip
        // being played passes the same time.
        player.EventAt("other", 0.7f).Add(() => heard.Add("other"));

        player.Play("slide", speed, from);
        world.Run(2f);

        Assert.Equal(raised, string.Join(' ', heard));
    }

    [Fact]
    public void AClipPlayerPlaysBackwardsAndStopsAtTheStart()
    {
        var player = new ClipPlayer(Rise("arm", 2f));
        m_World.Add(new SceneObject("Door", components: [player], children: [new("arm")]));
        // At speed -2, 0.25 s takes the clip from 1 s back to 0.5 s, which is height 1. The next
        // second would lead below zero, so the player stops at 0 and IsPlaying turns false.
        player.Play("rise", speed: -2f, fromSeconds: 1f);
        m_World.Run(0.25f);
        Assert.Equal(1f, Height(player, "arm"), 1e-3f);
        m_World.Run(1f);
        Assert.Equal((0f, false), (Height(player, "arm"), player.IsPlaying));
    }

    /// <summary>
    /// A single key makes the pose constant, so a height between those of two such clips can only
    /// come from blending.
    /// </summary>
    private static AnimationClip Hold(string bone, float height) =>
        new("hold", AnimationTrack.Position(bone, (0f, Vector3.Up * height)));

    /// <summary>
    /// Two keys give a straight climb, and past the last one the height stays. The clip name is
    /// what ClipPlayer.Play looks up, so it must stay "rise".
    /// </summary>
    private static AnimationClip Rise(string bone, float height, float seconds = 1f) =>
        new("rise", AnimationTrack.Position(bone, (0f, Vector3.Zero), (seconds, Vector3.Up * height)));

    private static float Height(Component figure, string bone) => figure.RequireChild(bone).Transform.LocalPosition.Y;

    /// <summary>
    /// The names of the children are what the clip tracks bind to. Adding the object to m_World is
    /// what lets Run advance the animator.
    /// </summary>
    private Animator Figure(params AnimatorLayer[] layers)
    {
        var animator = new Animator(new([AnimatorParameter.Trigger("Go"), AnimatorParameter.Float("X")], layers));
        m_World.Add(new SceneObject("Figure", components: [animator], children: [new("arm"), new("leg")]));
        return animator;
    }
}
