/*
 * Checks the melee weapon's timing, reach, blocking and choice of what to hurt and push. Held
 * gives the wielder the weapon and Victim puts a damageable box before the eyes; tests then press,
 * let simulated time pass, and read health or state. Blows and Impacts are small components that
 * record the calls the weapon makes to them.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class MeleeTests : WieldableTest
{
    /// <summary>
    /// A little more than one step of 0.02 seconds, so an event may fall one step off without
    /// failing the test.
    /// </summary>
    private const float k_Frame = 0.021f;

    [Fact]
    public void ASwingHitsAfterItsDelayAndNoOtherBeginsBeforeItsRecovery()
    {
        var (weapon, health) = (Held(new MeleeWeapon { m_Damage = 10f }), Victim(0.8f));

        weapon.PrimaryPress();
        Assert.Equal(0.6f, TimeUntil(() => health.health < 100f), k_Frame);
        // This press falls into the recovery and must be dropped, not stored: a second blow would
        // leave 80 health.
        weapon.PrimaryPress();
        // Counted from the blow, so the whole swing lasts 0.6 + 0.4 = 1 second.
        Assert.Equal(0.4f, TimeUntil(() => !weapon.attacking), 2f * k_Frame);
        World.Run(1f);

        Assert.Equal(90f, health.health);
    }

    [Fact]
    public void ABlockForbidsASwingButDoesNotStopOne()
    {
        var (weapon, health) = (Held(new MeleeWeapon { m_Damage = 10f }), Victim(0.8f));

        weapon.PrimaryPress();
        weapon.SecondaryPress();
        // The swing has ended after 1 second, so only the block that is still held can refuse the
        // next press.
        World.Run(1.1f);
        weapon.PrimaryPress();

        Assert.Equal((90f, true, false), (health.health, weapon.blocking, weapon.attacking));
    }

    /// <summary>
    /// The range of 1 is measured to the near face, where Victim's distance lies as well.
    /// </summary>
    [Theory]
    [InlineData(0.95f, false, false, 1)]
    [InlineData(1.05f, false, false, 0)]
    [InlineData(0.8f, true, false, 0)]
    [InlineData(0.8f, true, true, 1)]
    public void ItReachesItsRangeAndTriggersOnlyWhenAsked(float distance, bool isTrigger, bool hitsTriggers, int hits)
    {
        var blows = new Blows();
        var weapon = Held(new MeleeWeapon { m_QueryTriggerColliders = hitsTriggers }, blows);
        Victim(distance).Require<Collider>().IsTrigger = isTrigger;

        weapon.PrimaryPress();
        World.Run(1.1f);

        Assert.Equal((hits, false), (blows.Count, weapon.attacking));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABlowGoesToTheBodysObjectAndPushesTheBodyRatherThanAnImpactHandler(bool hasBody)
    {
        // Without a delay the blow lands inside PrimaryPress, so the results are read with no step
        // in between.
        var weapon = Held(new MeleeWeapon { m_Damage = 10f, m_Delay = 0f });
        var (whole, limb, impacts) = (new BasicHealthManager(), new BasicHealthManager(), new Impacts());
        var body = new Body { Mass = 5f, UsesGravity = false };
        // Two damage handlers on the whole take 10 each and leave 80, while the limb's single one
        // leaves 90. The different totals show which object was hit.
        var target = new SceneObject("Whole", Eyes + Vector3.Forward * 1.2f,
            components: [whole, new BasicDamageHandler(), new BasicDamageHandler()],
            children: [new("Limb", components: [new BoxCollider(), limb, new BasicDamageHandler()])]);
        (hasBody ? target.With(body) : target.RequireChild("Limb")).Add(impacts);
        World.Add(target);
        World.RunFrames();

        weapon.PrimaryPress();

        Assert.Equal(hasBody ? (80f, 100f) : (100f, 90f), (whole.health, limb.health));
        Assert.Equal(hasBody ? 0f : 15f, impacts.Force.Z, 0.01f);
        // The push of 15 on a mass of 5 gives a speed of 3. Without a body on the target this one
        // is attached to nothing and stays at rest.
        Assert.Equal(hasBody ? 15f / 5f : 0f, body.Velocity.Z, 0.01f);
    }

    [Fact]
    public void AWeaponThatIsPutAwayComesBackAtRest()
    {
        var (weapon, health) = (Held(new MeleeWeapon()), Victim(0.8f));
        weapon.PrimaryPress();
        weapon.SecondaryPress();

        weapon.Enabled = false;
        weapon.Enabled = true;
        Assert.Equal((false, false), (weapon.attacking, weapon.blocking));
        // One second is longer than the delay of 0.6, so a blow left over from before the weapon
        // was put away would show here.
        World.Run(1f);

        Assert.Equal(100f, health.health);
    }

    [Fact]
    public void WithoutAWielderItRemovesItself()
    {
        var weapon = World.Add(new MeleeWeapon());
        World.RunFrames();
        Assert.False(weapon.Exists());
    }

    [Fact]
    public void WithoutAnInventoryItemNoButtonReachesIt()
    {
        var weapon = Held(new MeleeWeapon(), new InputMeleeWeapon());
        World.Tap(Key.MouseLeft);
        Assert.False(weapon.attacking);
    }

    [Fact]
    public void TheCrosshairIsToldOnceOfHidingAndShowing()
    {
        var weapon = Held(new MeleeWeapon());
        List<byte> told = [];
        weapon.onCrosshairChanged += kind => told.Add(kind);

        // The crosshair is already shown at first, so the first call tells nothing, nor does the
        // second hiding: four calls, two notices.
        Array.ForEach([weapon.ShowCrosshair, weapon.HideCrosshair, weapon.HideCrosshair, weapon.ShowCrosshair],
            (Action call) => call());

        Assert.Equal([FpsCrosshair.None, FpsCrosshair.Default], told);
    }

    /// <summary>
    /// The near face lies at the given distance. The damage handler is needed to pass blows on to
    /// the health manager that is returned.
    /// </summary>
    private BasicHealthManager Victim(float distance) =>
        Box(new(-1f, 1f, distance), new(1f, 2f, distance + 1f), new BasicHealthManager(), new BasicDamageHandler())
            .Require<BasicHealthManager>();

    private sealed class Blows : Component, IMeleeHitExtension
    {
        public int Count { get; private set; }

        public void OnMeleeHit(Hit hit) => Count++;
    }

    private sealed class Impacts : Component, IImpactHandler
    {
        public Vector3 Force { get; private set; }

        /// <summary>
        /// Forces are added up, so a push delivered twice would show as 30 instead of 15.
        /// </summary>
        public void HandlePointImpact(Vector3 position, Vector3 force) => Force += force;
    }
}
