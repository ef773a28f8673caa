using Vantrel.App;

namespace Vantrel.Survival;

/// <summary>The health, the thirst and the hunger of the kit's player, and his death.</summary>
public sealed class PlayerStats : Component
{
    /// <summary>The most that can be gained of each of the three.</summary>
    public const int Full = 100;

    private const float k_FadeSeconds = 0.8f;

    /// <summary>While set, no soldier takes the player for a target.</summary>
    public static bool isPlayerDead;

    public int health = Full;

    /// <summary>Whether he gets thirsty and hungry.</summary>
    public bool useConsumeSystem = true;

    public int hydration = Full, satiety = Full;

    /// <summary>Seconds for the loss of one point or, once none is left, from one hurt to the next.</summary>
    public float hydrationSubstractionRate = 6f, satietySubstractionRate = 9f;

    /// <summary>Seconds since the last such loss.</summary>
    public float hydrationTimer, satietyTimer;

    public int thirstDamage = 1, hungerDamage = 1;

    public UiImage? damageScreenFX;
    public Color damageScreenColor = Color.White;

    /// <summary>The overlay's colour as it fades.</summary>
    public Color damageScreenColor_temp;

    public SoundSource? audioSource;
    public List<SoundClip> painClips = [];

    internal readonly WiredEvent m_OnDeath = new();

    public Vector3 playerPosition => Transform.Position;

    public Quaternion playerRotation => Transform.Rotation;

    public void ApplyDamage(int damage)
    {
        if (damage < 1 || isPlayerDead)
            return;

        if (painClips.Count > 0)
            audioSource?.PlayOnce(Chance.Pick(painClips));
        health -= damage;
        damageScreenColor_temp = damageScreenColor;
        damageScreenFX?.Color = damageScreenColor;
        StopRoutines();
        StartRoutine(HitFX());
    }

    // Soldiers hold their fire while the mission believes its player dead.
    protected override void OnCreated() => (isPlayerDead, GameVar.isPlayerAlive) = (false, true);

    protected override void OnFrame(float dt)
    {
        if (isPlayerDead)
            return;

        if (useConsumeSystem)
        {
            Drain(ref hydration, ref hydrationTimer, hydrationSubstractionRate, thirstDamage);
            Drain(ref satiety, ref satietyTimer, satietySubstractionRate, hungerDamage);
        }

        // Here and not in ApplyDamage, which radiation passes by. A load that is due brings him back to life.
        if (health < 1 && !SaveData.loadDataTrigger)
            Die();
    }

    protected override void OnDestroyed() => isPlayerDead = false;

    private void Drain(ref int supply, ref float timer, float seconds, int damage)
    {
        timer += Clock.FrameTime;
        if (timer < seconds)
            return;

        timer = 0f;
        if (supply > 0)
            supply--;
        else
            ApplyDamage(damage);
    }

    private void Die()
    {
        isPlayerDead = true;
        KitPlayer.Interrupt();
        WeaponManager.weaponManager?.HideWeaponOnDeath();
        m_OnDeath.Raise();
    }

    private IEnumerator<Wait> HitFX()
    {
        while (damageScreenColor_temp.A > 0f)
        {
            yield return Wait.NextFrame;
            var opacity = MathF.Max(0f, damageScreenColor_temp.A - Clock.FrameTime / k_FadeSeconds);
            damageScreenColor_temp = damageScreenColor_temp.WithAlpha(opacity);
            damageScreenFX?.Color = damageScreenColor_temp;
        }
    }
}
