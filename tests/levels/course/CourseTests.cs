/*
 * Tests things on the course that act on the player or are moved by him: crates, the tunnel, the
 * lift and the wall that becomes a floor. Places are given in the coordinates of a named bay,
 * which WalkIn and PlaceIn use. m_Capsule is found once in the constructor and is not renewed, so
 * a test that loads a save must not rely on it.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class CourseTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly TolvCharacterController m_Capsule;

    public CourseTests()
    {
        m_World.Enter(CourseScene.Name);
        m_Capsule = Scenes.FindFirst<TolvCharacterController>()!;
    }

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(-4, "Crate 5 kg", true)]
    [InlineData(-2, "Crate 105 kg", true)]
    [InlineData(0, "Crate 250 kg", false)]
    public void WalkingIntoACrateMovesItUnlessItIsTooHeavy(float x, string crate, bool moves)
    {
        m_World.WalkIn("Crates and balls", new(x, 0, 2), yaw: 0, seconds: 2, Key.W);

        // The crate's world position is turned into the bay's own, where 4.1 along its depth
        // separates a pushed crate from one that stayed.
        Assert.Equal(moves, Driver.BayOf("Crates and balls").ToLocal(Scenes.FindByName(crate)!.Transform.Position).Z > 4.1f);
    }

    [Theory]
    [InlineData(Key.LeftControl, true)]
    [InlineData(Key.LeftShift, false)]
    public void OnlyACrouchingCharacterFitsIntoTheTunnel(Key held, bool enters)
    {
        m_World.WalkIn("Tunnel", new(0, 0, 2), yaw: 0, seconds: 2, Key.W, held);

        Assert.Equal(enters, m_World.PlaceIn("Tunnel").Z > 5);
    }

    [Fact]
    public void ALoadBringsBackAPushedCrateTheRisingLiftAndTheWeapons()
    {
        m_World.WalkIn("Crates and balls", new(-4, 0, 2), yaw: 0, seconds: 1, Key.W);
        InputFeed.KeyUp(Key.W);
        // Gives the crate time to come to rest and the lift time to rise.
        m_World.Run(1.7f);
        var (crate, lift) = (Scenes.FindByName("Crate 5 kg")!.Transform.Position, Scenes.FindByName("Lift")!.Transform.Position);

        var inventory = m_World.SaveAndLoad();

        Things.AssertNear(crate, Scenes.FindByName("Crate 5 kg")!.Transform.Position, 0.1f);
        // The lift goes on rising after the load, so it may be higher than when saved but never
        // lower. The check of lift.Y below makes sure that it had left the ground at all.
        Assert.InRange(Scenes.FindByName("Lift")!.Transform.Position.Y, lift.Y, 4.5f);
        Assert.Equal((true, "Rifle"), (lift.Y > 0.5f, inventory.InHand()));
    }

    [Fact]
    public void InTheCornerTheWallBecomesTheFloorUntilTheCharacterLeaves()
    {
        m_World.WalkIn("Gravity", new(0, 0, 12), yaw: 90, seconds: 2);
        // He faces the wall, whose normal points back at him; as groundNormal it shows that he now
        // stands on it.
        Things.AssertNear(Vector3.Left, m_Capsule.groundNormal, 0.001f);

        InputFeed.KeyDown(Key.W);
        m_World.Run(4);
        Things.AssertNear(Vector3.Up, m_Capsule.Transform.Up, 0.001f);
        Assert.True(m_Capsule.isGrounded);
    }
}
