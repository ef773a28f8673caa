/*
 * Builds a shooting lane with pop-up and sliding boards, and three dummies with a damage board.
 * Range collects the boards from their stands, gives them to a sequencer in waves and wires its
 * hit and miss events to a readout. FitBoard gives both kinds of board their collider, target and
 * sounds, and Stand gives them a solid base. Dummies works apart from this: its targets report to
 * one shared tracker, which sits on a screen of its own.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Levels;

/// <summary>The lane with three waves of pop-up targets, and beside them three dummies whose damage is added up.</summary>
internal static class TargetStation
{
    public const string Button = "Targets";

    public const string Help = """
        {Use} on the button starts three waves, or cancels them
        The board on the left adds up the dummies' damage
        """;

    public static readonly Bay Lane = Bay.Lane(-1, afterRows: YardScene.Rows);

    private const float k_Travel = 4f;
    private const float k_DiscRadius = 0.32f;
    private const float k_DiscHeight = 0.68f; // above the board's hinge

    // From the firing line. No shield hides a board from whoever stands in its middle.
    private static readonly Vector3[] s_PopUps =
        [new(-1.3f, 0f, 8f), new(1.5f, 0f, 10f), new(-3.6f, 0f, 12f), new(4.2f, 0f, 14f), new(0f, 0f, 16f)];

    private static readonly Vector3[] s_Rails = [new(-2.4f, 0f, 20f), new(2.4f, 0f, 20f)];

    public static IEnumerable<SceneObject> Build(Yard yard) => [.. Range(), .. Dummies()];

    private static SceneObject[] Range()
    {
        // Pop-ups come first and rails after them. The split below relies on this order: boards 0
        // to 4 are still, 5 and 6 move.
        SceneObject[] stands = [.. s_PopUps.Select(PopUp), .. s_Rails.Select(Rail)];
        FiringRangeTarget[] boards = [.. stands.Select(stand => stand.RequireInChildren<FiringRangeTarget>())];
        var (still, moving) = (boards[..s_PopUps.Length], boards[s_PopUps.Length..]);
        var speaker = new SoundSource { Group = SoundGroup.Effects, Spatial = 1f, MinDistance = 8f };
        // In each wave total is a multiple of perStep, perStep is no more than the boards in its
        // list, and delay is longer than duration. Keep to this when changing a wave; the last one
        // has just two boards, and uses two per step.
        var sequencer = new FiringRangeSequencer
        {
            m_Targets =
            [
                new() { targets = still,  total = 5, perStep = 1, duration = 3f, delay = 4f },
                new() { targets = still,  total = 6, perStep = 2, duration = 3f, delay = 4.5f, randomise = true },
                new() { targets = moving, total = 4, perStep = 2, duration = 8f, delay = 10f },
            ],
            m_AudioSource = speaker,
            m_AudioStart = Clip("range-start"),
            m_AudioCancel = Clip("range-cancel"),
            m_AudioHit = Clip("target-hit-1"),
        };

        // The same instance is wired to the events here and put on the score screen below, so hits
        // and misses reach the text that is shown.
        var readout = new FiringRangeReadout();
        sequencer.m_OnHitsChanged.Wire(readout.OnHitsChanged);
        sequencer.m_OnMissesChanged.Wire(readout.OnMissesChanged);
        return
        [
            new("Range", components: [new TolvSerializedGameObject(), sequencer, speaker], children: stands),
            Switch(Button, "to start or cancel", new(1.6f, 0f, 1f), sequencer.OnButtonPush),
            Screen("Score", new(2.9f, 1.85f, 4.9f), yaw: 25f, readout),
        ];
    }

    private static SceneObject[] Dummies()
    {
        // The count given to the tracker also decides how many dummies are built, so the indexes 0
        // to 2 fit it. Change the number here only.
        var tracker = new DemoFacilityTargetDamageTracker { m_TargetCount = 3 };
        return
        [
            Screen("Damage", new(-4.5f, 2.55f, 6.9f), yaw: -25f, new TolvSerializedGameObject(), tracker),
            .. Enumerable.Range(0, tracker.m_TargetCount).Select(i => Dummy(tracker, i, new(-5.2f + i, 0f, 5.6f + 0.35f * i))),
        ];
    }

    /// <summary>
    /// Players see index + 1, so the tracker's index 0 is "Target 1". The capsule's centre is half
    /// its height, which puts its foot on the ground.
    /// </summary>
    private static SceneObject Dummy(DemoFacilityTargetDamageTracker tracker, int index, Vector3 at) =>
        new($"Target {index + 1}", at, Vector3.Up * -35f, components:
        [
            new CapsuleCollider { Radius = 0.27f, Height = 1.82f, Center = Vector3.Up * 0.91f },
            new SimpleSurface { m_Surface = FpsSurfaceMaterial.Wood },
            new DemoFacilityTarget { m_Tracker = tracker, m_TargetIndex = index },
            new BasicDamageHandler(),
        ], children: [FacingBack(Look("props/dummy")), Signs.Plate($"{index + 1}", new(0f, 0.62f, -0.12f), size: 0.22f)])
        { Layer = PhysicsFilter.LayerIndex.DynamicProps };

    /// <summary>
    /// The solid box covers the stand alone; the board has its own collider from FitBoard.
    /// </summary>
    private static SceneObject PopUp(Vector3 at)
    {
        var model = Look("props/range-target");
        FitBoard(model, new FiringRangeTarget { m_HiddenRotation = -180f });
        return Stand(model, at, solid: new(0.9f, 1.12f, 0.4f));
    }

    private static SceneObject Rail(Vector3 at)
    {
        var model = Look("props/range-rail");
        var carriage = model.RequireChild("Carriage").With(new TolvSerializedGameObject());
        // Starts half the travel to one side, at -2. The offset of +4 below then ends at +2, which
        // centres the run on the stand.
        carriage.Transform.LocalPosition = Vector3.Left * k_Travel / 2f;
        FitBoard(model, new FiringRangeMovingTarget { m_HiddenRotation = -90f, m_MoveOffset = Vector3.Right * k_Travel });
        return Stand(model, at, solid: new(4.68f, 0.2f, 0.5f));
    }

    private static SceneObject Stand(SceneObject model, Vector3 at, Vector3 solid) =>
        new("Stand", at, children: [FacingBack(model)], components:
        [
            new BoxCollider { Size = solid, Center = Vector3.Up * solid.Y / 2f },
            new SimpleSurface { m_Surface = FpsSurfaceMaterial.MetalHollowHeavy },
        ])
        { Layer = PhysicsFilter.LayerIndex.EnvironmentRough };

    /// <summary>
    /// The model must have a child named "Board" whose origin is the hinge, as the collider is
    /// placed from there.
    /// </summary>
    private static void FitBoard(SceneObject model, FiringRangeTarget target)
    {
        // Twelve corners, 30 degrees apart, on a front and a back face make 24 points: a flat disc
        // 0.06 thick. Corner 3, at 90 degrees, gives (0, 0.32) before the centre lifts it to 1.0
        // above the hinge.
        Vector3[] disc = [.. from corner in Enumerable.Range(0, 12)
                             from z in new[] { -0.03f, 0.03f }
                             select Quaternion.FromAngles(0f, 0f, corner * 30f) * new Vector3(k_DiscRadius, 0f, z)];
        var board = model.RequireChild("Board");
        board.Layer = PhysicsFilter.LayerIndex.CharacterPhysics; // it stops bullets, and shoves nobody
        // All on one object, because HingeSounds asks its own object for the target and the sound
        // source.
        board.With(
            new TolvSerializedGameObject(),
            new ConvexCollider { Points = disc, Center = Vector3.Up * k_DiscHeight },
            target,
            new SoundSource { Group = SoundGroup.Effects, Spatial = 1f, MinDistance = 10f },
            new HingeSounds());
    }

    /// <summary>A dark screen on a post, with the components on its text.</summary>
    private static SceneObject Screen(string name, Vector3 at, float yaw, params Component[] writers)
    {
        var model = FacingBack(Look("props/readout"));
        var words = new WorldText { Style = Lettering.Strong(0.26f), Color = Paint.Lamp, Room = new(1.35f, 0.7f) };
        // The text is turned within a model that is turned as well, and two half turns cancel out.
        FacingBack(model.RequireChild("Text")).With(words).With(writers);
        // The post starts at -at.Y and is at.Y high, so it reaches from the ground to the screen's
        // origin at any height.
        return new(name, at, Vector3.Up * yaw,
            children: [model, Blocks.Block(new(0f, -at.Y, 0.05f), new(0.1f, at.Y, 0.1f), Paint.Night)]);
    }

    /// <summary>
    /// Sets the angles outright and does not add to them: any earlier rotation is lost, and a
    /// second call changes nothing.
    /// </summary>
    private static SceneObject FacingBack(SceneObject model)
    {
        model.Transform.LocalAngles = Vector3.Up * 180f;
        return model;
    }

    /// <summary>Lets a board be heard as it rises and falls.</summary>
    private sealed class HingeSounds : Component
    {
        private readonly SoundClip m_Rising = Clip("target-up"), m_Falling = Clip("target-down");
        /// <summary>
        /// The state at the last look. Comparing with it makes a flip sound once, at its start, and
        /// not in each frame that it lasts.
        /// </summary>
        private FiringRangeTarget.State m_Heard;

        protected override void OnLate(float dt)
        {
            var state = Require<FiringRangeTarget>().state;
            // The "or" joins the two patterns, so the test for a change applies to both
            // directions.
            if (state != m_Heard && state is FiringRangeTarget.State.FlippingUp or FiringRangeTarget.State.FlippingDown)
                Require<SoundSource>().PlayOnce(state == FiringRangeTarget.State.FlippingUp ? m_Rising : m_Falling);
            // Stored on every pass, also for states without a sound; otherwise a second flip in
            // the same direction would stay silent.
            m_Heard = state;
        }
    }
}
