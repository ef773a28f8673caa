using Vantrel.Mission;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Tests;

/// <summary>
/// A flat floor of 44 by 44 metres for the tests of soldiers. Walls and covers are put up before the first soldier.
/// </summary>
public abstract class Arena : IDisposable
{
    private CoverList? m_Covers;

    protected Arena()
    {
        CollisionMatrix.Apply();
        Wall(new(0, -0.5f, 0), new(44, 1, 44));
    }

    protected TestWorld World { get; } = new();

    protected CoverList Covers =>
        m_Covers ??= World.Add(new SceneObject("Ground", components: [new WalkableArea(), new CoverList()])).Require<CoverList>();

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static Collider Wall(Vector3 at, Vector3 size) =>
        Things.Put(new BoxCollider { Size = size }, at, layer: PhysicsFilter.LayerIndex.EnvironmentRough);

    protected Cover CoverAt(float x, float z, float floor = 0f) =>
        World.Add(Cover.Create($"Cover {x} {z}", new(x, floor + 0.05f, z))).Require<Cover>();

    /// <summary>A soldier who, at yaw 0, looks along z.</summary>
    protected NPC SoldierAt(Vector3 position, float yaw = 0f, Action<NPC>? setUp = null)
    {
        _ = Covers;
        var soldier = Soldier.Create("Soldier", position, yaw).Into(out NPC npc);
        setUp?.Invoke(npc);
        World.Add(soldier);
        return npc;
    }

    protected StandIn PlayerAt(Vector3 position) => World.Add(StandIn.Create(position)).Require<StandIn>();
}
