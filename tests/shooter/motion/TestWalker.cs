using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>A character for the motion tests: under a motion graph, or a bare capsule that moves at a set velocity.</summary>
internal sealed class TestWalker
{
    public const float Step = 0.02f;

    /// <summary>Puts it into the scene, under the game's own graph unless another is given.</summary>
    public TestWalker(Vector3 at = default, MotionGraphContainer? graph = null, params Component[] extras)
    {
        var head = new SceneObject("Head", Vector3.Up * 1.6f);
        Object = Scenes.Add(Walker.Add(new SceneObject("Walker", at, children: [head]), head.Transform, graph).With(extras));
    }

    public SceneObject Object { get; }
    public Transform Head => Motion.m_UpperBodyRoot!;
    public TolvCharacterController Capsule => Object.Require<TolvCharacterController>();
    public MotionController Motion => Object.Require<MotionController>();
    public MotionGraphContainer Graph => Motion.motionGraph;
    public string? State => Motion.currentState?.Name;
    public Vector3 Position => Object.Require<Body>().Position;

    /// <summary>The whole player, not yet in the scene, but deaf to the keys so that a test can steer.</summary>
    public static SceneObject Player()
    {
        ShooterStartUp.Run();
        var player = PlayerTemplate.Placed(Vector3.Zero);
        player.Require<InputCharacterMotion>().Enabled = false;
        return player;
    }

    /// <summary>A graph of one state.</summary>
    public static MotionGraphContainer GraphOf(MotionGraphState state)
    {
        var graph = new MotionGraphContainer();
        graph.rootNode.Add("Only", state);
        return graph;
    }

    public void Walk(float forward = 0, float right = 0)
    {
        var input = new Vector2(right, forward);
        (Motion.inputMoveDirection, Motion.inputMoveScale) = (input.Normalized, MathF.Min(input.Length(), 1));
    }

    /// <summary>Takes the capsule away from the graph and asks for the same velocity in every step.</summary>
    public TestWalker Drive(Vector3 velocity, bool gravity = true, bool snap = true)
    {
        Capsule.SetMoveCallback(
            (out move, out falls, out sticks) => (move, falls, sticks) = (velocity * Step, gravity, snap), null);
        return this;
    }
}
