using Vantrel.App;

namespace Vantrel.Tests;

public sealed class LobbyTests : HomeTest
{
    public LobbyTests() => Scenes.Define(new(SceneNames.k_Table, () => []));

    [Theory]
    [InlineData(1, 1, 2)]
    [InlineData(34, 9, 35)]
    [InlineData(35, 10, 50)]
    [InlineData(2999, 37, 3000)]
    public void TheFirstLockedTableNamesItsLevelAndTheOneBeforeItIsInViewAndOpens(long level, int unlocked, int nextLevel)
    {
        GoHome(() => (LocalPlayer.level, LocalPlayer.WillNotRateApp) = (level, true), "CardTables", "Close", "CardTables");
        var highest = World.Widget($"Table{unlocked - 1}");
        Assert.True(Ui.ObjectAt(highest.UiRect.WorldArea.Center) == highest);
        Assert.Equal((unlocked, $"UNLOCK AT LEVEL {nextLevel}"),
            (LocalPlayer.TableSPUnlockNO, World.TextOf($"Table{unlocked}/Lock")));

        World.Press($"Table{unlocked}");
        Assert.Equal($"This table unlocks at level {nextLevel}", Toast);

        World.Press($"Table{unlocked - 1}/Play");
        Assert.Equal((SceneNames.k_Table, unlocked - 1), (Scenes.Current.Name, GameVar.joinedRoomIndex));
        Assert.Equal([unlocked - 1], GameRewards.Rewardprevious.Roomindex);
    }

    [Fact]
    public void JoiningATableStartsNothingInTheSceneThatEnds()
    {
        GoHome("CardTables", "Table0");

        Assert.DoesNotContain(World.Logged, line => line.Contains("no routine can start"));
    }
}
