/*
 * Checks what a spawned copy shares with its source and what it gets for itself. Machine holds one
 * field for each kind of reference that copying must treat differently: objects inside the tree,
 * an object outside it, an asset, listeners and scratch data. The tests fill these fields, spawn a
 * copy and compare both sides. The source is either a template that was never added to a world or
 * a live object.
 */
namespace Vantrel.Tests;

public sealed class TemplateTests
{
    [Fact]
    public void ACopyPointsAtItsOwnTreeAndSharesTheRest()
    {
        using var world = new TestWorld();
        // The wheel becomes a child of the template, so references to it must lead to the copied
        // wheel. The road is outside the tree and stays the same object.
        var (outside, wheel) = (world.Add(new SceneObject("Road")), new SceneObject("Wheel", at: Vector3.UnitX));
        var original = new Machine
        {
            m_Outside = outside,
            m_Curve = Curve.Constant(1f),
            m_Parts = [(wheel.Transform, 4)],
            m_Loads = { [wheel] = [1, 2] },
        };
        var template = new SceneObject("Cart", components: [original], children: [wheel]) { Tag = "Vehicle", Layer = 9 };

        var copy = template.Spawn(new Vector3(0, 0, 5), Quaternion.Identity).Require<Machine>();
        var copiedWheel = copy.RequireChild("Wheel");

        Assert.Equal((copiedWheel.Transform, 4), Assert.Single(copy.m_Parts));
        Assert.Equal([1, 2], copy.m_Loads[copiedWheel]);
        // The array inside the dictionary is a new one with equal contents, so a change to one
        // cart's loads leaves the other's alone.
        Assert.NotSame(original.m_Loads[wheel], copy.m_Loads[copiedWheel]);
        Assert.Same(outside, copy.m_Outside);
        Assert.Same(original.m_Curve, copy.m_Curve);
        // The position noted in OnCreated is the spawn position, so the pose is set before that
        // hook runs.
        Assert.Equal(("Vehicle", 9, new Vector3(0, 0, 5)), (copy.Object.Tag, copy.Object.Layer, copy.m_CreatedAt));
        Assert.False(original.IsCreated);
    }

    [Fact]
    public void WiredListenersCallTheCopy()
    {
        using var world = new TestWorld();
        var original = new Machine();
        original.m_Started.Wire(original.Turn);
        // Both a method and a lambda that captures the machine are wired. Raised on the copy, they
        // add 1 and 10 to the copy's own count, and the original stays at 0.
        original.m_Started.Wire(() => original.m_Turns += 10);
        var copy = new SceneObject("Cart", components: [original]).Spawn().Require<Machine>();

        copy.m_Started.Raise();

        Assert.Equal((0, 11), (original.m_Turns, copy.m_Turns));
    }

    [Fact]
    public void ACopyOfALiveObjectStartsItsOwnLife()
    {
        using var world = new TestWorld();
        var live = world.Add(new Machine { m_Turns = 3 });
        var strangersTold = 0;
        // Listeners that joined at run time, through the event or through Add, belong to the live
        // object and may not follow into the copy, whereas the plain value 3 does.
        live.Stopped += () => strangersTold++;
        live.m_Started.Add(() => strangersTold++);
        live.m_Scratch.Add(7);

        var copy = live.Object.Spawn().Require<Machine>();
        copy.m_Started.Raise();
        copy.Stop();

        Assert.Equal((3, 0), (copy.m_Turns, strangersTold));
        Assert.Empty(copy.m_Scratch);
    }

    [Fact]
    public void SettingsAreCheckedOnceForATemplateAndItsCopies()
    {
        using var world = new TestWorld();
        var template = new SceneObject("Cart", components: [new Machine()]);

        var second = template.Spawn().Spawn();

        // The count is itself a copied field: the check ran once on the template, and a copy of a
        // copy still shows 1 because it is not checked again.
        Assert.Equal((1, 1), (template.Require<Machine>().m_Checks, second.Require<Machine>().m_Checks));
    }

    private sealed class Machine : Component
    {
        internal readonly WiredEvent m_Started = new();
        internal readonly Dictionary<SceneObject, int[]> m_Loads = [];
        [Transient] internal readonly List<int> m_Scratch = [];
        internal List<(Transform Part, int Count)> m_Parts = [];
        internal SceneObject? m_Outside;
        internal Curve? m_Curve;
        internal Vector3 m_CreatedAt;
        internal int m_Turns;
        internal int m_Checks;

        public event Action? Stopped;

        public void Turn() => m_Turns++;

        public void Stop() => Stopped?.Invoke();

        protected override void Validate() => m_Checks++;

        protected override void OnCreated() => m_CreatedAt = Transform.Position;
    }
}
