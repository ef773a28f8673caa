/*
 * Watches one soldier in the skirmish scene through the stages of a fight. Of picks the first
 * active soldier, lets a script run until he is in the wanted state, and then has Frame place the
 * camera round his hips. The camera is set last because he moves and falls while the script runs.
 */
using Vantrel.Mission;
using static Vantrel.Shooter.PhysicsFilter;

namespace Vantrel.Workbench;

/// <summary>The lobby's first soldier from his patrol to his death.</summary>
internal static class SkirmishShots
{
    public static IEnumerable<Shot> All =>
    [
        Of("patrol", (d, _) => d.Run(0.9f)),
        Of("firing", (d, soldier) => d.RunUntil(() => soldier.ammo < 27f && soldier.fireFX!.Particles.Length > 0)),
        Of("in-cover", (d, soldier) =>
        {
            d.RunUntil(() => soldier.cover is not null && soldier.destinationReached);
            d.Run(1f);
        }),
        Of("reloading", (d, soldier) =>
        {
            // Near the end of his ammunition he comes to reload much sooner than by firing it all.
            soldier.ammo = 1f;
            d.RunUntil(() => soldier.isReloading);
            d.Run(1.1f);
        }),
        Of("hit", (d, soldier) => Shoot(d, soldier, damage: 40f, seconds: 0.12f)),
        Of("falling", (d, soldier) => Shoot(d, soldier, damage: 100f, seconds: 0.5f)),
        Of("dead", (d, soldier) => Shoot(d, soldier, damage: 100f, seconds: 4f)),
    ];

    private static Shot Of(string name, Action<Driver, NPC> script) => new($"soldier-{name}", SkirmishScene.Name, d =>
    {
        var soldier = CoverList.sceneActiveNPC[0];
        script(d, soldier);
        Frame(soldier.RequireChild("hips").Transform.Position, soldier.Transform.Rotation);
    });

    private static void Shoot(Driver driver, NPC soldier, float damage, float seconds)
    {
        // Waits for his ammunition to drop below 30, so that the hit finds him in the fight and
        // not on patrol.
        driver.RunUntil(() => soldier.ammo < 30f);
        driver.Run(0.4f);
        var chest = soldier.RequireChild("chest").Transform;
        // Starts a metre in front of the chest and looks back at it, on the chest's own layer, so
        // that the hit lies on his front.
        Physics.CastRay(chest.Position + soldier.Transform.Forward, -soldier.Transform.Forward,
            out var hit, layers: 1 << chest.Object.Layer);
        soldier.ApplyHit(hit, damage);
        driver.Run(seconds);
    }

    /// <summary>
    /// Puts the camera at the first place round the soldier, from his front right on, that has a free view of him.
    /// </summary>
    private static void Frame(Vector3 middle, Quaternion facing)
    {
        var camera = Camera.Main!.Transform;
        // Steps of 35 degrees do not divide the circle, so the eleventh and twelfth try new
        // angles, 25 and 60. The cast runs 0.2 m past the eye, which keeps the camera from sitting
        // right against a wall.
        camera.Position = Enumerable.Range(1, 12)
            .Select(turn => middle + facing * Quaternion.FromAngles(-18f, 35f * turn, 0f) * Vector3.Forward * 3f)
            .FirstOrDefault(eye => !Physics.CastSphere(middle, 0.1f, eye - middle, out _, 3.2f, LayerFilter.EnvironmentRough));
        camera.LookAt(middle + Vector3.Up * 0.15f);
    }
}
