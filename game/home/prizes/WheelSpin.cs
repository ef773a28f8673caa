namespace Vantrel.Home;

/// <summary>How the prize wheel slows down: four rounds of ever smaller and slower steps, which always end on a slot.</summary>
internal static class WheelSpin
{
    public const int k_SlotAngle = 30; // degrees

    private static readonly (int StepsPerSlot, string Sound)[] s_Rounds =
        [(1, "spinwheelfast"), (2, "spinwheelmid"), (3, "spinwheelmid"), (6, "spinwheelslow")];

    /// <summary>The steps of a spin whose first round turns by <paramref name="RandomVal"/> slots.</summary>
    public static IEnumerable<(int Round, int Degrees, float Seconds, string Sound)> Steps(int RandomVal)
    {
        var TimeInterval = 0.001f;
        for (var round = 1; round <= s_Rounds.Length; round++)
        {
            var (stepsPerSlot, sound) = s_Rounds[round - 1];

            // The last two rounds shorten themselves as they go.
            for (var slot = 0; slot < RandomVal; slot++)
            {
                for (var step = 0; step < stepsPerSlot; step++)
                {
                    RandomVal = round switch
                    {
                        3 when slot > Share(RandomVal, 0.5f) => Share(RandomVal, 0.9f),
                        4 => Share(RandomVal, 0.4f),
                        _ => RandomVal,
                    };
                    TimeInterval = round switch
                    {
                        1 when slot > Share(RandomVal, 0.5f) => 0.05f,
                        2 when slot > Share(RandomVal, 0.5f) => 0.1f,
                        1 or 2 when slot > Share(RandomVal, 0.3f) => 0.02f,
                        3 when slot > Share(RandomVal, 0.85f) => 0.2f,
                        _ => TimeInterval,
                    };
                    yield return (round, k_SlotAngle / stepsPerSlot, TimeInterval, sound);
                }
            }
        }
    }

    private static int Share(int slots, float share) => (int)MathF.Round(slots * share);
}
