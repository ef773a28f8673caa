/*
 * Follows a soldier from the first shot he hears to what remains after his death: damage, kill
 * count, fallen body, dropped rifle and bullet marks. Damage comes through ApplyHit with a real
 * ray hit, through GetHit, or from the player's own rifle. Health drops at once, but death is
 * dealt with in a later frame, so tests run frames before they look at its results. The counts
 * live in the static GameVar.
 */
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class SoldierDeathTests : Arena
{
    [Fact]
    public void AShotFromBehindTurnsHimOnThePlayerButNotBeforeOneIsKnown()
    {
        var soldier = SoldierAt(default);
        var player = PlayerAt(new(0, 0, -12));
        World.RunFrames();
        // After one frame he has no target yet, so the sound changes nothing. The same call 1.5
        // seconds later gives him the player, who stands behind his back.
        soldier.ListenToPlayerShot();
        Assert.Null(soldier.curretTarget);

        World.Run(1.5f);
        soldier.ListenToPlayerShot();
        Assert.Same(player.Transform, soldier.curretTarget);
        World.RunUntil(() => player.HealthLost > 0, seconds: 6);
        Assert.Single(World.Sounds, sound => sound.StartsWith("soldier-alert"));
    }

    [Fact]
    public void BulletsHitHisLimbsForWholePointsAndTheLastKillsHimInHisNextFrame()
    {
        var soldier = SoldierAt(default);
        World.RunFrames(2);
        Assert.True(Physics.CastRay(new(0, 1.3f, 5), Vector3.Back, out var hit, 10, PhysicsFilter.Masks.BulletBlockers));
        Assert.Same(soldier, hit.Collider.Require<PlayerHitTarget>().npc);

        // Each hit of 34.9 takes 34 whole points: 100, 66, 32, -2.
        soldier.ApplyHit(hit, 34.9f);
        Assert.Equal((66, 66f), (soldier.health, MathF.Round(soldier.healthBar!.Value)));
        Assert.NotEqual(0, soldier.hitFXManager.objBloodHitFX!.Particles.Length);
        soldier.ApplyHit(hit, 34.9f);
        soldier.ApplyHit(hit, 34.9f);
        // Health is already below zero here, yet didCheckHealth stays false until his next frame
        // has run.
        Assert.Equal((-2, false), (soldier.health, soldier.didCheckHealth));

        World.RunFrames(3);
        Assert.Equal((1, 0f), (GameVar.killcount, GameVar.getEnemyCount));
        Assert.Empty(CoverList.sceneActiveNPC);
    }

    [Fact]
    public void HeFallsInOnePieceDropsHisRifleFreesHisCoverAndFiresNoMore()
    {
        Wall(new(4, 0.55f, 1), new(2, 1.1f, 0.4f));
        var cover = CoverAt(4, 0.35f);
        var soldier = SoldierAt(default);
        PlayerAt(new(0, 0, 15));
        // Waits for the first burst to be counted off his magazine. The sounds are not cleared
        // afterwards, so the check below also demands that shots still due are dropped when he
        // dies.
        World.RunUntil(() => soldier.ammo < 30);
        Assert.True(cover.occupied);
        var limbs = soldier.GetAllInChildren<PlayerHitTarget>([]);
        // Distances of the limbs from their parents while he lives. After the fall they may differ
        // by less than 6 cm, or the body has come apart; the first limb is left out.
        var lengths = limbs.ConvertAll(limb => limb.Transform.LocalPosition.Length());

        soldier.GetHit(100);
        World.RunUntil(() => soldier.didCheckHealth
            && limbs.TrueForAll(limb => limb.Require<Body>().IsAsleep && limb.Transform.Position.Y < 0.5f), 10);

        Assert.All(limbs, limb => Assert.InRange(limb.Transform.Position.Y, 0f, 0.5f));
        Assert.Equal(lengths.Skip(1), limbs.Skip(1).Select(limb => limb.Transform.LocalPosition.Length()),
            (a, b) => MathF.Abs(a - b) < 0.06f);
        Assert.InRange(soldier.dropWeaponItem!.Transform.Position.Y, 0f, 0.1f);
        Assert.False(cover.occupied);
        Assert.DoesNotContain(World.Sounds, sound => sound.StartsWith("enemy-shot"));
        // Both ends of the capsule are the same point, which makes it a sphere of 0.4 m where his
        // chest was: nothing may be left standing there.
        var chest = soldier.Transform.Position + Vector3.Up * 1.2f;
        Assert.False(Physics.AnyInCapsule(chest, chest, 0.4f, Physics.LayersMetBy(13)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    public void HisBodyStopsBulletsButBlocksNoDoorway(float yaw)
    {
        // The two walls end at x = -0.7 and 0.7, which leaves a doorway 1.4 m wide with the
        // soldier in it.
        Wall(new(-5.7f, 1.5f, 0), new(10, 3, 0.3f));
        Wall(new(5.7f, 1.5f, 0), new(10, 3, 0.3f));
        var soldier = SoldierAt(default, yaw);
        World.RunFrames(2);
        soldier.GetHit(100);
        World.Run(3);
        var player = World.SpawnPlayer(at: new(0, 0, -3));

        World.Hold(2.5f, Key.W);

        // The player set out from z = -3, so he must have walked over the body without being held
        // up.
        Assert.InRange(player.Transform.Position.Z, 6f, 8f);
        Assert.True(Physics.CastRay(soldier.RequireChild("hips").Transform.Position + Vector3.Up, Vector3.Down, out var shot,
            layers: PhysicsFilter.Masks.BulletBlockers));
        Assert.Equal("Flesh", shot.Collider.Object.Tag);
    }

    [Fact]
    public void ThePlayersRifleKillsHimAndHisBulletsHurtThePlayer()
    {
        var soldier = SoldierAt(new(0, 0, 10), yaw: 180);
        var player = World.SpawnPlayer();
        GameVar.autoAim = false;
        World.RunUntil(() => player.Require<IHealthManager>().health < 100, seconds: 8);

        for (var burst = 0; burst < 12 && !soldier.didCheckHealth; burst++)
        {
            // Aimed anew before each burst, since either of them may have moved; auto aim is off
            // and cannot help.
            World.LookAt(soldier.RequireChild("spine").Transform.Position);
            World.Hold(0.15f, Key.MouseLeft);
        }

        Assert.Equal(1, GameVar.killcount);
    }

    /// <summary>
    /// The floor ends at x = 22. From 2 m beyond it he is brought back; from 3 m he is removed,
    /// which lowers the enemy count from 2 to 1, logs one error and adds no kill.
    /// </summary>
    [Theory]
    [InlineData(24f, true)]
    [InlineData(25f, false)]
    public void OffTheMeshHeIsPutOnItOrCountedOffWithoutAKill(float x, bool stays)
    {
        GameVar.getEnemyCount = 2;
        var soldier = SoldierAt(new(x, 0, 0));

        World.RunFrames(2);

        Assert.Equal((stays, stays ? 2 : 1, 0), (soldier.Exists(), GameVar.getEnemyCount, GameVar.killcount));
        Assert.Equal(stays ? 0 : 1, World.TakeErrors().Length);
    }

    [Fact]
    public void BulletHolesComeFromTheSurfacesPoolInTurn()
    {
        var wall = Wall(new(0, 1, 5), new(2, 2, 0.2f));
        wall.Object.Tag = "Wood";
        var soldier = SoldierAt(default);
        World.RunFrames();
        var pool = soldier.hitFXManager.woodDecal_pool;

        // Runs once more than the pool has holes, so the last hit takes the first hole again.
        for (var i = 0; i <= pool.Length; i++)
            soldier.DecalManager(new Hit(wall, new(i * 0.1f, 1, 4.9f), Vector3.Back, 0), applyParent: true);

        Assert.All(pool, hole => Assert.True(hole.IsActiveInScene && hole.Transform.Parent == wall.Transform));
        // The wall's face is at z = 4.9 and the hole lies 0.025 m in front of it.
        Things.AssertNear(new(pool.Length * 0.1f, 1, 4.875f), pool[0].Transform.Position);
    }
}
