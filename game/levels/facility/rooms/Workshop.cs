using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;

namespace Vantrel.Levels;

/// <summary>A workshop full of switches: for lamps, for things that change places with others, and a sign that turns.</summary>
internal static class Workshop
{
    public static readonly Furnishing[] Furniture =
    [
        new("barrel",        2.35f,       -2.3f),
        new("locker-3",     -2.1f,        -2.55f),
        new("extinguisher",  Room.ToWall, -1.6f, -90f),
    ];

    private const string k_Wants = """
        Opens by itself
        Switches to play with
        """;

    private const float k_SwapSeconds = 3f;

    public static IEnumerable<SceneObject> Build(Facility facility)
    {
        var sensor = new DoorTrigger();
        return
        [
            Room.Entrance("Workshop", k_Wants, FacilityDoors.Sliding(sensor, out sensor.m_Door)),
            new("West wall", Vector3.Left * Room.ToWall, Vector3.Up * -90f, children: [AllLamps(-0.9f), TimedLamp(1.3f)]),
            new("East wall", Vector3.Right * Room.ToWall, Vector3.Up * 90f, children: [SingleLamps(-0.5f)]),
            Counter(new(0f, 0f, 2.25f), length: 3.2f),
            Swap(facility, new PooledObjectSwapper(), "Swap", x: -0.8f, from: "battery", to: "water"),
            Swap(facility, new PooledPhysicsObjectSwapper
            {
                m_SpawnVelocity = new(0f, 3.5f, -1f),
                m_SpawnAngularVelocity = new(9f, 0f, 2f),
            }, "Toss", x: 0.8f, from: "food", to: "food"),
            new("Billboard", new Vector3(0f, 2.3f, 1.4f), components: [new BillboardOrientation()],
                children: [Signs.Plate("I always face you", Vector3.Zero, size: 0.16f)]),
            new("Cord", new Vector3(0f, 3.1f, 1.4f),
                components: [new MeshView { Mesh = Shapes.Box(new(0.012f, 1.5f, 0.012f), Paint.Night) }]),
        ];
    }

    private static SceneObject AllLamps(float x)
    {
        // The lamps must be an array and not a lazy query: they are used twice, as children and as
        // the source of the bulbs. A query would run twice, and the switches would work bulbs of
        // lamps that are not in the room.
        SceneObject[] sockets = [.. new[] { -0.5f, 0f, 0.5f }.Select(offset => Lamp(offset, Paint.Lamp))];
        var lamps = new ObjectLifecycleManager
        {
            m_ActiveOnEnabled = false,
            m_ActiveOnDisabled = false,
            m_Objects = [.. sockets.Select(Bulb)],
        };
        return new("Lamps together", Vector3.Right * x, components: [new TolvSerializedGameObject(), lamps], children:
        [
            .. sockets,
            Switch("All on", "to switch", new(-0.35f, 0f, -0.5f), lamps.EnableObjects),
            Switch("All off", "to switch", new(0.35f, 0f, -0.5f), lamps.DisableObjects),
        ]);
    }

    private static SceneObject SingleLamps(float x)
    {
        (string Name, Color Color, float X)[] kinds =
            [("Red", Color.Hex(0xFF5A4A), -0.9f), ("Green", Color.Hex(0x6FE8A4), 0f), ("Blue", Color.Hex(0x5AA8FF), 0.9f)];
        var lamps = new ObjectLifecycleMgrDictionary { m_ActiveOnEnabled = false, m_ActiveOnDisabled = false };
        var wall = new SceneObject("Lamps one by one", Vector3.Right * x, components: [new TolvSerializedGameObject(), lamps]);
        // The name is the key by which the dictionary finds a bulb, and the switch passes that
        // same name, so the names have to differ.
        foreach (var (name, color, along) in kinds)
        {
            var bulb = Bulb(wall.AddChild(Lamp(along, color)));
            // The array is copied with one more entry on each round, which is cheap for three
            // lamps.
            lamps.m_Objects = [.. lamps.m_Objects, new(name, bulb)];
            // The bulb's state is read at the press and not when the switch is built, so one
            // switch turns its lamp both on and off. Every round of the loop has its own name and
            // bulb for the lambda to keep. The cast gives the two methods a common delegate type.
            wall.AddChild(Switch(name, "to switch", new(along, 0f, -0.5f),
                () => (bulb.Active ? lamps.DisableObject : (Action<string>)lamps.EnableObject)(name)));
        }
        return wall;
    }

