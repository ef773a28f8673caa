/*
 * Checks how health falls, returns and ends, how falls and landings are reported, and which damage
 * a filter lets through. Some tests use a whole player on the constructor's floor, others a bare
 * health manager, because a death costs a life only for the player. The lives and attempts are
 * static values in GameVar, and the tests count on their starting at 3 and 1.
 */
using Vantrel.App;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class HealthTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public HealthTests() => Ground.Floor();

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// From 11.5 metres the speed is about 15, so 5 above the limit cost 16.7. From 90 metres the
    /// sum passes 100 and the fall kills.
    /// </summary>
    [Theory] // the speed is the root of 2 * 9.8 * height; each metre a second above 10 costs a thirtieth of 100
    [InlineData(4f, 0f)]
    [InlineData(11.5f, 16.7f)]
    [InlineData(31.9f, 50f)]
    [InlineData(90f, 100f)]
    public void AFallHurtsByItsHeight(float height, float damage)
    {
        var player = m_World.SpawnPlayer(at: new(0, height, 0));
        m_World.Run(5f);

        Assert.Equal(100f - damage, player.healthManager!.health, 1.5f);
        Assert.Equal(damage < 100f, player.isAlive);
    }

    /// <summary>
    /// Damage is 100 times the share of the way from minForce to fullForce, and goes on past it:
    /// (70 - 10) / 30 gives 200. With both forces equal there is no span to divide by, and a speed
    /// above them gives the largest float.
    /// </summary>
    [Theory]
    [InlineData(10f, 40f, 0f)]
    [InlineData(70f, 40f, 200f)]
    [InlineData(10.1f, 10f, float.MaxValue)]
    public void ImpactDamageHasNoCap(float speed, float fullForce, float damage) =>
        Assert.Equal(damage, BaseCharacter.ImpactDamage(speed, minForce: 10f, fullForce));

    [Fact]
    public void DeathIsAnnouncedAfterTheCollapseAndBeforeALifeIsSpent()
    {
        var player = m_World.SpawnPlayer();
        var (health, log) = (player.Require<BasicHealthManager>(), HeardAudio.Of(player));
        health.onHealthChanged += (from, to, _, _) => log.Add($"health {from} to {to}");
        player.onIsAliveChanged += (_, alive) => log.Add($"alive {alive}, height {Percent()} %");
        float Percent() => MathF.Round(100f * player.motionController!.GetHeightMultiplier());
        health.m_OnIsAliveChanged.Add(_ => log.Add($"{GameVar.noOfLives} lives"));
        player.m_DamageAudioThreshold = 10f;

        health.AddDamage(10f);
        health.AddDamage(200f);
        // The dead take no more damage, so this adds nothing to the log.
        health.AddDamage(5f);

        // Damage equal to the threshold already causes a cry. At the alive event the body is down
        // to 45 % of its height, and the last listener still sees 3 lives; the life is gone only
        // afterwards.
        Assert.Equal(["health 100 to 90", "Pain", "health 90 to 0", "Collapse", "alive False, height 45 %", "3 lives"], log);
        Assert.Equal((2, 2f, true, false), (GameVar.noOfLives, GameVar.noOfAttempts, GameVar.didDied, GameVar.isPlayerAlive));
    }

    [Theory]
    [InlineData(1f, false)]
    [InlineData(4f, true)]
    public void ALandingIsReportedWithItsSurface(float height, bool hard)
    {
        // Looked up before the player is spawned, so that the floor's collider is the one found.
        Scenes.FindFirst<Collider>()!.Object.Add(new SimpleSurface { m_Surface = FpsSurfaceMaterial.Wood });
        var player = m_World.SpawnPlayer(new(0, height, 0));
        player.audioHandler = new HeardAudio();
        var landings = new List<(int, bool)>();
        player.onLanded += (surface, wasHard) => landings.Add((surface, wasHard));
        m_World.Run(2f);

        Assert.Equal([(FpsSurfaceMaterial.Wood, hard)], landings);
    }

    [Fact]
    public void OnlyThePlayersDeathCostsALife()
    {
        var barrel = m_World.Add(new BasicHealthManager());
        barrel.AddDamage(100f);

        Assert.False(barrel.isAlive);
        Assert.Equal((3, 1f), (GameVar.noOfLives, GameVar.noOfAttempts));
    }

    [Fact]
    public void OnlyHealingRevivesAndBrokenAmountsAreIgnored()
    {
        var health = m_World.Add(new BasicHealthManager());
        health.AddDamage(float.NaN);
        health.AddDamage(float.PositiveInfinity);
        health.healthMax = 60f;
        Assert.Equal(60f, health.health);

        health.health = 0f;
        // Negative damage raises health to 20 but leaves the manager dead; only AddHealth brings
        // it back, and no further than the maximum of 60.
        health.AddDamage(-20f);
        health.AddHealth(float.NaN);
        Assert.Equal((20f, false), (health.health, health.isAlive));

        health.AddHealth(500f);
        Assert.Equal((60f, true), (health.health, health.isAlive));
    }

    [Theory]
    [InlineData(DamageType.Default, false)]
    [InlineData(DamageType.Fall, true)]
    [InlineData(DamageType.Drowning, true)]
    [InlineData(DamageType.Fall | DamageType.Default, false)]
    public void WhoCannotHurtHimselfStillFallsAndDrowns(DamageType type, bool hurts)
    {
        var player = m_World.SpawnPlayer();
        var health = player.Require<BasicHealthManager>();
        health.m_CanDamageSelf = false;

        health.AddDamage(10f, new BaseCharacter.ImpactDamageSource(player) { outDamageFilter = new(type, DamageTeamFilter.All) });

        Assert.Equal(hurts ? 90f : 100f, health.health);
    }

    [Fact]
    public void HealthComesBackAfterTheDelayAlsoAcrossASave()
    {
        var (hurt, loaded) = (m_World.Add(new RechargingHealthManager()), m_World.Add(new RechargingHealthManager()));
        hurt.AddDamage(30f);
        m_World.Run(4f);
        SaveData.Copy(hurt, loaded);
        m_World.Run(0.9f);
        // 4.9 s have passed since the damage, 4 of them before the copy, and the delay is not yet
        // over.
        Assert.Equal(70f, loaded.health);

        loaded.AddDamage(1f); // too little to start the delay anew
        m_World.Run(2.1f);
        // Had the single point restarted the delay, health would still be 69 after these 2.1 s.
        Assert.Equal(79f, loaded.health, 0.3f);
    }

    /// <summary>
    /// The high byte holds teams and the low byte kinds of damage, and both must share a bit.
    /// Friendly fire lifts the team condition only.
    /// </summary>
    [Theory]
    [InlineData(0x0101, 0xFEFF, false, false)] // team 1 against all but team 1
    [InlineData(0x0101, 0xFEFF, true, true)]
    [InlineData(0x0201, 0xFEFF, false, true)]
    [InlineData(0xFF04, 0xFF01, true, false)] // no kind in common
    public void DamagePassesWithAKindAndATeamInCommon(ushort dealt, ushort taken, bool friendlyFire, bool passes) =>
        Assert.Equal(passes, new DamageFilter(dealt).CollidesWith(taken, friendlyFire));

    [Fact]
    public void TeamsAreNumberedFromOneToEight()
    {
        var filter = new DamageFilter(DamageType.Default, DamageTeamFilter.None);
        filter.AddTeam(1);
        filter.AddTeam(8);
        filter.AddTeam(9);
        filter.RemoveTeam(0);

        ushort[] values =
        [
            filter, DamageFilter.AllNotTeam3, DamageFilter.DefaultTeam5,
            DamageFilter.FromTypeAndTeam(DamageType.Explosion, 0), DamageFilter.FromTypeAndExcludedTeam(DamageType.Fall, 9),
        ];
        // Team n is bit n + 7: team 8 is 0x8000, and leaving out team 3 clears 0x0400. Team
        // numbers 0 and 9 change no team bits, so the last two values keep all teams.
        Assert.Equal([0x8101, 0xFBFF, 0x1001, 0xFF04, 0xFF02], values);
        Assert.Equal(3, m_World.TakeErrors().Length);
    }
}
