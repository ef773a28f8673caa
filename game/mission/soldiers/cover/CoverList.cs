namespace Vantrel.Mission;

/// <summary>All covers of a scene, and all its living soldiers.</summary>
[RunOrder(-100)]
public sealed class CoverList : Component
{
    private const float k_LeastEnemyDistance = 5f;

    public static List<NPC> sceneActiveNPC = [];

    public List<Cover> covers = [];

    /// <summary>The list together with the covers of some floors.</summary>
    public static SceneObject Create(IEnumerable<FloorPlan> floors) => new("Covers", components: [new CoverList()],
        children: floors.SelectMany(floor => floor.Covers).Select(cover => Cover.Create(cover.Name, cover.Position)));

    /// <summary>The nearest free cover on the soldier's floor that is screened from the enemy and not too near him.</summary>
    public Cover? FindClosestCover(Vector3 position, Vector3 enemyPosition, Transform? seeker = null)
    {
        Cover? best = null;
        var bestDistance = 1000f;
        foreach (var cover in covers)
        {
            var place = cover.Transform.Position;
            if (cover.occupied || cover.IsDestroyed || MathF.Abs(place.Y - position.Y) >= 1f)
                continue;

            // The ray comes last: a soldier at close range asks in every frame.
            var distance = Vector3.Distance(place, position);
            if (distance < bestDistance && Vector3.Distance(place, enemyPosition) > k_LeastEnemyDistance
                && cover.IsScreenedFrom(enemyPosition, seeker))
                (best, bestDistance) = (cover, distance);
        }
        return best;
    }

    /// <summary>Alerts the soldiers within a distance of the player.</summary>
    public static void NotifyNPCAboutShot(Vector3 playerPosition, float detectionDistance)
    {
        foreach (var soldier in sceneActiveNPC)
        {
            Log.Info("Listen to player shot 2");
            if (Vector3.Distance(soldier.Transform.Position, playerPosition) >= detectionDistance)
                continue;
            Log.Info("Listen to player shot 3");
            soldier.ListenToPlayerShot();
        }
    }

    protected override void OnCreated() => sceneActiveNPC = [];

    protected override void OnFirstFrame() => Scenes.FindAll(covers);
}
