/*
 * Writes seven values of a body under fixed keys and puts back those that a save holds. Register
 * must run before bodies are saved or loaded, since TolvSerializedGameObject finds this code
 * through TolvSerializationFormatters and skips a component that has no formatter. Reading depends
 * on its order: the kinematic flag comes before the velocities, and the pose is held from start to
 * end.
 */
namespace Vantrel.Shooter;

/// <summary>Saves how a body moves, and those of its settings that the game changes.</summary>
public sealed class RigidbodyFormatter : TolvSerializationFormatter<Body>
{
    private static readonly TolvSerializationKey k_VelocityKey = new("velocity");
    private static readonly TolvSerializationKey k_AngularVKey = new("angularV");
    private static readonly TolvSerializationKey k_DetectCollisionsKey = new("detectCollisions");
    private static readonly TolvSerializationKey k_InterpolationKey = new("interpolation");
    private static readonly TolvSerializationKey k_IsKinematicKey = new("isKinematic");
    private static readonly TolvSerializationKey k_MassKey = new("mass");
    private static readonly TolvSerializationKey k_UseGravityKey = new("useGravity");

    public static void Register() => TolvSerializationFormatters.RegisterFormatter(new RigidbodyFormatter());

    protected override void WriteProperties(ITolvSerializer writer, Body from, TolvSerializedGameObject tsgo)
    {
        writer.WriteValue(k_VelocityKey, from.Velocity);
        writer.WriteValue(k_AngularVKey, from.AngularVelocity);
        writer.WriteValue(k_DetectCollisionsKey, from.DetectsCollisions);
        // Stored as 1 or 0, and any number but 0 reads back as true.
        writer.WriteValue(k_InterpolationKey, from.Interpolates ? 1 : 0);
        writer.WriteValue(k_IsKinematicKey, from.IsKinematic);
        writer.WriteValue(k_MassKey, from.Mass);
        writer.WriteValue(k_UseGravityKey, from.UsesGravity);
    }

    protected override void ReadProperties(ITolvDeserializer reader, Body to, TolvSerializedGameObject tsgo)
    {
        // ReadGameObjectProperties has already set the transform from the save; this pose is given
        // back to the body at the end.
        var (position, rotation) = (to.Transform.Position, to.Transform.Rotation);

        // First, because a kinematic body takes no velocity.
        if (reader.TryReadValue(k_IsKinematicKey, out bool isKinematic))
            to.IsKinematic = isKinematic;
        // Tests the body and not the saved flag, so a save without that key goes by the body's
        // present state.
        if (!to.IsKinematic && reader.TryReadValue(k_VelocityKey, out Vector3 velocity))
            to.Velocity = velocity;
        if (!to.IsKinematic && reader.TryReadValue(k_AngularVKey, out Vector3 spin))
            to.AngularVelocity = spin;

        if (reader.TryReadValue(k_DetectCollisionsKey, out bool detects))
            to.DetectsCollisions = detects;
        if (reader.TryReadValue(k_InterpolationKey, out int interpolation))
            to.Interpolates = interpolation != 0;
        // A zero, negative, NaN or infinite mass is passed over, and the body keeps the one it
        // has.
        if (reader.TryReadValue(k_MassKey, out float mass) && float.IsFinite(mass) && mass > 0f)
            to.Mass = mass;
        if (reader.TryReadValue(k_UseGravityKey, out bool usesGravity))
            to.UsesGravity = usesGravity;

        (to.Position, to.Rotation) = (position, rotation);
    }
}
