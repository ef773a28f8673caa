using Vantrel.App;
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Shooter.HealthPickup;
using static Vantrel.Tests.Carrier;

namespace Vantrel.Tests;

public sealed class PickupTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly FpsSoloCharacter m_Player;

    public PickupTests()
    {
        Ground.Floor();
        m_Player = m_World.SpawnPlayer(template: PlayerTemplate.Build(new FpsInventoryQuickSwitch()));
    }

    private IInventory Inventory => m_Player.inventory!;
    private IHealthManager Health => m_Player.healthManager!;

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(true, new[] { 30, 60, 90, 100, 100 })]
    [InlineData(false, new[] { 30, 30, 30, 30, 30 })]
    public void OnlyAReplenishingCrateNeverRunsDry(bool replenishes, int[] expected)
    {
        var crate = m_World.Add(new InteractiveMultiPickup { m_Items = [null, Stack(30)], m_Replenish = replenishes });
        m_World.RunFrames();

        Assert.Same(crate, GameVar.imp);
        Assert.Equal(expected, Array.ConvertAll(expected, _ =>
        {
            crate.Interact(m_Player);
            m_World.RunFrames();
            return Inventory.Count();
        }));
    }

    [Fact]
    public void AnItemPickupKeepsTheRestAndRespawnsAfterItsActiveTime()
    {
        Inventory.AddItem(Stack(90).Live());
        var pickup = m_World.Add(new InventoryItemPickup
        {
            m_ItemPrefab = Stack(30),
            m_ConsumeResult = InventoryItemPickup.PickupConsumeResult.Respawn,
            m_RespawnDuration = 1f,
        });
        m_World.RunFrames();

        pickup.Trigger(m_Player);
        Assert.Equal(20, pickup.item!.quantity);
        Inventory.GetItem(RoundsID)!.quantity = 1;
        pickup.Trigger(m_Player);
        Assert.Equal(21, Inventory.Count());

        m_World.Run(0.5f);
        pickup.Object.Active = false;
        m_World.Run(1f);
        pickup.Object.Active = true;
        m_World.Run(0.4f);
        Assert.Empty(pickup.Transform.Children);
        m_World.Run(0.2f);
        Assert.Equal(30, pickup.item?.quantity);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APooledPickupOffersAFreshItemEachTime(bool isUsable)
    {
        Component pickup =
            isUsable ? new InteractivePickup { m_Item = Stack(30) } : new InventoryItemPickup { m_ItemPrefab = Stack(30) };
        var prototype = new SceneObject("Pickup", components: [pickup]).Add(new PooledObject());
        PoolManager.CreatePool(prototype, 1);

        for (var round = 1; round <= 3; round++)
        {
            var copy = PoolManager.GetPooledObject<PooledObject>(prototype)!;
            m_World.RunFrames();
            copy.Get<InteractivePickup>()?.Interact(m_Player);
            copy.Get<IPickup>()?.Trigger(m_Player);
            Assert.Equal((30 * round, false), (Inventory.Count(), copy.Object.Active));
        }
    }

    [Theory]
    [InlineData(HealType.FixedValue, 10f, 40f, 50f, false)]
    [InlineData(HealType.Factor, 0.25f, 40f, 65f, false)]
    [InlineData(HealType.MissingFactor, 0.5f, 40f, 70f, false)]
    [InlineData(HealType.FixedValue, 10f, 100f, 100f, true)]
    [InlineData(HealType.FixedValue, 10f, 0f, 10f, false)]
    public void AHealthPickupHealsWhoeverIsHurtButRevivesNobody(
        HealType type, float amount, float before, float after, bool stays)
    {
        Health.health = before;
        var pickup = m_World.Add(new HealthPickup { m_HealType = type, m_HealAmount = amount });

        pickup.Trigger(m_Player);
        m_World.RunFrames();

        Assert.Equal((after, stays, before > 0f), (Health.health, pickup.Exists(), Health.isAlive));
    }

    [Fact]
    public void AUsablePickupIsOfferedOnlyWhileItIsThereAlsoAfterALoad()
    {
        var template = new SceneObject("Medkit", Vector3.Right * 5f, components:
        [
            new SphereCollider { IsTrigger = true },
            new HealthPickup { m_ConsumeResult = RefillPickup.ConsumeResult.Respawn, m_RespawnDuration = 1f },
            new InteractivePickupTrigger(),
        ]);
        var used = template.Spawn();
        m_World.RunFrames();
        Health.health = 50f;

        used.Require<InteractivePickupTrigger>().Interact(m_Player);
        var loaded = template.Spawn();
        SaveData.Copy(used.Require<HealthPickup>(), loaded.Require<HealthPickup>());
        m_World.Run(0.5f);
        Assert.Equal((60f, false, false), (Health.health, IsOffered(used), IsOffered(loaded)));

        m_World.Run(0.6f);
        Assert.True(IsOffered(used) && IsOffered(loaded));

        static bool IsOffered(SceneObject pickup) => pickup.Require<Collider>().Enabled;
    }

    [Fact]
    public void PickupsForSeveralUsesKeepTheRestThroughASave()
    {
        var shield = m_Player.Object.Add(new ShieldManager { m_Shield = 75f, m_StepCapacity = 25f, m_StepCount = 4 });
        RefillPickup[] Pickups() =>
            [m_World.Add(new HealthPickup { m_HealAmount = 50f, m_SingleUse = false }),
                m_World.Add(new ShieldPickup { m_StepCount = 3, m_SingleUse = false })];
        var (saved, loaded) = (Pickups(), Pickups());

        Health.health = 80f;
        Array.ForEach(saved, pickup => pickup.Trigger(m_Player));
        (Health.health, shield.shield) = (10f, 0f);
        foreach (var (from, to) in saved.Zip(loaded))
        {
            SaveData.Copy(from, to);
            to.Trigger(m_Player);
        }
        m_World.RunFrames();

        Assert.Equal((40f, 50f), (Health.health, shield.shield));
        Assert.DoesNotContain(loaded, pickup => pickup.Exists());
    }
}
