using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>The pieces that the stations of the yard are made of.</summary>
internal static class YardProps
{
    public static readonly Color Stone = Color.Hex(0xD6CCB9), Sand = Color.Hex(0xC8BAA0), Ivory = Color.Hex(0xEFE8D8);
    public static readonly Color Night = Color.Hex(0x3A3550), Red = Color.Hex(0xC8323C), Gold = Color.Hex(0xE0AE48);

    public static SoundClip Clip(string name) => SoundClip.Load("mission/sounds/" + name);

    public static SoundSource Sound(string name) =>
        new() { Clip = Clip(name), Group = SoundGroup.Effects, Spatial = 1f, MinDistance = 3f };

    public static SceneObject Look(string model, Color? tint = null)
    {
        var look = ModelFile.Load("mission/" + model).Create();
        if (tint is { } color)
            look.GetAllInChildren<MeshView>([]).ForEach(view => view.Values().Tint = color);
        return look;
    }

    /// <summary>Words in the air that face the player.</summary>
    public static SceneObject Sign(string text, Vector3 at, float size = 0.2f) =>
        new("Sign", at, components:
        [
            new WorldText
            {
                Text = text, Style = Lettering.Caps(size) with { LetterGap = 0f }, Color = Night, FacesCamera = true,
            },
        ]);

    /// <summary>A trigger for the use ray, with brackets. It must stand proud of the solid that it belongs to.</summary>
    public static SceneObject Usable(Vector3 at, Vector3 size, params Component[] components) =>
        new("Usable", at, components:
            [new TolvSerializedGameObject(), new BoxCollider { Size = size, IsTrigger = true }, .. components,
                new InteractiveObjectCornerMarkers()])
        {
            Layer = PhysicsFilter.LayerIndex.InteractiveObjects,
        };

    /// <summary>A box on a post that calls something when it is used.</summary>
    public static SceneObject Switch(string name, string action, Vector3 at, Color color, Action used)
    {
        var usable = new InteractiveObject { m_TooltipName = name, m_TooltipAction = action };
        usable.m_OnUsed.Wire(used);
        return new(name, at, children:
        [
            CourseScene.Block(Vector3.Zero, new(0.12f, 1.15f, 0.12f), Night),
            new("Box", Vector3.Up * 1.3f, components: [new MeshView { Mesh = Shapes.Box(new(0.3f), color) }]),
            Usable(Vector3.Up * 1.3f, new(0.4f), usable),
        ]);
    }

    /// <summary>A tinted box to walk into, standing on the given point.</summary>
    public static SceneObject Zone(string name, Vector3 at, Color color, Component zone)
    {
        var size = new Vector3(1.6f, 2.2f, 1.6f);
        var volume = new BoxCollider { Size = size, Center = Vector3.Up * size.Y / 2f, IsTrigger = true };
        return new(name, at, components: [volume, zone], children:
        [
            new("Pad", Vector3.Up * 0.01f, components: [new MeshView { Mesh = Shapes.Box(size with { Y = 0.02f }, color) }]),
            new("Haze", Vector3.Up * (size.Y / 2f + 0.03f), components:
                [new MeshView { Mesh = Shapes.Box(size, Color.White), Material = new() { Color = color with { A = 0.22f } } }]),
            Sign(name, Vector3.Up * (size.Y + 0.3f), 0.28f),
        ])
        { Layer = PhysicsFilter.LayerIndex.TriggerZones };
    }
}
