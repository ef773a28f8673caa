/*
 * Finds the cost of 200 flying projectiles by subtraction. Fly fires them from a pool and measures
 * the world, then clears them away and measures the same world again. Run repeats this in a new
 * world for each kind.
 */
using Vantrel.Levels;
using Vantrel.Player;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>200 projectiles that creep down the yard's range, and what they add to a frame with one step.</summary>
internal static class ProjectileBench
{
    private const int k_Count = 200, k_Steps = 500;

    public static void Run()
    {
        Fly("bare", () => new SceneObject("Bare").With(new BallisticProjectile()).Add(new PooledObject()));
        Fly("bullets with trails", Projectiles.Bullet);
        Fly("grenades with smoke", Projectiles.Grenade);
        // The tracking delay is far longer than the flight, so the missiles should not start to
        // track the player while they are measured.
        Fly("missiles with smoke and sound", () => Projectiles.Missile("Bench", new SimpleSteeringMotor(), new PlayerTracker
        {
            m_TrackingDelay = 1000f,
        }));
    }

    private static void Fly(string kind, Func<PooledObject> build)
    {
        using var driver = new Driver();
        driver.Enter(YardScene.Name);
        // A frame as long as a step holds one step, so figures for a frame can be read as figures
        // for a step.
        driver.FrameTime = Clock.StepTime;
        Log.Enabled = Log.KeptOn = false; // as in the game
        var template = build();
        PoolManager.CreatePool(template, k_Count);

        var (hits, line) = (0, RangeStation.FiringLine);
        for (var i = 0; i < k_Count; i++)
        {
            var shot = PoolManager.GetPooledObject<IProjectile>(template)!;
            // Those that hit something are taken off the printed number: 3 hits would give 197.
            shot.onHit += () => hits++;
            shot.Fire(line + new Vector3(Chance.Range(2f, 5f), Chance.Range(0.5f, 1.8f), 2f), Vector3.Forward * 0.7f, gravity: 0f,
                effect: null, ignoreRoot: null, PhysicsFilter.Masks.BulletBlockers);
        }

        var busy = Measure(driver);
        // They must be gone before the second measurement, which is the baseline to subtract.
        Scenes.FindAll<SteppedProjectile>([]).ForEach(shot => shot.Object.PoolOrDestroy());
        var idle = Measure(driver);
        var (milliseconds, bytes) = (busy.MedianMs - idle.MedianMs, busy.Bytes - idle.Bytes);
        Console.WriteLine($"{k_Count - hits} {kind}: {milliseconds:F3} ms and {bytes} bytes a step");
    }

    private static FrameFigures Measure(Driver driver) => FrameFigures.Measure(driver, draw: null, k_Steps, warmUp: 4 * k_Steps);
}
