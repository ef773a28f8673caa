using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>The pieces that the stations and rooms of every level are made of.</summary>
internal static class LevelProps
{
    public const float CounterHeight = 0.9f;

    public static SoundSource Sound(string name) =>
        new() { Clip = MissionSounds.Clip(name), Group = SoundGroup.Effects, Spatial = 1f, MinDistance = 3f };

    public static SceneObject Look(string model, Color? tint = null)
    {
        var look = ModelFile.Load("mission/" + model).Create();
        if (tint is { } color)
            look.GetAllInChildren<MeshView>([]).ForEach(view => view.Values().Tint = color);
        return look;
    }

    /// <summary>A trigger for the use ray, with brackets. It must stand proud of the solid that it belongs to.</summary>
    public static SceneObject Usable(Vector3 at, Vector3 size, params Component[] components) =>
        new("Usable", at, components:
            [new TolvSerializedGameObject(), new BoxCollider { Size = size, IsTrigger = true }, .. components,
                new InteractiveObjectCornerMarkers()])
        {
            Layer = PhysicsFilter.LayerIndex.InteractiveObjects,
        };

    /// <summary>A button on a stand, with its name on a plate, that calls something when it is used.</summary>
    public static SceneObject Switch(string name, string action, Vector3 at, Action used, float hold = 0f)
    {
        var usable = new InteractiveObject { m_TooltipName = name, m_TooltipAction = action, m_HoldDuration = hold };
        var click = Sound("button-1");
        usable.m_OnUsed.Wire(click.Play);
        usable.m_OnUsed.Wire(used);
        return SwitchStand(name, at, 0f, usable, click);
    }

    /// <summary>A button on a stand, for any kind of usable.</summary>
    public static SceneObject SwitchStand(string name, Vector3 at, float yaw, InteractiveObject usable, SoundSource sound)
    {
        var look = Look("props/button-stand");
        var button = look.RequireChild("Button").With(new TolvSerializedGameObject());
        usable.m_OnUsed.Wire(button.Add(new DemoButtonPresser { m_PressOffset = Vector3.Down * 0.025f }).Press);
        var glow = new InteractiveObjectMaterialMarker { m_MeshRenderer = button.Require<MeshView>() };
        var stand = new BoxCollider { Size = new(0.3f, 0.9f, 0.3f), Center = Vector3.Up * 0.45f };
        return new(name, at, Vector3.Up * yaw, components: [stand], children:
        [
            look,
            Signs.Plate(name, new(0f, 0.68f, -0.17f), size: 0.1f),
            Usable(Vector3.Up * 1f, new(0.5f, 0.4f, 0.5f), usable, sound, glow),
        ])
        { Layer = PhysicsFilter.LayerIndex.EnvironmentRough };
    }

    /// <summary>A table along x to lay things out on. Plates go on its front, 0.42 before its middle.</summary>
    public static SceneObject Counter(Vector3 at, float length) =>
        new("Counter", at, children:
        [
            Blocks.Block(Vector3.Zero, new(length - 0.1f, CounterHeight - 0.06f, 0.8f), Paint.Wood),
            Blocks.Block(Vector3.Up * (CounterHeight - 0.06f), new(length, 0.06f, 0.9f), Paint.Felt),
        ]);

    /// <summary>Three loose crates on the given point, one on top of the others.</summary>
    public static IEnumerable<SceneObject> CrateStack(Vector3 at) =>
        from place in new Vector3[] { new(-0.38f, 0f, 0f), new(0.38f, 0f, 0f), new(0f, 0.7f, 0f) }
        select LooseCrate("Crate", at + place, mass: 12f);

    /// <summary>A small crate that can be shoved about, standing on the given point.</summary>
    public static SceneObject LooseCrate(string name, Vector3 at, float mass, float yaw = 0f)
    {
        var body = new Body { Mass = mass, Interpolates = true };
        return new(name, at, Vector3.Up * yaw, children: [Look("props/crate-small")], components:
        [
            new TolvSerializedGameObject { m_OtherComponents = [body] },
            new BoxCollider { Size = new(0.7f), Center = Vector3.Up * 0.35f },
            new SimpleSurface { m_Surface = FpsSurfaceMaterial.Wood },
            body,
        ])
        { Layer = PhysicsFilter.LayerIndex.DynamicProps };
    }

    /// <summary>A tinted box to walk into, standing on the given point.</summary>
    public static SceneObject Zone(string name, Vector3 at, Color color, Component zone)
    {
        var size = new Vector3(1.4f, 2.2f, 1.4f);
        var volume = new BoxCollider { Size = size, Center = Vector3.Up * size.Y / 2f, IsTrigger = true };
        return new(name, at, components: [volume, zone], children:
        [
            new("Pad", Vector3.Up * 0.01f, components: [new MeshView { Mesh = Shapes.Box(size with { Y = 0.02f }, color) }]),
            new("Haze", Vector3.Up * (size.Y / 2f + 0.03f), components:
                [new MeshView { Mesh = Shapes.Box(size, Color.White), Material = new() { Color = color with { A = 0.22f } } }]),
            Signs.Stand(name, new(0f, size.Y + 0.3f, size.Z / 2f), size: 0.22f),
        ])
        { Layer = PhysicsFilter.LayerIndex.TriggerZones };
    }
}
