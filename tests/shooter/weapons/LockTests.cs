/*
 * Holds, releases and interrupts two lock-on triggers and checks which targets are locked, when,
 * and which shots follow. Arm puts the trigger in a player's hands and attaches handlers that
 * write locks and breaks to m_Told and shots to m_Shots. Step alone advances m_Step, so time must
 * pass through it for the recorded steps to be right. Enemies have to be placed before the press
 * or step that is to find them, 20 m away at a given angle from the line of sight.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>The two triggers that lock on, in the hands of a player who looks along z.</summary>
public sealed class LockTests : Gunsmith
{
    private readonly List<string> m_Told = [];
    private readonly List<(int Step, string Target)> m_Shots = [];
    /// <summary>
    /// Counts the steps made through Step; the frames that run while the weapon is set up are not
    /// in it.
    /// </summary>
    private int m_Step;

    /// <summary>
    /// A lock of 2 s needs 100 steps of 0.02 s: 98 are too few and 101 are enough. Both rows tell
    /// the same story of locks, so the log does not show whether a lock was whole; only the shot
    /// does.
    /// </summary>
    [Theory]
    [InlineData(98, "")]
    [InlineData(101, "Near")]
    public void OneLockTakesTwoSecondsAndOnlyAWholeOneFires(int held, string fired)
    {
        Enemy("Near", degrees: 2f);
        Enemy("Off", degrees: -4f);
        var trigger = Arm(new TargetLockTrigger());
        trigger.Press();
        Step(held);
        trigger.Release();
        Step(1);

        Assert.Equal(fired, string.Concat(m_Shots.Select(shot => shot.Target)));
        Assert.Equal(["partial Near", "broken Near"], m_Told);
    }

    [Theory]
    [InlineData("cone", "Near")]
    [InlineData("range", null)]
    [InlineData("destroyed", null)]
    public void ALockStopsBuildingWhenItsTargetLeaves(string how, string? kept)
    {
        var enemy = Enemy("Near", degrees: 0f);
        var (trigger, place) = (Arm(new TargetLockTrigger()), enemy.Transform.Position);
        trigger.Press();
        Step(50);
        Assert.Equal(0.5f, trigger.lockStrength, 0.001f);

        // Three metres aside at 20 m is about 8.5 degrees, out of the cone but within range; 200 m
        // ahead is still central but too far.
        enemy.Transform.Position += how == "cone" ? Vector3.Right * 3f : Vector3.Forward * 200f;
        if (how == "destroyed")
            enemy.DestroyNow();
        Step(1);
        enemy.Transform.Position = place;
        Step(10);
        Assert.Equal(kept, trigger.currentTarget?.Object.Name);
        // At 0.01 a step, a target back in the cone is locked anew from 0 and reaches 0.1 in ten
        // steps. One that was out of range is not taken again, and a destroyed one leaves the
        // strength at 0.5 without a target.
        Assert.Equal(how switch { "cone" => 0.1f, "range" => 0f, _ => 0.5f }, trigger.lockStrength, 0.001f);
    }

    [Fact]
    public void PressingInEveryFrameNeverLocksAndNoLockTimeLocksAtOnce()
    {
        Enemy("Near", degrees: 0f);
        var trigger = Arm(new TargetLockTrigger { m_LockOnTime = 0.1f });
        for (var i = 0; i < 20; i++)
        {
            // Each press restarts the lock. One step of 0.02 s out of 0.1 s gives 0.2, and 20
            // rounds must not add up to more.
            trigger.Press();
            Step(1);
        }

        Assert.Equal(0.2f, trigger.lockStrength, 0.001f);
        trigger.m_LockOnTime = 0f;
        Step(1);
        Assert.Equal(1f, trigger.lockStrength);
    }

    [Theory]
    [InlineData("AI", "wall", true, "Off")]
    [InlineData("AI", "wall", false, "Near")]
    [InlineData("AI", "own shield", true, "Near")]
    [InlineData("", "none", true, "Untagged")]
    public void TheMostCentralVisibleTargetWithTheTagIsTaken(string tag, string cover, bool needsSight, string taken)
    {
        var near = Enemy("Near", degrees: 2f);
        Enemy("Off", degrees: -4f);
        Enemy("Untagged", degrees: 0f).Tag = "";
        // The cover stands a metre before Near and hides it, but not Off on the other side. As a
        // child of Near it belongs to the target and does not block the view.
        if (cover != "none")
            Target(near.Transform.Position + Vector3.Back, new(0.5f))
                .Transform.SetParent(cover == "wall" ? null : near.Transform);
        var trigger = Arm(new TargetLockTrigger { m_DetectionTag = tag, m_RequireLineOfSight = needsSight });
        trigger.Press();

        Assert.Equal(taken, trigger.currentTarget?.Object.Name);
    }

    /// <summary>
    /// The targets come in order of their angle: A at 1, B at 20 and C at 30 degrees, 51 steps
    /// apart. Outside, at 40, is never taken, and a magazine of 2 ends the locking after two.
    /// </summary>
    [Theory]
    [InlineData(6, "1 52 103", "A B C")]
    [InlineData(2, "1 52", "A B")]
    public void ManyLocksComeOneByOneAndAreFiredInTheirOrder(int magazine, string lockedAt, string fired)
    {
        Crowd();
        List<int> steps = [];
        var trigger = Arm(new MultiTargetLockTrigger(), new PassthroughReloader { m_MagazineSize = magazine }, Reserve(10));
        trigger.onTargetLock += (_, _) => steps.Add(m_Step);
        trigger.Press();
        Step(200);
        trigger.Release();
        Step(30);

        Assert.Equal(lockedAt, string.Join(' ', steps));
        // The release follows step 200, so the first shot falls in step 201 and the others 6 steps
        // apart: 201, 207, 213.
        Assert.Equal(fired.Split(' ').Select((target, i) => (201 + 6 * i, target)), m_Shots);
        Assert.Equal((0, false), (trigger.currentQueueCount, trigger.cancelOnReload));
    }

    [Fact]
    public void AnEmptyViewIsSearchedEvery26StepsAndADestroyedLockIsDropped()
    {
        var trigger = Arm(new MultiTargetLockTrigger());
        trigger.Press();
        Step(1);
        var enemy = Enemy("Late", degrees: 0f);
        // The search in step 1 found nothing and the next comes 26 steps later, in step 27, so 25
        // more steps are not enough.
        Step(25);
        Assert.Equal(0, trigger.currentQueueCount);
        Step(1);
        Assert.Equal(1, trigger.currentQueueCount);

        enemy.DestroyNow();
        Step(1);
        Assert.Equal(0, trigger.currentQueueCount);
    }

    [Theory]
    [InlineData(false, "blocked", "nothing")]
    [InlineData(true, "blocked", "A B C")]
    [InlineData(false, "put away", "")]
    [InlineData(true, "put away", "")]
    [InlineData(false, "cancelled", "")]
    [InlineData(true, "cancelled", "")]
    public void OnlyATriggerThatIsMerelyBlockedFiresItsLocksLater(bool many, string what, string fired)
    {
        Crowd();
        var trigger = Arm<LockOnTrigger>(many ? new MultiTargetLockTrigger() : new TargetLockTrigger());
        var gun = trigger.firearm!;
        trigger.Press();
        // Long enough for the single lock, whole by step 101, and for the third of the many, taken
        // in step 103.
        Step(110);
        if (what == "cancelled")
            trigger.Cancel();
        gun.AddTriggerBlocker(this);
        gun.Object.Active = what != "put away";
        Step(20);
        Assert.Empty(m_Shots);

        gun.Object.Active = true;
        gun.RemoveTriggerBlocker(this);
        Step(30);
        // The shots come without a call to Release. The single trigger still fires once after the
        // block but has lost its target, hence "nothing"; the other keeps its queue.
        Assert.Equal(fired, string.Join(' ', m_Shots.Select(shot => shot.Target)));
    }

    private void Crowd()
    {
        // Added in another order than that of their angles, so a result of A, B, C cannot come
        // from the order of creation.
        Enemy("C", degrees: 30f);
        Enemy("A", degrees: 1f);
        Enemy("B", degrees: -20f);
        Enemy("Outside", degrees: 40f);
    }

    private SceneObject Enemy(string name, float degrees)
    {
        // Positive angles lie to the right: 30 degrees at 20 m is x = 10 and z of about 17.3.
        var enemy = Target(Vector3.Up * 1.6f + Quaternion.FromAngles(0f, degrees, 0f) * Vector3.Forward * 20f, new(0.3f));
        (enemy.Name, enemy.Tag, enemy.Layer) = (name, "AI", PhysicsFilter.LayerIndex.AiVisibility);
        return enemy;
    }

    private T Arm<T>(T trigger, params Component[] more) where T : LockOnTrigger
    {
        Wielded([trigger, .. more]);
        trigger.onTargetLock += (target, partial) => m_Told.Add($"{(partial ? "partial" : "whole")} {target.Object.Name}");
        trigger.onTargetLockBroken += target => m_Told.Add($"broken {target.Object.Name}");
        trigger.onShoot += () =>
        {
            // A fresh tracker is asked during the shot itself, because the target can change from
            // shot to shot. It yields only a position, so the nearest box gives the name.
            var tracker = new TargetingSystemTracker();
            trigger.RegisterTracker(tracker);
            m_Shots.Add((m_Step, tracker.GetTargetPosition(out var at)
                ? Scenes.FindAll<BoxCollider>([]).MinBy(box => Vector3.Distance(box.Transform.Position, at))!.Object.Name
                : "nothing"));
        };
        return trigger;
    }

    private void Step(int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Raised before the world moves, so that events within a step record that step's own
            // number, starting at 1.
            m_Step++;
            World.RunSteps();
        }
    }
}
