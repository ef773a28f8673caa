using Vantrel.Mission.Props;
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;

namespace Vantrel.Levels;

/// <summary>The Facility as its rooms see it while they are built: a level with keys to find.</summary>
internal sealed class Facility() : Level(FacilityScene.Name)
{
    public const string RedKey = "red", BlueKey = "blue", CodeKey = "code";

    private KeyRing Ring => field ??= Saved("Key ring", new KeyRing()).Require<KeyRing>();

    /// <summary>A card that turns above the given point.</summary>
    public SceneObject KeyCard(string name, string key, Vector3 at, Color color)
    {
        // The model is yellow, which no tint can turn blue: only its brightness is kept.
        var card = ModelFile.Load("mission/props/key-card").Mesh;
        Vertex[] tinted = [.. card.Vertices.Select(vertex =>
            vertex with { Color = new(color.ToLinear().AsVector3() * vertex.Color.X, 1f) })];
        var look = new MeshView { Mesh = new(tinted, card.Parts) };
        return Key(name, key, at, new("Card", components: [look, new RotateWeapon()]));
    }

    /// <summary>Something to take from a table, which puts a key on the player's ring.</summary>
    public SceneObject Key(string name, string key, Vector3 at, SceneObject look)
    {
        var pickup = new KeyRingPickup { m_KeyRingPrefab = Ring, m_KeyCodes = [key] };
        var hand = new InteractivePickupTrigger { m_TooltipName = name, m_TooltipAction = "to take" };
        return new SceneObject(name, at, components: [new TolvSerializedGameObject()],
            children: [look, Usable(Vector3.Up * 0.2f, new(0.4f), pickup, hand, Sound("keys-1"))]).Into(out pickup.m_Root);
    }
}
