/*
 * Turns a camera with EnemyAutoFire towards a soldier, a wall or empty sky and checks the fire
 * flag and the slowed look that result. The constructor builds the scene around the origin, and
 * Look aims the camera, runs two steps and reads both results. They persist between calls, so the
 * order of looks within a test matters.
 */
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class AimAssistTests : IDisposable
{
    private const string k_Stored = "is.horizontalSensitivity";

    private readonly TestWorld m_World = new() { FrameTime = 0.02f };
    private readonly EnemyAutoFire m_Assist = new();
    private readonly NPC m_Soldier = new();

    public AimAssistTests()
    {
        ShooterStartUp.Run();
        m_World.Add(new SceneObject("Eye", components: [new Camera(), m_Assist]) { Tag = Camera.MainTag });
        m_World.Add(new SceneObject("Chest", Vector3.Forward * 5f) { Layer = PhysicsFilter.LayerIndex.CharacterPhysics })
            .With(new SphereCollider(), new PlayerHitTarget { npc = m_Soldier });
        m_World.Add(new BoxCollider(), at: Vector3.Right * 5f);
    }

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void ASoldierRaisesTheFlagAndSlowsTheLookTheSkyChangesNothingAndAWallEndsBoth()
    {
        Assert.Equal((true, true), Look(Vector3.Forward));
        // Nothing is hit here, so the result of the previous look stays.
        Assert.Equal((true, true), Look(Vector3.Up));
        Assert.Equal((false, false), Look(Vector3.Right));

        m_Soldier.health = 0;
        // A dead soldier no longer raises the flag, but his collider still slows the look.
        Assert.Equal((false, true), Look(Vector3.Forward));
    }

    [Theory]
    //          gun, autoFire, aims, fires
    [InlineData(0, false, true, false)]
    [InlineData(2, true, false, false)]
    [InlineData(2, true, true, true)]
    public void TheFlagNeedsAutoFireAndWithTheScopedGunAnAim(int gun, bool autoFire, bool aims, bool fires)
    {
        (GameVar.GunNo, GameVar.autoFire, MobileInputHandler.aim) = (gun, autoFire, aims);
        Assert.Equal((fires, true), Look(Vector3.Forward));
    }

    [Fact]
    public void ThePlayersOwnSensitivityIsNeverOverwritten()
    {
        Look(Vector3.Forward);
        FpsSettings.input.horizontalMouseSensitivity = 0.8f;
        Look(Vector3.Forward);
        // The slowdown lives in sensitivityShare, a separate factor, so the stored value is the
        // 0.8 just set.
        Assert.Equal(0.8f, Preferences.GetFloat(k_Stored, 0f));

        m_Assist.Enabled = false;
        Assert.Equal((0.8f, 1f), (FpsSettings.input.horizontalMouseSensitivity, FpsSettings.input.sensitivityShare));
    }

    private (bool Fires, bool IsSlowed) Look(Vector3 direction)
    {
        // The camera stands at the origin, so a direction can be passed as the point to look at.
        m_Assist.Transform.LookAt(direction);
        m_World.RunSteps(2);
        return (GameVar.doFire, FpsSettings.input.sensitivityShare < 0.02f);
    }
}
