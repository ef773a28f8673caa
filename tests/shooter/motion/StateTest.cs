using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>Steps a motion state by hand, for a player who stays in place and only takes on each step's velocity.</summary>
public abstract class StateTest : IDisposable
{
    protected readonly TestWorld m_World = new();
    protected readonly MotionController m_Motion;

    protected StateTest() => m_Motion = m_World.Add(TestWalker.Player()).Require<MotionController>();

    protected ITolvCharacterController Capsule => m_Motion.characterController;

    public void Dispose() => m_World.Dispose();

    protected static VectorParameter Vector(float x, float y, float z) => new() { value = new(x, y, z) };

    protected void Place(Vector3 at, float yaw = 0) => Capsule.Teleport(at, Quaternion.FromAngles(0, yaw, 0), false);

    /// <summary>On a slope that rises along z.</summary>
    protected void StandOnSlope(float degrees)
    {
        Ground.Slope(degrees);
        Place(new(0, 5 * Maths.Sin(degrees) + 0.4f / Maths.Cos(degrees) - 0.39f, 1 + 5 * Maths.Cos(degrees)));
        m_World.RunSteps(3);
        Assert.True(Capsule.isGrounded);
    }

    protected void Steer(float right, float forward)
    {
        var input = new Vector2(right, forward);
        (m_Motion.inputMoveDirection, m_Motion.inputMoveScale) = (input.Normalized, MathF.Min(input.Length(), 1));
    }

    protected void LookUp(float degrees)
    {
        m_Motion.aimController!.AddPitch(m_Motion.aimController.pitch - degrees);
        LetTheViewFollow();
    }

    /// <summary>A frame that is too short for a step.</summary>
    protected void LetTheViewFollow() => m_World.World.RunFrame(0.00001f);

    protected T Enter<T>(T state, Vector3 velocity = default) where T : MotionGraphState
    {
        Capsule.SetVelocity(velocity);
        state.Validate();
        state.Initialise(m_Motion);
        state.OnEnter();
        return state;
    }

    /// <summary>The velocity of the last of the steps.</summary>
    protected Vector3 Step(MotionGraphState state, int steps = 1)
    {
        for (var i = 0; i < steps; i++)
        {
            state.Update();
            Capsule.SetVelocity(state.moveVector / TestWalker.Step);
        }
        return Capsule.velocity;
    }

    protected int StepsToComplete(MotionGraphState state) =>
        Enumerable.Range(1, 2000).First(_ => { Step(state); return state.completed; });
}
