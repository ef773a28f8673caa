using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A pool with a ramp, deep enough to drown in.</summary>
internal static class PoolStation
{
    public const string Help = """
        Deep enough to drown in:
        watch your breath
        """;

    private const float k_Width = 8f;
    private const float k_Depth = 2f;

    public static Rect Pit => Rect.Around(new(0f, 7.5f), new(k_Width));

    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        var water = new Vector3(k_Width, k_Depth - 0.1f, k_Width);
        var blue = new Material { Color = Paint.Water.WithAlpha(0.65f) };
        var deepEnd = new BoxCollider { Size = new(k_Width, 0.2f, k_Width), IsTrigger = true }; // only feet reach down here
        return [new("Pool", new Vector3(0f, 0f, Pit.Center.Y), children:
        [
            Blocks.Block(Vector3.Down * (k_Depth + 0.5f), water with { Y = 0.5f }, Paint.Ivory),
            new("Shore", new Vector3(0f, -k_Depth, -k_Width / 2f), new(0f, 180f, 0f),
                children: [Blocks.Ramp(Vector3.Zero, 25f, k_Depth, k_Width, Paint.Ivory)]),
            new("Water", Vector3.Up * (water.Y / 2f - k_Depth), components:
                [new MeshView { Mesh = Shapes.Box(water - new Vector3(0.01f), Color.White), Material = blue }]),
            new("DeepEnd", Vector3.Up * (0.1f - k_Depth), components: [deepEnd, new BreathlessZone()])
            {
                Layer = PhysicsFilter.LayerIndex.TriggerZones,
            },
        ])];
    }

    /// <summary>Counts the time under water for a character that wades and does not swim.</summary>
    private sealed class BreathlessZone : CharacterTriggerZonePersistant
    {
        protected override void OnCharacterStay(ICharacter c) => UnderwaterTime(c)?.value += Clock.StepTime;

        protected override void OnCharacterExited(ICharacter c) => UnderwaterTime(c)?.value = 0f;

        private static FloatParameter? UnderwaterTime(ICharacter c) =>
            c.Get<MotionController>()?.motionGraph.GetFloatProperty("underwaterTime");
    }
}
