using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>A player with empty hands on a floor, who looks along z, in a world with one step in every frame.</summary>
public abstract class WieldableTest : IDisposable
{
    protected WieldableTest() => World.FrameTime = Clock.StepTime;

    protected TestWorld World { get; } = new();

    protected FpsSoloCharacter Wielder => field ??= Spawn();

    protected static Vector3 Eyes => Vector3.Up * PlayerTemplate.EyeHeight;

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected virtual SceneObject Template() => PlayerTemplate.Build(new FpsInventoryQuickSwitch());

    /// <summary>Puts it before the wielder's eyes, past his inventory.</summary>
    protected T Held<T>(T wieldable, params Component[] more) where T : WieldableBase
    {
        Wielder.RequireChild("WieldableRoot").AddChild(new("Held", components: [wieldable, .. more]));
        World.RunFrames(2);
        return wieldable;
    }

    /// <summary>Gives it to his inventory as a stack, and draws it.</summary>
    protected T Carried<T>(T wieldable, int quantity, params Component[] more) where T : WieldableBase
    {
        var item = new FpsInventoryWieldable { m_InventoryID = 100, m_QuickSlot = 0, m_Quantity = quantity, m_MaxQuantity = 9 };
        World.Add(new SceneObject("Carried", components: [item, wieldable, .. more]).Hidden());
        Wielder.inventory!.AddItem(item);
        World.RunFrames(4);
        return wieldable;
    }

    /// <summary>A solid box between two corners.</summary>
    protected SceneObject Box(Vector3 min, Vector3 max, params Component[] more) =>
        World.Add(new SceneObject("Box", (min + max) / 2f, components: [new BoxCollider { Size = max - min }, .. more]));

    /// <summary>The seconds until the condition holds.</summary>
    protected float TimeUntil(Func<bool> condition)
    {
        var start = Clock.Time;
        World.RunUntil(condition, seconds: 10f);
        return Clock.Time - start;
    }

    private FpsSoloCharacter Spawn()
    {
        Box(new(-60f, -1f, -60f), new(60f, 0f, 60f));
        return World.SpawnPlayer(template: Template());
    }
}
