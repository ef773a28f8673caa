using Vantrel.App;

namespace Vantrel.Tests;

/// <summary>Tests that run in an empty scene of the booted app.</summary>
public abstract class ShellTest : IDisposable
{
    protected ShellTest()
    {
        Scenes.Define(new("Empty", () => AppShell.Scene()));
        World.Load("Empty");
        World.RunFrames();
    }

    protected TestWorld World { get; } = new();

    protected static GeneralFX FX => GeneralFX.instance;

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }
}
