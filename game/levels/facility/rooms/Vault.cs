/*
 * Builds the vault in two halves. Front makes the round door in the armoured wall and the keypad
 * on the anteroom's side that works it. Treasure puts a cage over the gold and a switch beside it
 * that takes the red card. Using that switch raises the cage, plays a fanfare, shows a notice and
 * wakes the hidden winch, whose sparks and motor stop by a timer when the cage has arrived.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Levels;

/// <summary>The vault: a round door with a keypad, and behind it the gold, in a cage that the red card lifts.</summary>
internal static class Vault
{
    public static readonly Furnishing[] Furniture =
    [
        new("gold-pallet",  k_GoldX,      0f,          90f),
        new("safe",        -2.3f,         2.25f,       135f),
        new("painting",     0.6f,         Room.ToWall, 180f), // this side stays free for whoever the door pushes before it
        new("locker-3",     0.65f,       -2.55f),
        new("locker-3",     1.9f,        -2.55f),
        new("wall-lamp",   -Room.ToWall, -1.9f,        90f),
        new("wall-lamp",   -Room.ToWall,  1.9f,        90f),
    ];

    /// <summary>
    /// Furniture puts the pallet here and Treasure the cage, so the gold stays under its cage when
    /// this changes.
    /// </summary>
    private const float k_GoldX = -1.7f;
    /// <summary>
    /// The mover, the winch's timer and the sparks all take this time, so noise and sparks end as
    /// the cage stops.
    /// </summary>
    private const float k_LiftSeconds = 2.5f;

    private const string k_Wants = """
        Wants its code
        from the archive
        {Use} on the keypad
        """;

    /// <summary>
    /// Width, height and depth, for the bars as well as for the collider.
    /// </summary>
    private static readonly Vector3 s_Cage = new(1.5f, 1.4f, 1.8f);

    public static IEnumerable<SceneObject> Build(Facility facility) => [Front(), Treasure()];

    // In the axes of the armoured wall, whose +z side is the anteroom's.
    private static SceneObject Front()
    {
        // The clips are set after Wooden has returned, so they replace any that it chose.
        var door = FacilityDoors.Wooden(new KinematicHingeDoor { m_MaxAngle = FacilityDoors.OpenAngle, m_OpenDuration = 2.5f });
        (door.m_AudioOpen, door.m_AudioClose) = (Clip("hinge-1"), Clip("door-close-2"));
        // The leaf goes two ways: into the frame as a child, and by Into to the door as the
        // transform that it turns.
        return new("Vault", Vector3.Right * Room.Size / 2f, Vector3.Up * 90f, children:
        [
            FacilityDoors.Frame(door, RoundLeaf(door).Into(out door.m_PositiveRotationTransform)),
            Keypad(door, new(1.95f, 1.3f, 0.3f)),
            LiftParts.Notice("Vault", k_Wants, new(1.9f, 2.1f, 0.34f), size: 0.08f),
        ]);
    }

    private static SceneObject Keypad(DoorBase door, Vector3 at)
    {
        const float scale = 1.6f, modelHeight = 1.31f;
        var keypad = new KeypadInteractiveObject
        {
            m_Door = door,
            m_KeypadPopup = KeypadLayout.Create(),
            m_PassCode = [4, 7, 1, 5],
            m_LockIds = [Facility.CodeKey],
            m_TooltipName = "Keypad",
            m_TooltipAction = "to enter the code",
        };
        // Scaling takes the model's point at height 1.31 to 1.6 * 1.31 = 2.096. Lowered by as
        // much, that point meets this object's origin, about which the usable box lies.
        var look = LiftParts.Fitting("keypad", Vector3.Down * scale * modelHeight);
        look.Transform.LocalScale = new(scale);
        return new("Keypad", at, children: [look, Usable(Vector3.Forward * 0.06f, new(0.34f, 0.48f, 0.12f), keypad)]);
    }

    // Made a little larger and sunk into the floor, the disc fills the wall's opening, which is flat at the bottom.
    private static SceneObject RoundLeaf(DoorBase door)
    {
        const float scale = 1.12f, axle = 1.45f * scale;
        // Scaling lifts the model's point at height 1.33 to about 1.49, and the offset of about
        // -0.49 brings it down to 1, which sinks the rest into the floor.
        var look = FacilityDoors.Shadowless(Look("props/vault-door"));
        (look.Transform.LocalPosition, look.Transform.LocalScale) = (Vector3.Up * (1f - 1.33f * scale), new(scale));
        var (middle, size) = (new Vector3(axle, 1.22f, 0f), new Vector3(2.8f, 2.4f, 0.36f));
        // The leaf's origin is its hinge, 1.45 * 1.12 = 1.624 to the left of the opening's middle.
        // Collider and usable box are moved right by the same length, so they fill the opening
        // while the leaf turns about its edge.
        var leaf = new SceneObject("Leaf", new Vector3(-axle, 0f, -0.5f),
            children: [look, Usable(middle, new(1.9f, 1.9f, 0.7f), FacilityDoors.Opener("Vault", door))]);
        return FacilityDoors.Solid(leaf, middle, size).With(new SimpleSurface { m_Surface = FpsSurfaceMaterial.MetalSolid });
    }

    private static SceneObject Treasure()
    {
        // The cage stands on the floor, so its lowest rails end 2.1 above it.
        var mover = new ObjectMover { m_OffsetPosition = Vector3.Up * 2.1f, m_Duration = k_LiftSeconds };
        var cage = Cage().With(new TolvSerializedGameObject(), mover);
        // The emitters are children of the cage, so it must be built before they can be collected;
        // this way they also rise with it.
        var sparks = new ParticleSystemPlayOnEnable { m_ParticleSystems = [.. cage.GetAllInChildren<ParticleEmitter>([])] };
        var motor = Sound("sliding-door");
        motor.PlayOnEnable = true;
        // Making this object active is all it takes to start it: sparks and motor play on being
        // enabled, and the timer turns the object off again after 2.5 seconds.
        var winch = new SceneObject("Winch", components: [sparks, motor, new TimedDisabler { m_Timeout = k_LiftSeconds }])
            .Hidden();
        var won = FacilityDoors.Shadowless(
            Signs.Notice("The gold is yours", "[Esc] leads to the other levels", new(-1.12f, 1.6f, 0f), yaw: -90f));
        won.With(new TolvSerializedGameObject()).Hidden();

        // It works once, or the cage could come down on the player.
        var release = new LockedInteractiveObject
        {
            m_LockID = "",
            m_LockIds = [Facility.RedKey],
            m_TooltipName = "Cage",
            m_TooltipAction = "to use the card",
        };
        var fanfare = Sound("floor-cleared");
        // SwapState goes to the other state whichever that is, so a second use would lower the
        // cage; the last handler rules that out by clearing interactable.
        release.m_OnUsed.Wire(mover.SwapState);
        release.m_OnUsed.Wire(fanfare.Play);
        release.m_OnUsed.Wire(() => (winch.Active, won.Active, release.interactable) = (true, true, false));
        return new("Treasure", Vector3.Right * k_GoldX,
            children: [cage, winch, won, SwitchStand("Use red card", new(0.9f, 0f, -1.5f), -90f, release, fanfare)]);
    }

    private static SceneObject Cage()
    {
        const float bar = 0.035f, gap = 0.15f;
        // Add puts each bar into the one mesh, so the whole cage is a single MeshView.
        var (mesh, half) = (new MeshBuilder(), s_Cage / 2f);
        void Add(Vector3 at, Vector3 size, Color color) => mesh.Add(Shapes.Box(size, color), Matrix4x4.CreateTranslation(at));

        foreach (var side in new[] { -1f, 1f })
        {
            // Bars stand from -0.75 to 0.75 in steps of 0.15, eleven to a side. The half step
            // added to the limit keeps the last one from being lost to rounding.
            for (var x = -half.X; x < half.X + gap / 2f; x += gap)
                Add(new(x, half.Y, side * half.Z), new(bar, s_Cage.Y, bar), Paint.Night);
            // This starts and ends one gap inside the corners, at -0.75 and 0.75 of a half depth
            // of 0.9, because the loop above has set the corner bars.
            for (var z = gap - half.Z; z < half.Z - gap / 2f; z += gap)
                Add(new(side * half.X, half.Y, z), new(bar, s_Cage.Y, bar), Paint.Night);
            foreach (var y in new[] { bar, s_Cage.Y })
            {
                // The rails along x are longer by a bar's width at each end, 1.57 in all, and
                // cover the corners. Those along z are cut to 1.73, so they end just where the
                // others begin and no faces overlap.
                Add(new(0f, y, side * half.Z), new(s_Cage.X + 2f * bar, 2f * bar, 2f * bar), Paint.Steel);
                Add(new(side * half.X, y, 0f), new(2f * bar, 2f * bar, s_Cage.Z - 2f * bar), Paint.Steel);
            }
        }
        for (var z = gap - half.Z; z < half.Z - gap / 2f; z += gap)
            Add(new(0f, s_Cage.Y, z), new(s_Cage.X, bar, bar), Paint.Night);
        Add(Vector3.Up * (s_Cage.Y + 1.25f), new(0.06f, 2.5f, 0.06f), Paint.Steel); // the rod that it hangs from

        var cage = new SceneObject("Cage", components: [new MeshView { Mesh = mesh.Build(), CastsShadow = false }],
            children: [Sparks(new(half.X, 0.05f, -half.Z)), Sparks(new(half.X, 0.05f, half.Z))]);
        // The collider is one solid box, so nothing passes between the bars.
        return FacilityDoors.Solid(cage, Vector3.Up * half.Y, s_Cage);
    }

    private static SceneObject Sparks(Vector3 at) =>
        new("Sparks", at, components:
        [
            new ParticleEmitter
            {
                // In world space the sparks stay where they were thrown while their emitter climbs
                // with the cage.
                Texture = Texture.Load("mission/hud/effects/spark"), Duration = k_LiftSeconds, Rate = 60f,
                Space = ParticleSpace.World, Shape = EmitterShape.Ball, Radius = 0.03f, Facing = ParticleFacing.Motion,
                Lifetime = (0.3f, 0.7f), Speed = (1f, 3f), Size = (0.08f, 0.16f), Gravity = 9.81f,
            },
        ]);
}
