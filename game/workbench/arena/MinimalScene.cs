using Vantrel.Levels;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>The gravity loop on a fenced platform, and the least that can walk it: no game mode, no HUD, no bindings.</summary>
internal static class MinimalScene
{
    public const string Name = "Minimal";

    private static readonly Rect s_Plan = new(new(-21f), new(21f)); // too wide to clear the fence from the loop's top

    public static IEnumerable<SceneObject> Build()
    {
        Vector3[] corners = [.. Blocks.Flat(s_Plan, Color.White).Select(corner => corner.Position)];
        return new Level(Name).Around(
            Outskirts.Around(s_Plan),
            FixedGeometry.Merge(new("Platform", children:
            [
                Blocks.Floor(s_Plan, Paint.Stone, Paint.Sand),
                .. corners.Select((corner, i) => Blocks.Wall(corner, corners[(i + 1) % corners.Length])),
            ])),
            LoopTrack.Build(Vector3.Zero),
            Character(),
            new("Cursor", components: [new CursorCapture()]));
    }

    private static SceneObject Character()
    {
        var character = new SceneObject("Walker", new Vector3(8f, 0.05f, -12f), Vector3.Up * -30f, children:
        [
            new SceneObject("Yaw", children:
            [
                new SceneObject("UpperBody", Vector3.Up * PlayerTemplate.EyeHeight, children:
                [
                    new SceneObject("Camera", components: [new Camera(), new SoundListener()]) { Tag = Camera.MainTag }
                        .Into(out Transform pitch),
                ]).Into(out Transform upperBody),
            ]).Into(out Transform yaw),
        ]);
        return Walker.Add(character, upperBody).With(
            new MouseAndGamepadAimController
            {
                m_YawTransform = yaw,
                m_PitchTransform = pitch,
                m_MouseTurnAngleMin = 0.1f,
                m_MouseTurnAngleMax = 0.5f,
            },
            new MinimalDemoCharacter());
    }

    /// <summary>The mouse looks around, but while the menu is up it is the menu's.</summary>
    private sealed class CursorCapture : Component
    {
        protected override void OnFrame(float dt) =>
            Input.CursorCaptured = FpsInputBase.currentContext != FpsInputContext.Menu;

        protected override void OnDestroyed() => Input.CursorCaptured = false;
    }
}
