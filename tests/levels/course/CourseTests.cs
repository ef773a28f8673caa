using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class CourseTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly TolvCharacterController m_Capsule;

    public CourseTests()
    {
        m_World.Load(CourseScene.Name);
        m_Capsule = Scenes.FindFirst<TolvCharacterController>()!;
    }

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(-17, "Crate 5 kg", true)]
    [InlineData(-15, "Crate 105 kg", true)]
    [InlineData(-13, "Crate 250 kg", false)]
    public void WalkingIntoACrateMovesItUnlessItIsTooHeavy(float x, string crate, bool moves)
    {
        m_World.WalkFrom(new(x, 0, 16), yaw: 0, seconds: 2, Key.W);

        Assert.Equal(moves, Scenes.FindByName(crate)!.Transform.Position.Z > 18.1f);
    }

    [Theory]
    [InlineData(Key.LeftControl, true)]
    [InlineData(Key.LeftShift, false)]
    public void OnlyACrouchingCharacterFitsIntoTheTunnel(Key held, bool enters)
    {
        m_World.WalkFrom(new(0, 0, 2), yaw: 0, seconds: 2, Key.W, held);

        Assert.Equal(enters, m_Capsule.Transform.Position.Z > 5);
    }

    [Fact]
    public void InTheCornerTheWallBecomesTheFloorUntilTheCharacterLeaves()
    {
        m_World.WalkFrom(new(17.5f, 0, 21), yaw: 180, seconds: 2);
        Things.AssertNear(Vector3.Left, m_Capsule.groundNormal, 0.001f);

        InputFeed.KeyDown(Key.W);
        m_World.Run(4);
        Things.AssertNear(Vector3.Up, m_Capsule.Transform.Up, 0.001f);
        Assert.True(m_Capsule.isGrounded);
    }
}
