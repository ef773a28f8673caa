/*
 * Loads each scene of the game and the workbench by name in a fresh world, and fails if three
 * seconds of it log an error.
 */
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class EverySceneTests
{
    public static TheoryData<string> Names => [.. SceneList.All.Concat(WorkbenchScenes.All).Select(scene => scene.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void BuildsAndRunsWithoutAnError(string name)
    {
        using var world = new TestWorld();

        world.Load(name);
        Assert.NotEmpty(Scenes.Current.Roots);
        world.Run(seconds: 3);

        Assert.Empty(world.TakeErrors());
    }
}
