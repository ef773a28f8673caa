using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;
using static Vantrel.Shooter.MissionSounds;
using static Vantrel.Shooter.PhysicsFilter.LayerIndex;

namespace Vantrel.Levels;

/// <summary>Doors for the kit's frames. Each stands in the middle of its doorway, and is passed along z.</summary>
internal static class FacilityDoors
{
    /// <summary>Degrees. A leaf that went further would cut through its jamb.</summary>
    public const float OpenAngle = 90f;

    private const float k_Jamb = -0.7f;

    private static readonly Vector3 s_Leaf = new(1.32f, 2.32f, 0.06f);

    /// <summary>A door that opens away from its user. The opener rides on the leaf, and is still to be given the door.</summary>
    public static SceneObject Hinged(InteractiveObject opener, out DoorBase made)
    {
        var door = Wooden(new KinematicHingeDoor { m_MaxAngle = OpenAngle, m_OpenDuration = 0.9f });
        var face = Vector3.Forward * s_Leaf.Z / 2f;
        var leaf = Leaf(face * -1f, new Body { IsKinematic = true }, opener).Into(out door.m_Handle);
        made = door;
        return Frame(door,
            new SceneObject("Positive hinge", Vector3.Right * k_Jamb - face, children:
                [new SceneObject("Negative hinge", 2f * face, children: [leaf]).Into(out door.m_NegativeRotationTransform)])
                .Into(out door.m_PositiveRotationTransform)).Into(out door.m_DirectionTransform);
    }

    /// <summary>A door that a motor pushes towards +z.</summary>
    public static SceneObject Physical(string name)
    {
        var body = new Body { Mass = 15f, UsesGravity = false, Interpolates = true }; // its weight would make it sag
        var hinge = new HingeJoint
        {
            Anchor = Vector3.Right * 0.04f,
            HasFirmLimits = true,
            Friction = 12f, // or it would rebound and fall shut
        };
        var door = Wooden(new PhysicsHingeDoor
        {
            m_OpenAngle = OpenAngle,
            m_AutoLatchBlockTime = 5f, // as long as the motor pushes, so that it opens when somebody before it steps back
            m_Hinge = hinge,
        });
        var saved = new TolvSerializedGameObject { m_OtherComponents = [body] };
        return Frame(door, Leaf(Vector3.Right * k_Jamb, body, Opener(name, door)).With(hinge, saved).Into(out door.m_Handle));
    }

    /// <summary>Two leaves that part for whoever the sensor lets through, from either side.</summary>
    public static SceneObject Sliding(Component sensor, out DoorBase made)
    {
        var look = Shadowless(Look("props/door-sliding"));
        var clip = Clip("sliding-door");
        var door = new SlidingDoor
        {
            m_OpenDuration = 0.6f,
            m_Sections = [Section("Left", 1f), Section("Right", -1f)],
            m_AudioOpen = clip,
            m_AudioClose = clip,
        };
        var reach = new BoxCollider { IsTrigger = true, Size = new(2f, 2.4f, 3.6f), Center = Vector3.Up * 1.2f };
        made = door;
        return Frame(door, look, new("Sensor", components: [reach, sensor]) { Layer = TriggerZones });

        SlidingDoor.DoorSection Section(string name, float side)
        {
            var leaf = look.RequireChild(name);
            var middle = new Vector3(side / 2f, 1.2f, 0f) - leaf.Transform.LocalPosition;
            return new(Solid(leaf, middle, new(1f, 2.4f, 0.07f)).Transform, Vector3.Right * side * 0.95f);
        }
    }

    public static DoorInteractiveObject Opener(string name, DoorBase? door = null) =>
        new() { m_Door = door, m_TooltipName = name, m_TooltipAction = "to open or close" };

    public static T Wooden<T>(T door) where T : AudibleDoor
    {
        (door.m_AudioOpen, door.m_AudioClose) = (Clip("door-open-1"), Clip("door-close-1"));
        (door.m_AudioLocked, door.m_AudioUnlock) = (Clip("door-locked-1"), Clip("unlock"));
        return door;
    }

    /// <summary>The part of a door that stays where it is.</summary>
    public static SceneObject Frame(DoorBase door, params SceneObject[] parts) =>
        new("Door", components: [new TolvSerializedGameObject(), door],
            children: [new("Sounds", Vector3.Up * 1.2f, components: [Speaker()]), .. parts]);

    /// <summary>A source that is not heard all over the building.</summary>
    public static SoundSource Speaker() => new() { Group = SoundGroup.Effects, Spatial = 1f, MaxDistance = 12f };

    /// <summary>Makes a leaf stop people and bullets, but not the look for something to use.</summary>
    public static SceneObject Solid(SceneObject leaf, Vector3 middle, Vector3 size, Body? body = null)
    {
        leaf.Layer = Doors;
        return leaf.With(body ?? new Body { IsKinematic = true }, new BoxCollider { Center = middle, Size = size });
    }

    /// <summary>For what stands in a wall or hangs on one: like the wall, it casts no shadow and takes none.</summary>
    public static SceneObject Shadowless(SceneObject look)
    {
        look.GetAllInChildren<MeshView>([], includeInactive: true).ForEach(view => view.CastsShadow = view.TakesShadow = false);
        return look;
    }

    private static SceneObject Leaf(Vector3 at, Body body, InteractiveObject opener)
    {
        var look = Shadowless(Look("props/door-single"));
        look.RequireChild("Handle").With(new TolvSerializedGameObject(), new AnimatedDoorHandle
        {
            m_TwistAngle = Vector3.Forward * 40f,
            m_TwistDuration = 0.6f,
            m_JiggleAngle = Vector3.Forward * 6f,
            m_JiggleDuration = 0.45f,
            m_JiggleCurve = new(new(0f, 0f), new(0.15f, 1f), new(0.35f, 0f), new(0.55f, 1f), new(1f, 0f)),
        });
        var middle = new Vector3(0.7f, 1.2f, 0f);
        var leaf = new SceneObject("Leaf", at, children: [look, Usable(middle, new(1.2f, 2.2f, 0.2f), opener)]);
        return Solid(leaf, middle, s_Leaf, body).With(new SimpleSurface { m_Surface = FpsSurfaceMaterial.Wood });
    }
}
