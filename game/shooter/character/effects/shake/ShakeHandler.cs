/*
 * Brings two kinds of shake to its receivers. Shake pushes a blast once to each enabled receiver
 * in reach, while steady tremors are pulled: a derived class calls TickShakeHandler in its update
 * and gets the level through DoShakeContinuous. Both lists are static and filled by OnEnabled and
 * emptied by OnDisabled, so an override of either must call the base.
 */
namespace Vantrel.Shooter;

/// <summary>Receives the blasts nearby, and the strongest of all steady tremors at its place.</summary>
public abstract class ShakeHandler : Component
{
    private const float k_MinimumDurationMultiplier = 0.25f; // at the edge of a blast
    private const float k_MaxLevel = 10f;

    private static readonly List<IShakeZone> s_Shakers = new(8);
    private static readonly List<ShakeHandler> s_ShakeHandlers = new(4);

    /// <summary>The least that every receiver trembles.</summary>
    public static float globalShake { get; set => field = Maths.Clamp(value, 0f, k_MaxLevel); }

    public float continuousShake { get; set => field = Maths.Clamp(value, 0f, k_MaxLevel); }

    /// <summary>Scales steady tremors.</summary>
    public float continuousMultiplier { get; set => field = Maths.Clamp01(value); } = 1f;

    /// <summary>Scales blasts.</summary>
    public float concussionMultiplier { get; set => field = Maths.Clamp01(value); } = 1f;

    public static void AddShaker(IShakeZone? zone)
    {
        if (zone != null && !s_Shakers.Contains(zone))
            s_Shakers.Add(zone);
    }

    public static void RemoveShaker(IShakeZone zone) => s_Shakers.Remove(zone);

    /// <summary>A blast: full within the inner radius, weaker and shorter over the falloff distance.</summary>
    public static void Shake(
        Vector3 position, float innerRadius, float falloffDistance, float strength, float duration,
        bool requiresGrounding = false)
    {
        // DoShake must not enable or disable a receiver, since changing the list inside this
        // foreach throws.
        foreach (var receiver in s_ShakeHandlers)
        {
            var distance = Vector3.Distance(receiver.Transform.Position, position);
            if (distance >= innerRadius + falloffDistance)
                continue;
            // With an inner radius of 2, a falloff of 4 and a distance of 5, the share is 1 - 3/4
            // = 0.25: a quarter of the strength, for 0.25 + 0.75 * 0.25 = 0.44 of the duration.
            var share = 1f - Maths.Share(distance - innerRadius, falloffDistance);
            var lasting = duration * float.Lerp(k_MinimumDurationMultiplier, 1f, share);
            receiver.DoShake(strength * share * receiver.concussionMultiplier, lasting, requiresGrounding);
        }
    }

    public abstract void DoShake(float strength, float duration, bool requiresGrounding);

    protected abstract void DoShakeContinuous(float strength);

    protected virtual void TickShakeHandler()
    {
        // Tremors do not add up: levels of 0.5 and 2 give 2. The multiplier comes last, so it
        // scales the global level too.
        var level = MathF.Max(continuousShake, globalShake);
        foreach (var zone in s_Shakers)
            level = MathF.Max(level, zone.GetStrengthAtPosition(Transform.Position));
        DoShakeContinuous(level * continuousMultiplier);
    }

    protected override void OnEnabled() => s_ShakeHandlers.Add(this);

    protected override void OnDisabled() => s_ShakeHandlers.Remove(this);
}
