using Jitter2.Collision;

namespace Vantrel.Engine;

/// <summary>The physical world: gravity, which layers meet, the fixed step, and every question about what is where.</summary>
public static partial class Physics
{
    public const int AllLayers = -1;

    /// <summary>Every layer but 2, which is for things that casts pass through.</summary>
    public const int DefaultLayers = ~(1 << 2);

    private static readonly int[] s_LayersMet = [.. Enumerable.Repeat(AllLayers, 32)];
    private static readonly List<PhysicsComponent> s_Stale = [];
    private static Simulation? s_Simulation;

    public static Vector3 Gravity { get; set; } = EarthGravity;

    /// <summary>Whether queries with <see cref="TriggerMode.Global"/> find triggers.</summary>
    public static bool QueriesHitTriggers { get; set; } = true;

    internal static Simulation Simulation => s_Simulation ??= new Simulation();

    /// <summary>The tree of all collider pieces, with every change so far worked in.</summary>
    internal static DynamicTree FreshTree
    {
        get
        {
            RefreshAll();
            return Simulation.Solver.DynamicTree;
        }
    }

    private static Vector3 EarthGravity => new(0f, -9.81f, 0f);

    /// <summary>
    /// Whether things on two layers collide and set off each other's triggers. At first all do. Queries don't care.
    /// </summary>
    public static bool LayersMeet(int layer, int other) => (s_LayersMet[layer] >> other & 1) != 0;

    /// <summary>The mask of the layers that a layer meets.</summary>
    public static int LayersMetBy(int layer) => s_LayersMet[layer];

    public static void SetLayersMeet(int layer, int other, bool meet)
    {
        if (LayersMeet(layer, other) == meet)
            return;

        s_LayersMet[layer] ^= 1 << other;
        s_LayersMet[other] ^= layer == other ? 0 : 1 << layer;
        s_Simulation?.ForgetPairsOf(layer);
    }

    internal static void RefreshLater(PhysicsComponent component) => s_Stale.Add(component);

    internal static void RefreshAll()
    {
        for (var i = 0; i < s_Stale.Count; i++)
            s_Stale[i].RefreshIfStale();

        s_Stale.Clear();
    }

    /// <summary>
    /// Gives the transforms of moving bodies their poses: 1 is the pose after the last step, 0 the one before it.
    /// </summary>
    internal static void ShowPoses(float blend) => s_Simulation?.ShowPoses(blend);

    internal static void Step(float dt)
    {
        RefreshAll();
        s_Simulation?.Step(dt);
    }

    internal static void Reset()
    {
        s_Stale.Clear();
        s_Simulation?.Dispose();
        s_Simulation = null;
        Array.Fill(s_LayersMet, AllLayers);
        Gravity = EarthGravity;
        QueriesHitTriggers = true;
    }
}
