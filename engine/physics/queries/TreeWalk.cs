using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Jitter2.Collision;

namespace Vantrel.Engine;

/// <summary>
/// Finds the collider pieces whose bounds a moving box meets, near ones first. The only code that reads the nodes of the
/// simulation's tree. All walks share one stack: a walk must end before the next begins.
/// </summary>
internal ref struct TreeWalk
{
    private const float k_Margin = 1e-3f;

    private static (int Node, float Entry)[] s_Stack = [];

    private readonly ReadOnlySpan<DynamicTree.Node> m_Nodes;
    private readonly Vector3 m_Min;
    private readonly Vector3 m_Max;
    private readonly Vector3 m_InverseDirection;
    private int m_Count;

    /// <summary>Starts a walk for the box around a shape; without a direction the box stands still.</summary>
    public TreeWalk(DynamicTree tree, scoped in Convex shape, Vector3 direction = default)
    {
        var (min, max) = shape.Corners();
        m_Min = min - new Vector3(k_Margin);
        m_Max = max + new Vector3(k_Margin);
        m_InverseDirection = new Vector3(Inverse(direction.X), Inverse(direction.Y), Inverse(direction.Z));
        m_Nodes = tree.Nodes;
        if (tree.Root == DynamicTree.NullNode)
            return;

        var depth = m_Nodes[tree.Root].Height + 2;
        if (s_Stack.Length < depth)
            s_Stack = new (int, float)[2 * depth + 64];

        s_Stack[m_Count++] = (tree.Root, 0f);
    }

    /// <summary>The next piece that the box reaches within a distance, which may shrink from call to call.</summary>
    public bool Next(float reach, [NotNullWhen(true)] out IColliderPiece? piece)
    {
        var stack = s_Stack;
        while (m_Count > 0)
        {
            var (index, entry) = stack[--m_Count];
            if (entry > reach)
                continue;

            ref readonly var node = ref m_Nodes[index];
            if (node.IsLeaf)
            {
                piece = (IColliderPiece)node.Proxy!;
                return true;
            }

            (int Node, float Entry) near = (node.Left, Entry(node.Left)), far = (node.Right, Entry(node.Right));
            if (far.Entry < near.Entry)
                (near, far) = (far, near);

            if (far.Entry <= reach && far.Entry < float.PositiveInfinity)
                stack[m_Count++] = far;

            if (near.Entry <= reach && near.Entry < float.PositiveInfinity)
                stack[m_Count++] = near;
        }

        piece = null;
        return false;
    }

    private static float Inverse(float x) => MathF.Abs(x) < 1e-12f ? 1e12f : 1f / x;

    /// <summary>How far the box travels until it meets a node's bounds; infinite if it never does.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private readonly float Entry(int node)
    {
        ref readonly var bounds = ref m_Nodes[node].ExpandedBox;
        var a = (bounds.VectorMin.AsVector3() - m_Max) * m_InverseDirection;
        var b = (bounds.VectorMax.AsVector3() - m_Min) * m_InverseDirection;
        Vector3 enter = Vector3.MinNative(a, b), leave = Vector3.MaxNative(a, b);
        var entry = float.MaxNative(float.MaxNative(enter.X, enter.Y), float.MaxNative(enter.Z, 0f));
        return entry <= float.MinNative(float.MinNative(leave.X, leave.Y), leave.Z) ? entry : float.PositiveInfinity;
    }
}
