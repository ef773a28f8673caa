/*
 * Carries a hit from the struck collider to the loss of health, along with its sounds, particles
 * and bullet holes. ApplyHit runs on the soldier who is named as the sender: he plays the effects,
 * then looks above the collider for the one who was struck and calls GetHit on him. GetHit lowers
 * the health and alerts friends, but death waits until OnFrame finds the health at 0 or below. The
 * effects and decal pools come from hitFXManager, which OnCreated must have set.
 */
namespace Vantrel.Mission;

// Being shot at.
public sealed partial class NPC
{
    private const float k_DecalLift = 0.025f;

    public int health = 100;
    public HealthBar? healthBar;
    public HitFXManager hitFXManager = null!;

    public SoundSource? hitSFX;
    public SoundClip? hitSound;
    public SoundSource? voiceSFX;
    public SoundClip[] enemySpotted = [];

    public int decalIndex_wood;
    public int decalIndex_concrete;
    public int decalIndex_dirt;
    public int decalIndex_metal;

    /// <summary>Takes whole points only. If that was the last of his health, he dies in his next frame.</summary>
    public void GetHit(float damage, Transform? damageSender = null)
    {
        // The cast drops the fraction, so 4.7 takes 4 points and 0.9 takes none. Clamping first
        // keeps a huge value within what the cast can hold.
        health -= (int)Math.Clamp(damage, short.MinValue, short.MaxValue);
        ChangeHealthbarValue();
        if (health >= 1)
            hitSFX?.PlayOnce(hitSound);
        Shout();
    }

    /// <summary>A whole hit, on the soldier whom the hit object is part of.</summary>
    public void ApplyHit(Hit hit, float amount)
    {
        RicochetSFX();
        HitParticlesFXManager(hit);
        hit.Collider.Transform.Parent?.GetInParents<NPC>()?.GetHit(amount, Transform);
    }

    public void RicochetSFX() => PlayOneOf(hitFXManager.ricochetSounds, source);

    public void HitParticlesFXManager(Hit hit)
    {
        if (hitFXManager.BurstFor(hit.Collider.OrNone()?.Object.Tag) is not { } burst)
            return;
        burst.Transform.Position = hit.Point;
        burst.Transform.LookAt(Position);
        burst.Play();
    }

    /// <summary>Turns him on the player, unless he knows of him already.</summary>
    public void ListenToPlayerShot()
    {
        if (!m_Vision.LearnOfPlayer())
            return;
        Engage(m_Vision.potentialTargets[0].Transform);
        // Asked before the flag is set below, so the alert is heard only if he had not detected
        // the player yet.
        if (!m_Vision.playerDetected)
            PlayOneOf(enemySpotted, voiceSFX);
        m_Vision.playerDetected = true;
    }

    /// <summary>Puts the next bullet hole of the hit surface's pool on it.</summary>
    public void DecalManager(Hit hit, bool applyParent)
    {
        var decal = hit.Collider.Object.Tag switch
        {
            "Wood" => Next(hitFXManager.woodDecal_pool, ref decalIndex_wood),
            "Dirt" => Next(hitFXManager.dirtDecal_pool, ref decalIndex_dirt),
            "Metal" => Next(hitFXManager.metalDecal_pool, ref decalIndex_metal),
            _ => Next(hitFXManager.concreteDecal_pool, ref decalIndex_concrete),
        };
        if (!decal.Exists())
            return;

        decal.Active = true;
        decal.Transform.SetPose(hit.Point + hit.Normal * k_DecalLift, Quaternion.Between(Vector3.Back, hit.Normal));
        if (applyParent)
            decal.Transform.SetParent(hit.Transform);

        static SceneObject? Next(SceneObject[] pool, ref int index)
        {
            var decal = pool.ElementAtOrDefault(index);
            // Goes round the pool: with three decals 0, 1, 2 and then 0 again, which moves the
            // oldest hole. An empty pool gives null and leaves the index at 0.
            index = index + 1 < pool.Length ? index + 1 : 0;
            return decal;
        }
    }

    public void ChangeHealthbarValue() => healthBar?.Show(health);

    private static void PlayOneOf(SoundClip[] clips, SoundSource? on)
    {
        if (clips.Length > 0)
            on?.PlayOnce(Chance.Pick(clips));
    }
}
