/*
 * Turns a weapon by an angle that follows the player's look movement. Each Advance eases the
 * current strength, picks a gain from the sensitivity and converts the result of FollowTurn into
 * the rotation, which is saved while the object is active.
 */
namespace Vantrel.Shooter;

/// <summary>Turns a weapon a little further than the view, in the direction the player is turning.</summary>
public class WeaponAimAmplifier() : LookSway(horizontal: 1f, vertical: 1f, bypassPosition: true)
{
    private const float k_Degrees = 7.5f;

    private static readonly TolvSerializationKey k_RotationKey = new("rotation");

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (Object.Active)
            writer.WriteValue(k_RotationKey, rotation);
        base.WriteProperties(writer, tsgo, saveMode);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.TryReadValue(k_RotationKey, out Quaternion saved))
            rotation = saved;
        base.ReadProperties(reader, tsgo);
    }

    protected override void Advance(float dt)
    {
        m_CurrentUserStrength = Follow(m_CurrentUserStrength, strength, dt);
        var gain = Maths.LerpClamped(0.01f, 0.1f, m_Sensitivity);
        var sway = FollowTurn(new(gain, 2f * gain), dt) * k_Degrees;
        // A FollowTurn result of (0.2, 0.1) is (1.5, 0.75) degrees here, giving -0.75 about X and
        // 1.5 about Y.
        rotation = Quaternion.FromAngles(-sway.Y, sway.X, 0f);
    }
}
