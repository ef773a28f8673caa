/*
 * Checks the life cycle that the managers share: loading twice, loading without a usable resource,
 * and being switched off and on. Each test makes its own world, because managers are reached
 * through static members.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class ManagerTests
{
    /// <summary>
    /// The old manager is destroyed after the new one is in place, and this must not clear the
    /// instance. An unchanged count of sound sources shows that those of the first manager went
    /// with it.
    /// </summary>
    [Fact]
    public void LoadingAgainReplacesTheManagerAndItsProxy()
    {
        using var world = new TestWorld();
        ShooterStartUp.Run();
        var (first, sources) = (TolvaneAudioManager.instance!, Scenes.FindAll<SoundSource>([]).Count);

        TolvaneAudioManager.LoadAudioManager();
        first.Destroy();
        world.RunFrames();

        Assert.True(TolvaneAudioManager.instance is { } second && second != first && second.IsValid());
        Assert.Equal(sources, Scenes.FindAll<SoundSource>([]).Count);
    }

    /// <summary>
    /// The resource is replaced by an object of the wrong type. The instance then exists but is not
    /// valid, and a bullet hit must still pass without an exception.
    /// </summary>
    [Fact]
    public void WithoutItsResourceAManagerRunsOnItsDefaults()
    {
        using var world = new TestWorld();
        ShooterResources.Replace("FpsManager_Surfaces", () => new Curve());

        SurfaceManager.LoadSurfaceManager();
        SurfaceManager.ShowBulletHit(new Hit(world.Add(new BoxCollider()), default, Vector3.Up, 1f), Vector3.Down, size: 1f);

        Assert.False(SurfaceManager.instance!.IsValid());
    }

    /// <summary>
    /// No frame runs after the quick save, so switching off catches it under way; afterwards saving
    /// and loading must both be possible again.
    /// </summary>
    [Fact]
    public void ManagersThatAreSwitchedOffRefuseWorkAndAreNotLeftBusy()
    {
        using var world = new TestWorld();
        world.Load(Workbench.SaveYard.Name);
        SaveGameManager.QuickSave();

        TolvaneManagerBase.DisableRuntimeManagers();
        Assert.False(SaveGameManager.canQuickSave || TolvSceneManager.CanLoad);
        TolvaneManagerBase.EnableRuntimeManagers();

        Assert.True(SaveGameManager.canQuickSave && TolvSceneManager.CanLoad);
    }
}
