/*
 * Checks how damage is reduced on its way to health, and what the handlers report back. Most cases
 * put a shield, an armour stack and a health manager on one object through Protected, add a
 * handler to that object, and compare what is left in them after a hit. The weak spot and event
 * cases build their own objects, because there the place of the handler or the absence of health
 * is the point. Each test has its own TestWorld, which Dispose takes down.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.DamageResult;

namespace Vantrel.Tests;

public sealed class DamageHandlerTests : IDisposable
{
    private const int k_Armour = FpsInventoryKey.ArmourBody;

    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// One point of armour stops two points of damage, and a started point is spent whole: 10
    /// damage costs 5 armour, 1 damage still costs 1. With 50 shield and 20 armour, a hit of 100
    /// loses 50 to the shield and 40 to the armour, so 10 reach health and leave 90. NaN and
    /// infinity must be refused before the shield or armour is touched.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 10f, DamageType.Default, Standard, 0, 0, 96)]
    [InlineData(0, 20, 10f, DamageType.Default, Blocked, 0, 15, 100)]
    [InlineData(0, 20, 1f, DamageType.Default, Blocked, 0, 19, 100)]
    [InlineData(50, 20, 30f, DamageType.Default, Blocked, 20, 20, 100)]
    [InlineData(50, 20, 100f, DamageType.Default, Standard, 0, 0, 90)]
    [InlineData(50, 20, 100f, DamageType.Fall, Ignored, 0, 0, 100)] // spent before the filter refuses
    [InlineData(50, 20, float.NaN, DamageType.Default, Ignored, 50, 20, 100)]
    [InlineData(50, 20, float.PositiveInfinity, DamageType.Default, Ignored, 50, 20, 100)]
    public void DamageGoesThroughShieldThenArmourThenHealth(
        int shield, int armour, float damage, DamageType type, DamageResult result, int shieldLeft, int armourLeft, int health)
    {
        var (inventory, cells, body) = Protected(armour);
        var handler = inventory.Object.Add(new ShieldedArmouredDamageHandler { m_InventoryKey = k_Armour });
        (cells.shield, handler.inDamageFilter) = (shield, DamageFilter.DefaultAllTeams);

        Assert.Equal(result, handler.AddDamage(damage, new Attacker(type)));
        Assert.Equal((shieldLeft, armourLeft, health), (cells.shield, inventory.Count(k_Armour), body.health));
    }

    /// <summary>
    /// Mitigation of 0.25 stops 10 of the 40 damage, so health falls by 30 to 70. The wear
    /// multiplier of 0 keeps all 5 armour, which shows that the share stopped does not depend on
    /// the armour spent.
    /// </summary>
    [Fact]
    public void ArmourThatDoesNotWearStillStopsItsShare()
    {
        var (inventory, _, body) = Protected(armour: 5);
        inventory.Object.Add(
            new ArmouredDamageHandler { m_InventoryID = k_Armour, m_ArmourDamageMultiplier = 0f, m_DamageMitigation = 0.25f })
            .AddDamage(40f);

        Assert.Equal((5, 70f), (inventory.Count(k_Armour), body.health));
    }

    /// <summary>
    /// The handler sits on a child and has to find the health manager on its parent. A hit of 15
    /// doubled takes 30 and is reported once; a hit of 0 still returns Critical but must not be
    /// reported, and a multiplier of 0 turns the hit into Ignored.
    /// </summary>
    [Theory]
    [InlineData(2f, 15f, Critical, 70f, 1)]
    [InlineData(2f, 0f, Critical, 100f, 0)]
    [InlineData(0f, 15f, Ignored, 100f, 0)]
    public void AWeakSpotMultipliesTheDamageAndTellsTheAttacker(float multiplier, float damage, DamageResult result, float health,
        int reports)
    {
        var player = m_World.SpawnPlayer();
        var body = m_World.Add(new BasicHealthManager());
        var head = body.Object.AddChild(new("Head")).Add(new BasicDamageHandler { m_Multiplier = multiplier, m_Critical = true });
        List<bool> reported = [];
        player.onHitTarget += (_, critical) => reported.Add(critical);

        Assert.Equal((result, health), (head.AddDamage(damage, default, new Attacker(owner: player.controller)), body.health));
        Assert.Equal(Enumerable.Repeat(true, reports), reported);
    }

    /// <summary>
    /// The direction runs from the source to the handler as a unit vector: gun at the origin,
    /// handler at z = 5, so Forward. Without a source it is zero.
    /// </summary>
    [Fact]
    public void OnlyTheEventHandlerWorksWithoutHealth()
    {
        var handler = m_World.Add(new EventDamageHandler { m_Multiplier = 2f }, at: new(0f, 0f, 5f));
        List<(float, Vector3)> hits = [];
        handler.m_OnDamage.Add((damage, direction, _) => hits.Add((damage, direction)));

        handler.AddDamage(3f, new Attacker { damageSourceTransform = m_World.Add(new SceneObject("Gun")).Transform });
        handler.AddDamage(4f);

        Assert.Equal([(6f, Vector3.Forward), (8f, Vector3.Zero)], hits);
        Assert.Equal(Ignored, m_World.Add(new BasicDamageHandler()).AddDamage(3f));
    }

    /// <summary>
    /// Shield and health join the object that carries the inventory, so a handler added there by
    /// the caller finds all three.
    /// </summary>
    private (FpsInventoryBase, ShieldManager, BasicHealthManager) Protected(int armour)
    {
        var inventory = Carrier.With(m_World, new FpsInventoryQuickSwitch(), Carrier.Stack(armour, id: k_Armour));
        return (inventory, inventory.Object.Add(new ShieldManager()), inventory.Object.Add(new BasicHealthManager()));
    }
}
