/*
 * Checks a guard camera's sight, choice of target, states, sweep, death and loading. Camera builds
 * one with known limits and lets a test change its settings before it enters the world, and Target
 * adds a small sphere on the AiVisibility layer for it to find. The tests then run the world and
 * read the camera's state, rotation, target or sounds. AssertNext waits for the next change of
 * state and times it, so whatever causes the change has to be done before the call.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Shooter.AiSeeker.State;

namespace Vantrel.Tests;

/// <summary>A camera whose head is at the origin and looks along z, with limits of 30 to the left and 60 to the right.</summary>
public sealed class CameraSeekerTests : IDisposable
{
    private readonly TestWorld m_World = new() { FrameTime = 0.02f };

    public void Dispose() => m_World.Dispose();

    [Theory]
    //         yaw  pitch  metres
    [InlineData(-29, 0, 5, true)]
    [InlineData(-31, 0, 5, false)]
    [InlineData(59, 0, 5, true)]
    [InlineData(61, 0, 5, false)]
    [InlineData(0, -39, 5, true)]
    [InlineData(0, -41, 5, false)]
    [InlineData(0, 19, 5, true)]
    [InlineData(0, 21, 5, false)]
    [InlineData(0, 0, 10.2f, true)] // its near side is within the range
    [InlineData(0, 0, 10.3f, false)]
    [InlineData(180, 0, 5, false)]
    public void SeesWhatIsInRangeAndBetweenItsFourPlanes(float yaw, float pitch, float metres, bool seen)
    {
        var camera = Camera();
        // Negative pitch is down here, while FromAngles takes down as positive, hence the sign.
        // With a radius of 0.25 the near side lies at 9.95 m for a distance of 10.2 and at 10.05 m
        // for 10.3, so the range ends between the two.
        Target("A", Quaternion.FromAngles(-pitch, yaw, 0f) * Vector3.Forward * metres);

        m_World.RunSteps(2);

        Assert.Equal(seen ? Suspicious : Idle, camera.state);
    }

    [Theory]
    [InlineData("A", "B", false, "near")]
    [InlineData("B", "a", false, "far")] // by name, and through the one that stands in front
    [InlineData("A", "A", false, "near")]
    [InlineData("B", "A", true, null)]
    public void FollowsTheFirstByNameThenTheNearerAndNobodyBehindAWall(string near, string far, bool wall, string? followed)
    {
        var camera = Camera();
        // The far target is created first, so the order of creation cannot be what picks the
        // nearer of two equal names. Case does not count: a comes before B.
        Dictionary<Transform, string> places =
            new() { [Target(far, new(0, 0, 8))] = "far", [Target(near, new(0, 0, 4))] = "near" };
        if (wall)
            m_World.Add(Blocks.Block(new(0, -2, 2), new(4, 4, 0.2f), Color.White));

        m_World.RunSteps(2);

        Assert.Equal(followed, camera.currentTarget is { } target ? places[target] : null);
    }

    [Fact]
    public void GoesThroughAllFiveStatesInTheirTimes()
    {
        var camera = Camera();
        List<string> heard = [];
        // Notes the green part of the light during the event, so the colour has to be set by the
        // time the handlers run.
        camera.onStateChanged += (from, to) => heard.Add($"{from}>{to} {camera.m_CameraLight.Color.G:F1}");
        // 45 degrees to the right and about 25 down, inside the limits.
        var target = Target("A", new(3, -2, 3));
        AssertNext(camera, Suspicious, after: 0f);
        AssertNext(camera, Engaged, after: 2f);
        Assert.True(Vector3.Angle(camera.m_LookTransform.Forward, target.Position) < 0.1f);

        // Losing the target and finding it again act at once, and from Hunting the camera goes
        // straight to Engaged, without the 2 s of suspicion.
        target.Object.Active = false;
        AssertNext(camera, Hunting, after: 0f);
        target.Object.Active = true;
        AssertNext(camera, Engaged, after: 0f);
        target.Object.Active = false;
        AssertNext(camera, Hunting, after: 0f);
        AssertNext(camera, Idle, after: 10f);
        Assert.False(camera.Require<SeekerSignals>().m_Alarm.IsPlaying);

        // Setting the state it already has must not raise the event; the list below has no entry
        // for it.
        camera.state = Idle;
        camera.GetInChildren<IDamageHandler>()!.AddDamage(50f);
        m_World.Run(1f);
        // Health given after death is counted, up to 20, but does not bring the camera back to
        // life. The second before it lets the head sink to its lower limit of -40.
        camera.AddHealth(20f);

        Assert.Equal(["Idle>Suspicious 0.9", "Suspicious>Engaged 0.0", "Engaged>Hunting 0.9", "Hunting>Engaged 0.0",
            "Engaged>Hunting 0.9", "Hunting>Idle 1.0", "Idle>Dead 1.0"], heard);
        Assert.Equal((false, false, -40f, 20f),
            (camera.isAlive, camera.Enabled || camera.m_CameraLight.IsRunning, camera.currentRotation.Y, camera.health));
        // The alarm is started once, although the camera engages twice.
        Assert.Equal(["camera-beep", "camera-alert", "alarm", "camera-alert", "power-down"],
            m_World.Sounds.Select(Path.GetFileName).Where(sound => sound != "camera-servo"));
    }

    [Fact]
    public void SweepsWithAPauseAtEachEndAlsoAfterItWasPutAway()
    {
        // -80 lies beyond the left limit, so that end of the sweep is at -30.
        var camera = Camera(seeker => seeker.m_IdleRotations = [new(-80f, 0f), new(60f, 0f)]);
        m_World.RunSteps();
        camera.Object.Active = false;
        camera.Object.Active = true;

        // The times add up to 1.9, 3.0, 4.1, 5.9 and 7.0 s. They fit a rest of about 2 s at each
        // end and about 2 s for the 90 degrees between: halfway at 3.0 s, still at 60 from 4.1 to
        // 5.9 s, halfway back at 7.0 s.
        foreach (var (seconds, yaw) in new[] { (1.9f, -30f), (1.1f, 15f), (1.1f, 60f), (1.8f, 60f), (1.1f, 15f) })
        {
            m_World.Run(seconds);
            Assert.Equal(yaw, camera.currentRotation.X, tolerance: 3f);
        }
    }

    [Fact]
    public void WithoutHealthItDiesInItsFirstFrame()
    {
        // The health is 0 before the camera enters the world, so no damage is there to trigger the
        // death and the first frame has to notice it.
        var camera = Camera(seeker => seeker.m_StartingHealth = 0f);

        m_World.RunFrames();

        Assert.Equal((Dead, 0f), (camera.state, camera.normalisedHealth));
    }

    [Theory]
    [InlineData(1, 20f)]
    [InlineData(2, -20f)]
    [InlineData(-1, -20f)]
    public void ALoadedIdleIndexBeyondTheListIsTheFirst(int index, float yaw)
    {
        var camera = Camera(seeker => seeker.m_IdleRotations = [new(-20f, 0f), new(20f, 0f)]);
        // From the middle either end is a turn of 20 degrees, so a camera that stays put fails in
        // each row.
        camera.currentRotation = Vector2.Zero;
        // Lets the camera start up before the load, so that its own start does not come after the
        // loaded index.
        m_World.RunFrames();

        camera.ReadProperties(SaveData.Write(writer => writer.WriteValue("idleTarget", index)),
            camera.Require<TolvSerializedGameObject>());
        m_World.Run(1f);

        Assert.Equal(yaw, camera.currentRotation.X);
    }

    private CameraSeeker Camera(Action<CameraSeeker>? change = null)
    {
        // Mounted 0.33 m up, which brings the head to the origin. A single idle rotation, straight
        // ahead, keeps it from sweeping unless a test sets others.
        var seeker = Seekers.Camera(Vector3.Up * 0.33f, yaw: 0f).Require<CameraSeeker>();
        (seeker.m_MinAngles, seeker.m_MaxAngles, seeker.m_IdleRotations) = (new(-30f, -40f), new(60f, 20f), [Vector2.Zero]);
        change?.Invoke(seeker);
        m_World.Add(seeker.Object);
        return seeker;
    }

    private Transform Target(string name, Vector3 at) =>
        m_World.Add(new SceneObject(name, at, components: [new SphereCollider { Radius = 0.25f }])
        {
            Layer = PhysicsFilter.LayerIndex.AiVisibility,
        }).Transform;

    private void AssertNext(CameraSeeker camera, AiSeeker.State next, float after)
    {
        var (from, start) = (camera.state, Clock.Time);
        m_World.RunUntil(() => camera.state != from);
        Assert.Equal(next, camera.state);
        // Allows for two frames of 0.02 s and a little rounding.
        Assert.Equal(after, Clock.Time - start, tolerance: 0.045f);
    }
}
