/*
 * Checks thrown weapons from the press to the projectile's return: timing, speed, stock, held
 * model, and grenades with and without an explosion. Thrower builds a weapon with a pooled
 * projectile and three pieces in stock; Throw waits out the draw, throws hard and returns the
 * projectile as soon as it appears. InFlight looks the projectile up in the scene and is null once
 * it is gone, which the grenade tests use to notice the end of a flight.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class ThrowTests : WieldableTest
{
    private const float k_Frame = 0.021f;

    private static ThrownWeaponProjectile? InFlight => Scenes.FindFirst<ThrownWeaponProjectile>();

    /// <summary>
    /// The hand is full again when the throw's duration is over, and the next throw follows after
    /// another draw of 0.3: 0.8 + 0.3 = 1.1. When spawn and duration are both 0.5, the next throw
    /// comes at 0.5 without that draw.
    /// </summary>
    [Theory]
    [InlineData(true, 0.5f, 0.8f, 0.8f, 1.1f)]
    [InlineData(false, 0.2f, 1f, 1f, 1.3f)]
    [InlineData(true, 0.5f, 0.5f, 0.5f, 0.5f)]
    public void AThrowEmptiesTheHandFillsItAgainAndOnlyThenAllowsTheNext(
        bool heavy, float spawn, float duration, float full, float next)
    {
        var weapon = Thrower(new RigidbodyThrownProjectile());
        if (heavy)
            (weapon.m_SpawnTimeStrong, weapon.m_ThrowDurationStrong) = (spawn, duration);
        else
            (weapon.m_SpawnTimeWeak, weapon.m_ThrowDurationWeak) = (spawn, duration);
        List<float> throws = [];
        weapon.onThrowHeavy += () => throws.Add(Clock.Time);
        weapon.onThrowLight += () => throws.Add(Clock.Time);
        Action press = heavy ? weapon.ThrowHeavy : weapon.ThrowLight;
        // Presses in each step while waiting, so a throw happens at the first moment the weapon
        // allows it, and one allowed too early would be caught.
        bool PressingUntil(bool done)
        {
            press();
            return done;
        }

        Assert.Equal(0.3f, TimeUntil(() => PressingUntil(throws.Count > 0)), 4f * k_Frame); // the draw
        World.RunUntil(() => InFlight != null);
        Assert.Equal(spawn, Clock.Time - throws[0], k_Frame);
        Assert.Equal(heavy ? 7.5f : 5f, InFlight!.Require<Body>().Velocity.Z, 0.01f);
        // One of the three pieces is spent by the time the projectile appears.
        Assert.Equal(2, Wielder.inventory!.Count(100));
        World.RunUntil(() => PressingUntil(weapon.m_HeldObject!.Active));
        Assert.Equal(full, Clock.Time - throws[0], 3f * k_Frame);
        World.RunUntil(() => PressingUntil(throws.Count > 1));
        Assert.Equal(next, throws[1] - throws[0], 2f * k_Frame);
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.5f)]
    public void AThrowTakesItsShareOfTheWieldersSpeed(float share)
    {
        var weapon = Thrower(new RigidbodyThrownProjectile());
        weapon.m_InheritVelocity = share;
        // The key goes down before Throw, whose half second of waiting brings the wielder up to
        // speed sideways.
        InputFeed.KeyDown(Key.D);

        var body = Throw(weapon).Require<Body>();

        Assert.Equal(share * Wielder.motionController!.characterController.velocity.X, body.Velocity.X, 0.01f);
        // Rules out a wielder who stands still, for whom the line above would hold with any share.
        Assert.True(share == 0f || body.Velocity.X > 1f);
    }

    [Fact]
    public void PutAwayAfterTheSpawnTheHandComesBackFull()
    {
        var weapon = Thrower(new RigidbodyThrownProjectile());
        Throw(weapon);
        Assert.False(weapon.m_HeldObject!.Active);

        weapon.Object.Active = false;
        weapon.Object.Active = true;

        Assert.True(weapon.m_HeldObject.Active);
    }

    [Fact]
    public void AGrenadeBurnsItsFuseAnewInEveryFlightAndStartsWithoutSpin()
    {
        var weapon = Thrower(new GrenadeThrownProjectile { m_Delay = 4f, m_Explosion = Blast() });
        // With a pool of one, the second flight reuses the first grenade, so a fuse or spin that
        // was not reset would show.
        PoolManager.CreatePool(weapon.m_SpawnedProjectile, 1);

        for (var flight = 0; flight < 2; flight++)
        {
            var body = Throw(weapon).Require<Body>();
            Assert.Equal(Vector3.Zero, body.AngularVelocity);
            Assert.Equal(4f, TimeUntil(() => InFlight == null), 2f * k_Frame);
            // The explosion has to name the thrower's controller as its source.
            Assert.Same(Wielder.controller, Scenes.FindFirst<PooledExplosion>()!.controller);
        }
    }

    [Fact]
    public void AContactGrenadeExplodesOnceAlsoBetweenTwoColliders()
    {
        // The two boxes meet at x = 0, right in the line of flight, so the grenade touches both at
        // once.
        Box(new(-2f, 0f, 2f), new(0f, 3f, 3f));
        Box(new(0f, 0f, 2f), new(2f, 3f, 3f));
        Throw(Thrower(new ContactGrenadeThrownProjectile { m_Explosion = Blast() }));

        World.RunUntil(() => InFlight == null);
        // Gives a second explosion a few frames to appear before they are counted.
        World.RunFrames(3);

        // The face at 2 less the grenade's radius of 0.05 is 1.95.
        Assert.Equal(1.95f, Assert.Single(Scenes.FindAll<PooledExplosion>([])).explosionCenter.Z, 0.05f);
    }

    [Theory]
    [InlineData(typeof(GrenadeThrownProjectile))]
    [InlineData(typeof(ContactGrenadeThrownProjectile))]
    public void WithoutAnExplosionAGrenadeLogsAndGoesBack(Type kind)
    {
        Throw(Thrower((ThrownWeaponProjectile)Activator.CreateInstance(kind)!));
        World.RunUntil(() => InFlight == null);
        // Both kinds log this same text, so the contact grenade is expected to name
        // GrenadeThrownProjectile too.
        Assert.Equal(["Explosion prototype not set for GrenadeThrownProjectile object."], World.TakeErrors());
    }

    [Fact]
    public void WithoutAProjectileNothingIsSpent()
    {
        var weapon = Carried(new ThrownWeapon(), quantity: 1);
        // Waits out the draw, so that only the missing projectile can prevent the throw.
        World.Run(1f);
        weapon.ThrowHeavy();
        World.Run(1f);
        Assert.Equal(1, Wielder.inventory!.Count(100));
    }

    private static PooledExplosion Blast() =>
        new SceneObject("Blast", components: [new PooledObject()]).Add(new PooledExplosion());

    /// <summary>
    /// Continuous collision keeps so small a body from passing through a wall between two steps.
    /// The pooled component on the thing serves as the weapon's prototype, and the model can only
    /// be added once the weapon has an object to carry it.
    /// </summary>
    private ThrownWeapon Thrower(ThrownWeaponProjectile projectile)
    {
        var body = new Body { IsContinuous = true };
        var thing = new SceneObject("Thing", components: [new SphereCollider { Radius = 0.05f }, body, projectile])
        {
            Layer = PhysicsFilter.LayerIndex.SmallDynamicObjects,
        };
        var weapon = Carried(new ThrownWeapon { m_SpawnedProjectile = thing.Add(new PooledObject()), m_DrawDuration = 0.3f }, 3);
        weapon.m_HeldObject = weapon.Object.AddChild(new("Model"));
        return weapon;
    }

    private ThrownWeaponProjectile Throw(ThrownWeapon weapon)
    {
        // Longer than the draw of 0.3, during which a throw would be ignored.
        World.Run(0.5f);
        weapon.ThrowHeavy();
        World.RunUntil(() => InFlight != null, seconds: 1f);
        return InFlight!;
    }
}
