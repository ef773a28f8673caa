using Vantrel.Shooter;

namespace Vantrel.Mission;

/// <summary>
/// A body part that draws the player's view towards an enemy in front of it, and goes to rest when there is none.
/// </summary>
public sealed class LookAtEnemy : Component
{
    /// <summary>Whether the arm that was last updated has an enemy in view.</summary>
    public static bool canShoot;

    public SceneObject? enemy;

    /// <summary>Its forward axis is the direction of view.</summary>
    public SceneObject fovStartPoint = null!;

    /// <summary>In degrees a second.</summary>
    public float lookSpeed = 200f;

    /// <summary>Degrees off the view within which an enemy draws it.</summary>
    public float maxAngle = 45f;

    /// <summary>Degrees off the view beyond which the part goes to rest.</summary>
    public float maxAngleReset = 90f;

    public bool canLean;
    public bool leftArm;
    public bool rightArm;
    public bool canShootLeft;
    public bool canShootRight;
    public Quaternion lookAt = Quaternion.Identity;
    public Quaternion targetRotation = Quaternion.Identity;

    private MouseAndGamepadAimController? m_aim;

    private bool IsArm => leftArm || rightArm;

    public bool EnemyInFieldOfView(SceneObject looker) => AngleToEnemy(looker) < maxAngle;

    public bool EnemyInFieldOfViewNoResetPoint(SceneObject looker) => AngleToEnemy(looker) < maxAngleReset;

    protected override void OnFirstFrame() => m_aim = Scenes.FindFirst<MouseAndGamepadAimController>();

    protected override void OnFrame(float dt)
    {
        if (IsArm)
            canShoot = canShootLeft || canShootRight;

        if (EnemyInFieldOfView(fovStartPoint))
            Follow(enemy!.Transform.Position - Transform.Position, lookSpeed * dt);
        else if (!EnemyInFieldOfViewNoResetPoint(fovStartPoint))
            Rest(lookSpeed * dt);
    }

    private float AngleToEnemy(SceneObject looker) => enemy.Exists()
        ? Vector3.Angle(looker.Transform.Forward, enemy.Transform.Position - looker.Transform.Position)
        : float.PositiveInfinity;

    private void Follow(Vector3 direction, float maxDegrees)
    {
        Log.Info("Enemy in range");
        targetRotation = Quaternion.Looking(canLean ? direction : direction with { Y = 0f });
        lookAt = Quaternion.RotateTowards(Transform.Rotation, targetRotation, maxDegrees);
        m_aim.OrNone()?.AddYaw(Maths.DeltaAngle(Transform.Angles.Y, lookAt.Angles.Y));
        SetCanShoot(true);
    }

    private void Rest(float maxDegrees)
    {
        var atRest = Quaternion.FromAngles(IsArm ? 90f : 0f, 0f, 0f);
        Transform.LocalRotation = Quaternion.RotateTowards(Transform.LocalRotation, atRest, maxDegrees);
        SetCanShoot(false);
    }

    private void SetCanShoot(bool can)
    {
        if (leftArm)
            canShootLeft = can;
        if (rightArm)
            canShootRight = can;
    }
}
