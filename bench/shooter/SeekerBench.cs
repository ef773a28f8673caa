/*
 * Measures what a ring of camera and turret seekers costs while it tracks a moving player. Run
 * builds one scene and takes three figures from it in a fixed order: triggers blocked, triggers
 * free, seekers switched off. Each phase changes the state that the one before left behind, so
 * they can't be reordered.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>
/// Twenty seekers in a ring follow a player who walks to and fro, with one step to a frame: first with the turrets'
/// triggers blocked, then firing, then the same without the seekers.
/// </summary>
internal static class SeekerBench
{
    private const int k_Seekers = 20;
    private const int k_Steps = 2_000;

    public static void Run()
    {
        using var driver = new Driver { FrameTime = Clock.StepTime };
        Scenes.Add(Blocks.Slab(new(new(-20f), new(20f))));
        driver.SpawnPlayer().Object.Add(new Pacer());
        CameraSeeker[] seekers = [.. Enumerable.Range(0, k_Seekers).Select(Seeker)];
        // A subset of the same objects, so switching off all seekers at the end also stops the
        // turrets.
        TurretSeeker[] turrets = [.. seekers.OfType<TurretSeeker>()];

        Array.ForEach(turrets, turret => turret.AddTriggerBlocker(driver));
        var figures = FrameFigures.Measure(driver, draw: null, k_Steps, warmUp: k_Steps);
        Console.WriteLine($"{seekers.Count(seeker => seeker.state == AiSeeker.State.Engaged)} engaged: {figures}");

        var shots = 0;
        foreach (var turret in turrets)
        {
            turret.RemoveTriggerBlocker(driver);
            turret.shooter!.onShoot += _ => shots++;
        }
        driver.RunSteps(k_Steps); // until the pools are full
        // Only shots of the measured steps may count. For the same reason the next measurement has
        // no warm-up: the steps above have served as one.
        shots = 0;
        figures = FrameFigures.Measure(driver, draw: null, k_Steps, warmUp: 0);
        Console.WriteLine($"firing and reloading, {shots} shots in {k_Steps} steps: {figures}");

        Array.ForEach(seekers, seeker => seeker.Object.Active = false);
        Console.WriteLine($"without them: {FrameFigures.Measure(driver, draw: null, k_Steps)}");
    }

    private static CameraSeeker Seeker(int index)
    {
        // With 20 seekers, index 5 gets 90 degrees. The same yaw turns the offset and the seeker,
        // so it stands 7 units from the middle and faces it. Even indices become raised cameras,
        // odd ones turrets.
        var yaw = index * 360f / k_Seekers;
        var at = Quaternion.FromAngles(0f, yaw, 0f) * Vector3.Back * 7f;
        return Scenes.Add(index % 2 == 0 ? Seekers.Camera(at + Vector3.Up * 3.5f, yaw) : Seekers.Turret(at, yaw))
            .Require<CameraSeeker>();
    }

    private sealed class Pacer : Component
    {
        /// <summary>
        /// The position is set from the clock, not added to, so the player swings between -2 and 2
        /// on the X axis without drifting.
        /// </summary>
        protected override void OnStep(float dt) => Require<ITolvCharacterController>()
            .Teleport(Vector3.Right * 2f * MathF.Sin(Clock.Time), Quaternion.Identity, relativeRotation: false);
    }
}