    private static SceneObject TimedLamp(float x)
    {
        var socket = Lamp(0f, Color.Hex(0xA97BFF));
        // The timer sits on the bulb itself, so lighting the bulb starts it, and it puts the bulb
        // out again. No m_Timeout is set here, so the 5 seconds on the switch must agree with the
        // component's own value.
        var bulb = Bulb(socket).With(new TolvSerializedGameObject(), new TimedDisabler());
        return new("Lamp with a timer", Vector3.Right * x,
            children: [socket, Switch("5 seconds", "to switch on", Vector3.Back * 0.5f, () => bulb.Active = true)]);
    }

    // A dark globe on a wall that faces -z. Its bulb covers it while it is lit.
    private static SceneObject Lamp(float x, Color color) =>
        FacilityDoors.Shadowless(new("Lamp", new Vector3(x, 1.9f, -0.14f),
            components: [new MeshView { Mesh = Shapes.Sphere(0.12f, Color.Lerp(color, Paint.Night, 0.7f)) }], children:
            [
                new("Socket", Vector3.Forward * 0.1f, Vector3.Right * 90f,
                    components: [new MeshView { Mesh = Shapes.Cylinder(0.15f, 0.08f, Paint.Gold) }]),
                new SceneObject("Bulb", components:
                [
                    new MeshView { Mesh = Shapes.Sphere(0.125f, color), Material = Material.Glow },
                    new PointLight { Color = color, Range = 1.6f, Intensity = 0.9f },
                ]).Hidden(),
            ]));

    /// <summary>
    /// Lamp has to keep a child of this name, or every switch in the room loses its bulb.
    /// </summary>
    private static SceneObject Bulb(SceneObject lamp) => lamp.RequireChild("Bulb");

    // Three things on the counter, which are there again when their pooled stand-ins have gone.
    private static SceneObject Swap(Facility facility, PooledObjectSwapper swapper, string name, float x, string from, string to)
    {
        // The component, not its object, is handed to the swapper and the pool as the prototype to
        // copy.
        var pooled = new TemporaryPooledObject { m_Lifetime = k_SwapSeconds };
        var standIn = Look("props/" + to).With(pooled);
        if (swapper is PooledPhysicsObjectSwapper)
        {
            standIn.With(new BoxCollider { Size = new(0.15f), Center = Vector3.Up * 0.075f }, new Body { Interpolates = true });
            standIn.Layer = PhysicsFilter.LayerIndex.SmallDynamicObjects;
        }

        // An array again, since the same three objects are children, targets and the things to
        // bring back.
        SceneObject[] things = [.. new[] { -0.35f, 0f, 0.35f }.Select(along =>
            new SceneObject(from, new Vector3(along, CounterHeight, 2.2f), children: [Look("props/" + from)]))];
        (swapper.m_PooledObjectPrototype, swapper.m_TargetTransforms) = (pooled, [.. things.Select(thing => thing.Transform)]);
        facility.Pools.Add(new(pooled, things.Length));

        void SwapForAWhile()
        {
            // The three are hidden and shown together, so the first speaks for all. Without this
            // check a second press would swap things that are already gone.
            if (!things[0].Active)
                return;
            swapper.Swap();
            // The wait runs on the swapper, which stays active while the things are hidden.
            swapper.After(k_SwapSeconds, () => Array.ForEach(things, thing => thing.Active = true));
        }

        // The things stand 0.35 apart about x, so the sets at -0.8 and 0.8 reach from 0.45 to 1.15
        // on either side and fit the counter, which ends at 1.6.
        return new(name, Vector3.Right * x, components: [swapper],
            children: [.. things, Switch(name, "to try", Vector3.Forward * 1.45f, SwapForAWhile)]);
    }
}
