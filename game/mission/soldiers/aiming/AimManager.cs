namespace Vantrel.Mission;

/// <summary>An aiming aid: hands the nearest marked enemy to the body parts below it.</summary>
public sealed class AimManager : Component
{
    public float maxRange = 1000f;

    public List<LookAtEnemy> lookAtEnemies = [];
    public List<SceneObject> enemiesList = [];

    /// <summary>Stays as it is while no enemy is within range.</summary>
    public SceneObject? closestEnemy;

    public void ClosestEnemy()
    {
        enemiesList.RemoveAll(static enemy => enemy.IsDestroyed);
        closestEnemy = closestEnemy.OrNone();
        var best = maxRange;
        foreach (var enemy in enemiesList)
        {
            if (Vector3.Distance(enemy.Transform.Position, Transform.Position) is var distance && distance < best)
                (closestEnemy, best) = (enemy, distance);
        }

        foreach (var part in lookAtEnemies)
            part.enemy = closestEnemy;
    }

    /// <summary>Strikes the closest enemy off the list if an arm points at him.</summary>
    public void Shoot()
    {
        Log.Info("Fire!");
        if (!closestEnemy.Exists() || !LookAtEnemy.canShoot)
            return;
        Log.Info($"{closestEnemy.Name} {LookAtEnemy.canShoot}");
        enemiesList.Remove(closestEnemy);
    }

    protected override void OnFirstFrame()
    {
        GetAllInChildren(lookAtEnemies);
        enemiesList = Scenes.FindAll<Enemy>([]).ConvertAll(enemy => enemy.Object);
    }

    protected override void OnFrame(float dt) => ClosestEnemy();
}
