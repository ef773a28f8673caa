namespace Vantrel.Shooter;

/// <summary>The course of one kick: it eases from where it is to its peak, then returns to rest.</summary>
internal struct KickTrack<T>() where T : unmanaged
{
    private const float k_ShortestLeadIn = 0.001f;

    public T Start;
    public T Target;
    public float Duration; // of the return
    public float Elapsed = 1f; // in the present phase
    public bool LeadsIn;

    public readonly bool IsAtRest => !LeadsIn && Elapsed > Duration;

    public void Begin(T start, T target, float leadIn, float duration) =>
        (Start, Target, Duration, Elapsed, LeadsIn) = (start, target, duration, 0f, leadIn > k_ShortestLeadIn);

    /// <summary>
    /// Gives the eased way from start to peak while it leads in, and afterwards the share of the return that has passed.
    /// </summary>
    public float Advance(float dt, float leadIn)
    {
        Elapsed += dt;
        if (LeadsIn && Elapsed > leadIn)
            (LeadsIn, Elapsed) = (false, 0f);
        return LeadsIn ? EasingFunctions.EaseOutQuadratic(Elapsed / leadIn) : Maths.Share(Elapsed, Duration);
    }
}
