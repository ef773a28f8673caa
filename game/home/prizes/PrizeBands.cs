using Vantrel.App;

namespace Vantrel.Home;

/// <summary>What the timed bonus, the mystery gift and the wheel pay. It grows with the level as it was last saved.</summary>
internal static class PrizeBands
{
    private const int k_ChipsPerBaseValue = 200;

    private static readonly long[] s_HighestLevels = [2, 4, 7, 11, 14, long.MaxValue];

    private static readonly int[][] s_BaseValues =
    [
        [10,  15,  20,  25,  30,  35,  40,  45,  50],
        [20,  30,  40,  50,  60,  70,  80,  90, 100],
        [30,  50,  70,  90, 100, 120, 150, 180, 200],
        [40,  70, 100, 120, 150, 180, 200, 250, 300],
        [50, 100, 150, 180, 200, 220, 250, 300, 400],
        [60, 100, 150, 180, 200, 250, 300, 400, 500],
    ];

    private static readonly int[][] s_WheelSlots =
    [
        [ 3000,  4000,  6500,  5000,  8000,  7000, 12000,  9000,   9500,  10000, 11000,  7500],
        [ 4000, 20000,  3500, 10000,  6000,  8000, 30000,  9500,  15000,  11000,  7000, 25000],
        [ 5000,  6000,  2500,  5000,  7000, 18000,  9000,  9500,  21000,  11000, 13000, 30000],
        [ 6000,  9000, 22000,  4000, 17000,  8000, 19000,  9500,  10000,  21000, 12000,  4500],
        [17000, 12000, 18000, 14000, 17000,  8000, 19000,  9500,  10000,  11000, 12000, 75000],
        [18000, 25000, 21000,  4000,  7000, 30000, 40000, 17000, 150000, 100000, 80000, 55000],
    ];

    private static int Band => Array.FindIndex(s_HighestLevels, highest => LocalPlayer.SavedLevel <= highest);

    public static int[] GetBounsArray() => s_BaseValues[Band];

    public static int[] GetSpinWheelBounsArray() => s_WheelSlots[Band];

    /// <summary>A prize of the timed bonus or the mystery gift, in chips.</summary>
    public static long Draw() => Chance.Pick(GetBounsArray()) * k_ChipsPerBaseValue;
}
