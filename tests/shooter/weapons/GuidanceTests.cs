/*
 * Flies guided projectiles step by step and asks trackers and targeting systems where they point.
 * Launch builds a missile from a motor and perhaps a tracker and fires it, with m_Hits noting its
 * impacts; Missile builds one unfired, to be filled from a save. For the systems on a weapon,
 * Register hangs a fresh tracker on them and Seen reads its position, or null when it has no
 * target. Systems refresh their trackers as the world runs, some only at intervals, so the step
 * counts between a change and its check are part of what is tested.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>Missiles: their motors and trackers, and the parts of a weapon that steer them.</summary>
public sealed class GuidanceTests : Gunsmith
{
    /// <summary>
    /// Wide enough to catch a ray along z and 1 m thick, so its near face lies half a metre before
    /// its centre: a centre at 10.5 gives a hit at 10.
    /// </summary>
    private static readonly Vector3 s_Wall = new(100f, 100f, 1f);

    private readonly Hits m_Hits = new();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASteadyMissileFliesStraightThenTurnsEverFaster(bool withBody)
    {
        var tracker = new TargetingSystemTracker();
        Component[] body = withBody ? [new Body { IsKinematic = true }] : [];
        var missile = Launch([new SimpleSteeringMotor(), tracker, .. body]);
        World.RunSteps(49);
        // At 10 m/s, 10 m takes 50 steps of 0.02 s, one more than were run, so the launch accounts
        // for a step of its own. Until now the tracker has no target and the missile flies
        // straight.
        Assert.Equal((Vector3.Forward, 10f), (missile.Transform.Forward, MathF.Round(missile.distanceTravelled, 3)));

        // So far to the side that the missile's own movement hardly changes the direction to it,
        // which keeps the expected angle simple.
        tracker.SetTargetPosition(Vector3.Right * 1000f);
        World.RunSteps(10 + (withBody ? 1 : 0)); // a body is drawn a step late
        Assert.Equal(17.1f, Vector3.Angle(Vector3.Forward, missile.Transform.Forward), 0.01f); // 0.2 s at 30 + 50 * 1.11
        // Ten steps can add at most 2 m to the 10 m already flown, and the turn costs a little of
        // that.
        Assert.InRange(missile.Transform.Position.Z, 11.7f, 12f);
    }

    [Theory]
    [InlineData(false, 15f)]
    [InlineData(true, 25f)]
    public void ADrunkMissileWeavesWithinItsSpeedsAndStillArrives(bool variesSpeed, float fastest)
    {
        var target = Target(new(10f, 0f, 60f), new(2f));
        var tracker = new TargetingSystemTracker();
        tracker.SetTargetCollider(target.Require<Collider>());
        var missile = Launch([new DrunkMissileMotor { m_VarySpeed = variesSpeed, m_TurnRate = 240f }, tracker], speed: 15f);
        List<(float Speed, float Off, float Distance)> steps = [];
        // Runs until the first hit; the cap of 500 steps, or 10 s, ends the loop if the missile
        // never arrives.
        while (m_Hits.All.Count == 0 && steps.Count < 500)
        {
            var before = missile.distanceTravelled;
            World.RunSteps();
            var way = target.Transform.Position - missile.Transform.Position;
            // Multiplying the distance of one step by 50 steps per second gives the speed. The
            // angle is how far the nose points away from the target.
            steps.Add(((missile.distanceTravelled - before) * 50f, Vector3.Angle(way, missile.Transform.Forward), way.Length()));
        }

        Assert.Equal(target, m_Hits.All.Single().Collider.Object);
        // The last step is left out because the hit cuts it short and would look like a drop in
        // speed.
        Assert.InRange(steps[..^1].Min(step => step.Speed), 14.99f, fastest);
        Assert.Equal(fastest, steps.Max(step => step.Speed), 0.05f);
        // After the first second the nose must still stray by more than 10 degrees at times, or
        // the missile would not be weaving. Within 4 m of the target the weave has to be gone,
        // below 1 degree, for it to hit.
        Assert.True(steps.Skip(50).Max(step => step.Off) > 10f);
        Assert.True(steps.Where(step => step.Distance < 4f).Max(step => step.Off) < 1f);
    }

    [Fact]
    public void WithoutATargetADrunkMissileKeepsToItsLineAlsoAfterALoadOrATeleport()
    {
        // A function, because each missile needs component instances of its own.
        static Component[] Parts() => [new DrunkMissileMotor { m_MaxDeviation = 5f }];
        var (saved, loaded) = (Launch(Parts(), from: Vector3.Right * 100f, withEffect: false), Missile(Parts()));
        World.RunSteps(1);
        SaveData.CopyTree(saved.Object, loaded.Object);
        World.Run(2f);
        // The second missile was never fired: its line at x = 100 and its motion come from the
        // save alone.
        Assert.All([saved, loaded], missile => Assert.InRange(missile.Transform.Position.X, 96f, 104f));
        // About 2 s of flight for 30 to 41 m means 15 to 20 m/s, more than the launch speed of 10,
        // so the motor sets its own speed.
        Assert.InRange(loaded.Transform.Position.Z, 30f, 41f);

        // The teleport also turns the missile round. It has to take the new heading as its line at
        // once and not steer back to the old one.
        saved.Teleport(Vector3.Zero, Quaternion.FromAngles(0f, 180f, 0f));
        World.RunSteps();
        Assert.InRange(Vector3.Angle(Vector3.Back, saved.Transform.Forward), 0f, 8f);
    }

    [Fact]
    public void AMissileThatWasSavedAfterItsHitDoesNotHitAgain()
    {
        Target(Vector3.Forward * 2f, s_Wall);
        var (saved, hits) = (Launch([new SimpleSteeringMotor()], withEffect: false), 0);
        // The wall's face is 1.5 m away and reached after 0.15 s, so the missile has hit by the
        // time it is saved.
        World.Run(0.3f);
        var loaded = Missile([new SimpleSteeringMotor()]);
        loaded.onHit += () => hits++;
        SaveData.CopyTree(saved.Object, loaded.Object);
        // The loaded missile must end without reporting a hit, although it was never fired itself.
        World.RunSteps(2);

        Assert.Equal((0, true), (hits, loaded.IsDestroyed));
    }

    [Fact]
    public void WithoutAMotorItSaysSoAndIsGone()
    {
        var missile = Launch([]);
        World.RunSteps(2);

        Assert.Equal(["Guided projectile does not have a drive system component attached."], World.TakeErrors());
        Assert.True(missile.IsDestroyed);
    }

    [Fact]
    public void ThePlayerIsTrackedAfterTheDelayAndNotInHisNextLife()
    {
        // Made while there is no player yet; even without a delay it finds none later, until it is
        // loaded from a save.
        var early = World.Add(new PlayerTracker { m_TrackingDelay = 0f });
        Wielded();
        var tracker = World.Add(new PlayerTracker { m_TrackingDelay = 0.05f });
        // No frame runs between the questions, so the delay advances by a step with each one: 0.02
        // and 0.04 s are below 0.05, and the third question, at 0.06 s, gets an answer.
        Assert.Equal([null, null], new[] { Seen(tracker), Seen(tracker) });
        var body = World.Player.motionController!.characterController;
        // The aim point is the middle of the body, half its height above the feet.
        Assert.Equal(body.Transform.Position + Vector3.Up * body.height / 2f, Seen(tracker));
        Assert.Null(Seen(early));

        // The loaded tracker picks up the player who spawns next, while the one it was copied from
        // stays with the first player and loses its target.
        SaveData.Copy(tracker, early);
        World.SpawnPlayer();
        Assert.Equal((false, true), (Seen(tracker) != null, Seen(early) != null));
    }

    [Theory]
    [InlineData("AI", 8f)]
    [InlineData(" ", 3f)]
    public void TheNearestWithTheTagIsTrackedAndANearerOneFoundLater(string tag, float nearest)
    {
        Target(Vector3.Forward * 3f);
        // Both cubes get the tag. The nearer one at 3 m has none, so it is taken only when the tag
        // is blank.
        Target(Vector3.Forward * 8f).Tag = Target(Vector3.Forward * 20f).Tag = "AI";
        var tracker = World.Add(new NearestObjectWithTagTracker { m_DetectionTag = tag, m_DetectionLayers = ~0 });
        Assert.Equal(Vector3.Forward * nearest, Seen(tracker));

        Target(Vector3.Back * 2f).Tag = "AI";
        var asked = Enumerable.Range(0, 30).Select(_ => Seen(tracker)).ToList();
        // Searching is costly enough to be spaced out: the nearer cube is noticed at the 25th or
        // 26th further question, about half a second at one per step.
        Assert.InRange(asked.IndexOf(Vector3.Back * 2f), 24, 25);
    }

    /// <summary>
    /// The target moves to (1, 2, 3) and turns 90 degrees to the right. A world offset of one
    /// forward still adds to z and gives (1, 2, 4); an offset of its own turns with it, adds to x
    /// and gives (2, 2, 3).
    /// </summary>
    [Theory]
    [InlineData("collider", 1f, 2f, 3f)]
    [InlineData("transform", 1f, 2f, 3f)]
    [InlineData("world offset", 1f, 2f, 4f)]
    [InlineData("own offset", 2f, 2f, 3f)]
    public void ATrackerFollowsWhatItIsGivenUntilThatIsDestroyed(string kind, float x, float y, float z)
    {
        var (target, tracker) = (Target(default), World.Add(new TargetingSystemTracker()));
        if (kind == "collider")
            tracker.SetTargetCollider(target.Require<Collider>());
        else if (kind == "transform")
            tracker.SetTargetTransform(target.Transform);
        else
            tracker.SetTargetTransform(target.Transform, Vector3.Forward, worldOffset: kind == "world offset");
        target.Transform.SetPose(new(1f, 2f, 3f), Quaternion.FromAngles(0f, 90f, 0f));
        Assert.InRange(Vector3.Distance(new(x, y, z), Seen(tracker)!.Value), 0f, 0.001f);

        target.DestroyNow();
        Assert.Null(Seen(tracker));
        // Of the four kinds, only the plain transform writes to the log, and it writes both lines.
        Assert.Equal(kind == "transform" ? ["Target transform", "Target transform failed"] : [], World.Logged);
    }

    [Fact]
    public void MissilesFollowTheLasersDotEveryTenSteps()
    {
        var wall = Target(Vector3.Forward * 10.5f, s_Wall);
        var system = new LaserTargetingSystem();
        Gun(new WieldableLaserPointer { m_StartOn = true }, system);
        var tracker = Register(system);
        Assert.Equal(10f, Seen(tracker)!.Value.Z, 0.01f);

        wall.Active = false;
        // The tracker keeps the old dot for ten steps after the wall has gone and loses it in the
        // next. Finding the dot again also takes no more than ten.
        World.RunSteps(10);
        Assert.True(tracker.hasTarget);
        World.RunSteps();
        Assert.False(tracker.hasTarget);
        wall.Active = true;
        World.RunSteps(10);
        Assert.True(tracker.hasTarget);
    }

    [Theory]
    [InlineData(false, 10f)]
    [InlineData(true, 20f)]
    public void TheAimPointIsTakenOnceAnIntervalAndFollowedIfContinuous(bool continuous, float later)
    {
        var wall = Target(Vector3.Forward * 10.5f, s_Wall);
        var system = new RaycastTargetingSystem { m_Continuous = continuous };
        Gun(system);
        var first = Register(system);
        wall.Transform.Position += Vector3.Forward * 10f;
        World.Run(0.9f);
        // The wall's face is at 20 by now, but within the interval even a newly registered tracker
        // gets the old point at 10.
        Assert.Equal((10f, 10f), (Seen(first)?.Z, Seen(Register(system))?.Z));

        // The interval ends in this run, so a continuous system can see the moved wall before it
        // disappears.
        World.Run(0.2f);
        wall.Active = false; // a miss leaves them on the last point, and gives a new one none
        World.Run(1.1f);
        Assert.Equal((later, null), (Seen(first)?.Z, Seen(Register(system))));
    }

    [Fact]
    public void ALoadedWeaponLetsGoOfAMissileWhoseFlightEnds()
    {
        Target(Vector3.Forward * 10.5f, s_Wall);
        var (system, tracker) =
            (new RaycastTargetingSystem { m_Continuous = true, m_MinInterval = 0f }, new TargetingSystemTracker());
        Gun(system, tracker);
        system.RegisterTracker(tracker);
        // The system is loaded from its own save. The tracker is then cleared, so a target two
        // steps later shows that the registration survived the load.
        SaveData.Copy(system, system);
        tracker.ClearTarget();
        World.RunSteps(2);
        Assert.True(tracker.hasTarget);

        // Disabling the tracker stands for the end of a flight. Enabled again, it must get no
        // target, since the system has dropped it.
        tracker.Enabled = false;
        tracker.Enabled = true;
        World.RunSteps(2);
        Assert.False(tracker.hasTarget);
    }

    /// <summary>
    /// The steps are those after which the tag is lost. With a lifetime of 0.99 s, 49 steps make
    /// 0.98 s and keep it, while the 50th makes 1 s.
    /// </summary>
    [Theory]
    [InlineData("hidden", 1)]
    [InlineData("lifetime", 50)]
    [InlineData("wrong tag", 1)]
    public void ATagLeadsMissilesToItsSpotUntilItIsLost(string end, int steps)
    {
        var target = Target(Vector3.Forward * 5f);
        target.Tag = end == "wrong tag" ? "" : "AI";
        var effect =
            new TargetTrackingAmmoEffect { m_SecondaryEffect = m_Hits, m_ValidObjectTags = "AI", m_TrackerLifetime = 0.99f };
        var (shooter, told) = (Gun(new HitscanShooter(), effect).shooter!, "");
        effect.m_OnTargetTagged.Add(() => told += "tagged ");
        effect.m_OnTargetLost.Add(() => told += "lost");
        shooter.Shoot(1f, effect);
        // The shot hits the near face at z = 4.5. Half a turn carries that spot to 5.5, so the tag
        // has to be kept in the target's own space.
        target.Transform.Angles = Vector3.Up * 180f;
        var tracker = Register(effect);
        // The secondary effect gets the hit in each case, also when the tag is wrong and nothing
        // is tracked.
        Assert.Equal((1, end == "wrong tag" ? null : 5.5f), (m_Hits.All.Count, Seen(tracker)?.Z));

        target.Active = end != "hidden";
        World.RunSteps(steps - 1);
        Assert.DoesNotContain("lost", told);
        // With a wrong tag the loss is reported without a "tagged" before it.
        World.RunSteps();
        Assert.Equal((end == "wrong tag" ? "lost" : "tagged lost", false), (told, tracker.hasTarget));
    }

    [Fact]
    public void PuttingTheWeaponAwayForgetsTheTagAndTheNextStillRunsOut()
    {
        Target(Vector3.Forward * 5f);
        var effect = new TargetTrackingAmmoEffect { m_TrackerLifetime = 1f };
        var gun = Gun(new HitscanShooter(), effect);
        gun.shooter!.Shoot(1f, effect);
        Register(effect);
        // Hiding and showing the gun again is putting it away and drawing it.
        gun.Object.Hidden().Active = true;
        Assert.Null(effect.trackedTransform);

        gun.shooter.Shoot(1f, effect);
        var tracker = Register(effect);
        // The second tag has a full lifetime of 1 s. Its end shows that the countdown starts anew
        // after the first was cut off.
        World.Run(1.1f);
        Assert.False(tracker.hasTarget);
    }

    /// <summary>
    /// Turns the tracker's answer into a nullable value. Asking is not free of effects: some
    /// trackers count their delay or search interval by it.
    /// </summary>
    private static Vector3? Seen(IGuidedProjectileTargetTracker tracker) => tracker.GetTargetPosition(out var at) ? at : null;

    private TargetingSystemTracker Register(ITargetingSystem system)
    {
        var tracker = World.Add(new TargetingSystemTracker());
        system.RegisterTracker(tracker);
        return tracker;
    }

    /// <summary>
    /// The parts go on the same object as the projectile, which looks there for its motor. It is
    /// not fired here.
    /// </summary>
    private GuidedBallisticProjectile Missile(Component[] parts) =>
        World.Add(new SceneObject("Missile", components: [new GuidedBallisticProjectile(), .. parts]))
            .Require<GuidedBallisticProjectile>();

    private GuidedBallisticProjectile Launch(Component[] parts, float speed = 10f, Vector3 from = default, bool withEffect = true)
    {
        var missile = Missile(parts);
        // The layer mask of ~0 lets the missile hit any layer. Without an effect, impacts leave no
        // trace in m_Hits.
        missile.Fire(from, Vector3.Forward * speed, gravity: 9.8f, withEffect ? m_Hits : null, null, ~0);
        return missile;
    }
}
