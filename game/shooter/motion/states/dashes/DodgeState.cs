/*
 * Gives the character one push at take-off, read from a parameter that holds a DodgeDirection as a
 * number. TakeOff looks up the local vector with GetDirectionVector, turns it into the world and
 * adds the horizontal and vertical speeds. It clears the parameter as it reads it, so one request
 * makes one dodge.
 */
namespace Vantrel.Shooter;

/// <summary>A hop in one of eight directions, which it takes out of a parameter.</summary>
public sealed class DodgeState : OneShotState
{
    /// <summary>
    /// Keeps the diagonals at length 1, so that they are as fast as the straight directions: at a
    /// speed of 10, north-east gives about 7.07 forward and 7.07 to the right.
    /// </summary>
    private const float k_Cos45 = 0.70710677f;

    internal FloatDataReference m_VerticalSpeed = 3f;
    internal FloatDataReference m_HorizontalSpeed = 10f;
    internal IntParameter? m_DodgeDirectionParameter;

    /// <summary>North is where the character faces.</summary>
    public enum DodgeDirection { None, North, NorthEast, East, SouthEast, South, SouthWest, West, NorthWest }

    public override bool ignorePlatformMove => true;

    /// <summary>x right, y forward.</summary>
    public static Vector2 GetDirectionVector(DodgeDirection direction) => direction switch
    {
        DodgeDirection.North => new(0f, 1f),
        DodgeDirection.NorthEast => new(k_Cos45, k_Cos45),
        DodgeDirection.East => new(1f, 0f),
        DodgeDirection.SouthEast => new(k_Cos45, -k_Cos45),
        DodgeDirection.South => new(0f, -1f),
        DodgeDirection.SouthWest => new(-k_Cos45, -k_Cos45),
        DodgeDirection.West => new(-1f, 0f),
        DodgeDirection.NorthWest => new(-k_Cos45, k_Cos45),
        _ => Vector2.Zero,
    };

    public override void Validate()
    {
        base.Validate();
        m_VerticalSpeed.ClampValue(0f, 10f);
        m_HorizontalSpeed.ClampValue(1f, 25f);
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_CompletedKey, m_Completed);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_CompletedKey, ref m_Completed);
    }

    protected override Vector3 TakeOff(Vector3 velocity)
    {
        // Without a parameter, or at 0 (None), the velocity passes through unchanged. A number
        // outside the enum gets past this test and makes a hop without a push aside, as its vector
        // is zero.
        if (m_DodgeDirectionParameter is not { value: not 0 and var direction })
            return velocity;
        m_DodgeDirectionParameter.value = 0;
        var aside = characterController.ToWorld(GetDirectionVector((DodgeDirection)direction)) * m_HorizontalSpeed.value;
        return characterController.Flatten(velocity) + aside + characterController.up * m_VerticalSpeed.value;
    }
}
