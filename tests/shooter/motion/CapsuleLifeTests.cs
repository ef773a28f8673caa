/*
 * Checks a capsule's life beyond single moves: that its saved state can be loaded into another
 * capsule, and that a new character lifts the scene fade and counts as alive. Both tests use
 * walkers whose graph holds just a falling state.
 */
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class CapsuleLifeTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void ALoadedCapsuleGoesOnExactlyLikeTheSavedOne()
    {
        var (from, to) = (Falling(Vector3.Zero), Falling(new(50, 0, 0)));
        from.Capsule.m_UpSmoothing = 2.5f;
        from.Capsule.gravity = new(0, -3, 0);
        from.Capsule.collisionsEnabled = false; // or the two would stand in each other
        from.Capsule.TrySetHeight(1.2f, 0);
        from.Capsule.SetRadius(0.3f);
        from.Capsule.SetVelocity(new(2, 0, 0));
        from.Capsule.AddYawOffset(70);
        m_World.RunSteps(10);

        SaveData.Copy(from.Capsule, to.Capsule, SaveMode.Persistence);
        // The persistence copy must leave the target where it stands; the full copy that follows
        // moves it.
        Assert.Equal(50, to.Position.X);
        SaveData.Copy(from.Capsule, to.Capsule);
        // Running on after the copy exposes a velocity or gravity that was not carried over, since
        // the two would drift apart.
        m_World.RunSteps(10);

        Things.AssertNear(from.Position, to.Position, 0.001f);
        Things.AssertNear(from.Capsule.forward, to.Capsule.forward);
        Assert.Equal((1.2f, 0.3f, 2.5f), (to.Capsule.height, to.Capsule.radius, to.Capsule.upSmoothing));
    }

    [Fact]
    public void ANewCharacterLiftsTheFadeAndCountsAsAlive()
    {
        var fade = m_World.Add(new GamesceneFade());
        Falling(Vector3.Zero);

        m_World.Run(2.4f);
        Assert.True(fade.Object.Active && GameVar.isPlayerAlive);

        m_World.Run(0.2f);
        Assert.False(fade.Object.Active);
    }

    private static TestWalker Falling(Vector3 at) => new(at, TestWalker.GraphOf(new FallingState()));
}
