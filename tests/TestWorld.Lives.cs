using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed partial class TestWorld
{
    /// <summary>Makes a quick save and goes on from it. Gives the inventory of the loaded player.</summary>
    public FpsInventoryBase SaveAndLoad()
    {
        Assert.True(SaveGameManager.QuickSave());
        RunUntil(() => SaveGameManager.canQuickLoad);
        AwaitNextLife(() => Assert.True(SaveGameManager.QuickLoad()));
        return (FpsInventoryBase)Player.inventory!;
    }

    public void AwaitNextLife(Action endThisOne)
    {
        var old = Player;
        endThisOne();
        RunUntil(() => !old.Exists());
        AwaitPlayer();
    }
}
