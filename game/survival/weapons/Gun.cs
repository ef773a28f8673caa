/*
 * Turns one use into one round spent, a sound, a flash and a ray from the eyes. The inventory is
 * the only store of rounds: there is no magazine, and the count is summed afresh whenever it is
 * asked for. The flash is a small countdown that Use starts and OnFrame runs down.
 */
using Vantrel.Mission;
using Vantrel.Shooter;
using static Vantrel.Shooter.PhysicsFilter;

namespace Vantrel.Survival;

/// <summary>A weapon that fires rays, straight from the rounds in the inventory.</summary>
public sealed class Gun : Weapon
{
    private const float k_Range = 200f;
    private const float k_Earshot = 25f;
    private const float k_FlashSeconds = 0.04f;
    private const float k_ShotVolume = 0.65f;

    private static readonly int s_Fire = NameHash.Of("Fire");

    internal string m_Rounds = ""; // the title of its rounds
    /// <summary>
    /// At 0.02, a shot may be up to 1 metre off at 50 metres.
    /// </summary>
    internal float m_Spread; // the most that a shot strays, in metres for each metre
    internal SceneObject m_Flash = null!;
    internal SoundClip[] m_Shots = [];
    internal SoundClip? m_DryFire;

    private float m_FlashLeft;

    public override int Rounds
    {
        get
        {
            var rounds = 0;
            foreach (var stack in CvFPSInventoryExtended.ammoItems)
                rounds += stack.title == m_Rounds ? stack.stackSize : 0;
            return rounds;
        }
    }

    protected override void Use()
    {
        if (Inventory.FindByTitle(m_Rounds) is not { } rounds)
        {
            // Use may come again while the button is held, so only the frame of the press makes
            // the empty click.
            if (Input.WentDown(Button))
                Require<SoundSource>().PlayOnce(m_DryFire);
            return;
        }

        Inventory.UseUnit(rounds);
        Require<SoundSource>().PlayOnce(Chance.Pick(m_Shots), k_ShotVolume);
        Require<Animator>().SetTrigger(s_Fire);
        (m_Flash.Active, m_FlashLeft, ReticleAnimation.shot) = (true, k_FlashSeconds, true);

        // The random offset lies across a forward length of 1, which makes the spread a slope that
        // grows with distance.
        var direction = Eyes.DirectionToWorld((Chance.InsideCircle() * m_Spread).WithZ(1f)).Normalized;
        if (Physics.CastRay(Eyes.Position, direction, out var hit, k_Range, Masks.BulletBlockers, TriggerMode.Never))
            Require<BulletAmmoEffect>().Hit(hit, direction, hit.Distance, float.PositiveInfinity, damageSource: null);
        CoverList.NotifyNPCAboutShot(Eyes.Position, k_Earshot);
    }

    protected override void OnFrame(float dt)
    {
        // Can only switch the flash off. With frames of 0.016 seconds, 0.04 falls to 0.024, 0.008
        // and then below zero, so the third frame ends it.
        m_Flash.Active &= (m_FlashLeft -= dt) > 0f;
        base.OnFrame(dt);
    }

    /// <summary>
    /// The countdown rests while the gun is disabled, so a flash left on would show again with the
    /// weapon.
    /// </summary>
    protected override void OnDisabled() => m_Flash.Active = false;
}
