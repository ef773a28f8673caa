/*
 * Offsets a weapon's position in answer to look movement. Connect puts it at rest with no
 * strength, then each Advance takes the result of FollowTurn, drops the depth and scales it to
 * metres. The offset and the angles behind it are saved together while the object is active.
 */
namespace Vantrel.Shooter;

/// <summary>Shifts a weapon while the view turns, as if it had weight.</summary>
public class WeaponMomentumSway() : LookSway(horizontal: 0.75f, vertical: -1f, bypassPosition: false)
{
    private const float k_Metres = 0.25f;

    private static readonly TolvSerializationKey k_PositionKey = new("position");
    private static readonly TolvSerializationKey k_EulerKey = new("euler");
    private static readonly TolvSerializationKey k_RotDeltaKey = new("rotDelta");

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (Object.Active)
        {
            writer.WriteValue(k_PositionKey, position);
            writer.WriteValue(k_EulerKey, m_EulerAngles);
            writer.WriteValue(k_RotDeltaKey, m_AngleDelta);
        }
        base.WriteProperties(writer, tsgo, saveMode);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // The position stands for all three values, which are written together. A save made while
        // the object was inactive has none, and the current state stays.
        if (reader.TryReadValue(k_PositionKey, out Vector3 saved))
        {
            position = saved;
            reader.Read(k_EulerKey, ref m_EulerAngles);
            reader.Read(k_RotDeltaKey, ref m_AngleDelta);
        }
        base.ReadProperties(reader, tsgo);
    }

    protected override bool Connect()
    {
        m_CurrentUserStrength = 0f;
        Rest();
        return base.Connect();
    }

    protected override void Advance(float dt)
    {
        var gain = Maths.LerpClamped(0.01f, 0.075f, m_Sensitivity);
        // At sensitivity 0.5 the gain is 0.0425; a result of 0.4 on one axis shifts the weapon 0.1
        // metres.
        position = FollowTurn(new(gain), dt).WithZ(0f) * k_Metres;
        m_CurrentUserStrength = Follow(m_CurrentUserStrength, strength, dt);
    }
}
