using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>
/// Slows the look while the middle of the view rests on a soldier, and raises the flag on which the gun fires by itself.
/// </summary>
public sealed class EnemyAutoFire : Component
{
    private const int k_ScopedGun = 2;

    internal float range = 100f;
    internal int aimAssistPower = 75;
    internal PhysicsFilter layerMask = PhysicsFilter.Masks.BulletBlockers;
    internal PhysicsFilter enemyLayer = PhysicsFilter.LayerFilter.CharacterPhysics;

    /// <summary>The scoped gun follows the status only while it is aimed; otherwise the flag keeps its value.</summary>
    public static void ManageAutoFire(int gunNo, bool status)
    {
        if (GameVar.autoFire && (gunNo != k_ScopedGun || MobileInputHandler.aim))
            GameVar.doFire = status;
    }

    /// <summary>
    /// Divides the look's sensitivity once more, or gives the player his own back. His stored settings are never touched.
    /// </summary>
    public static void UpdateSensitivity(int divisor, bool reset) =>
        FpsSettings.input.sensitivityShare = reset ? 1f : FpsSettings.input.sensitivityShare / divisor;

    protected override void OnStep(float dt)
    {
        if (Camera.Main is not { } camera)
            return;
        var (eye, direction) = camera.ViewportRay(new Vector2(0.5f));
        if (!Physics.CastRay(eye, direction, out var hit, range, layerMask))
            return; // the sky changes nothing

        var isEnemy = hit.Collider.Object.Tag == "Flesh" || enemyLayer.ContainsLayer(hit.Collider.Object.Layer);
        if (!isEnemy || hit.Collider.Get<PlayerHitTarget>() is { npc.health: >= 1 })
            ManageAutoFire(GameVar.GunNo, isEnemy);
        UpdateSensitivity(aimAssistPower, reset: !isEnemy);
    }

    protected override void OnDisabled() => UpdateSensitivity(1, reset: true);
}
