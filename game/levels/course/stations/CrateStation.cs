/*
 * Sets out three crates and two ball chutes that differ in mass and colour. Crate and Ball both
 * make their movable object through Prop; the chute's RollingBall then finds the Body among its
 * children and launches it anew at each interval.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Crates to push and balls that come rolling, light and heavy.</summary>
internal static class CrateStation
{
    public const string Help = """
        Walk into the crates: red won't move
        Stand in the way of the balls
        """;

    /// <summary>
    /// The wooden stop spans x = 1.2 to 5.2 and so covers both chutes, at 2.2 and 4.2.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        Crate(x: -4f, mass: 5f, Paint.Felt),
        Crate(x: -2f, mass: 105f, Paint.Gold),
        Crate(x: 0f, mass: 250f, Paint.Burgundy),
        Ball(x: 2.2f, mass: 10f, Paint.Burgundy),
        Ball(x: 4.2f, mass: 4f, Paint.Felt),
        Blocks.Block(new(3.2f, 0f, 4f), new(4f, 0.28f, 0.3f), Paint.Wood), // stops the balls
    ];

    private static SceneObject Crate(float x, float mass, Color color)
    {
        var crate = Prop($"Crate {mass} kg", new(x, 0.5f, 4f), mass, Shapes.Box(Vector3.One, color), new BoxCollider());
        crate.AddChild(Signs.Plate($"{mass} kg", new(0f, 0.15f, -0.5f), size: 0.2f));
        return crate;
    }

    /// <summary>
    /// The half turn makes the chute's forward axis point to lower z, from 13.5 toward the stop at
    /// 4. RollingBall sits on the chute, not on the ball, so its direction holds while the ball
    /// spins.
    /// </summary>
    private static SceneObject Ball(float x, float mass, Color color) =>
        new("Chute", new Vector3(x, 0f, 13.5f), Vector3.Up * 180f, components: [new RollingBall()], children:
        [
            Prop($"Ball {mass} kg", Vector3.Up * 0.45f, mass, Shapes.Sphere(0.45f, color), new SphereCollider { Radius = 0.45f }),
            Signs.Stand($"{mass} kg", new(0f, 1.6f, -0.8f), size: 0.36f, yaw: 180f),
        ]);

    private static SceneObject Prop(string name, Vector3 at, float mass, Mesh look, Collider shape)
    {
        var body = new Body { Mass = mass, Interpolates = true };
        // The Body listed here must be the very one that is added to the object below.
        var saved = new TolvSerializedGameObject { m_OtherComponents = [body] };
        return new(name, at, components: [saved, new MeshView { Mesh = look }, shape, body])
        {
            Layer = PhysicsFilter.LayerIndex.DynamicProps,
        };
    }
}
