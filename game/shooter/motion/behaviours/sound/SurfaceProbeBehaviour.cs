/*
 * Shared base for sounds that depend on the surface. The settings choose a ray direction, cast
 * resolves it together with its space, and GetGroundSurface hands both to the character controller
 * to find the material. Derived classes play the result through audioHandler and may override
 * downSpace to change whose down the fallback uses.
 */
namespace Vantrel.Shooter;

/// <summary>A behaviour that chooses its sound by the material that a ray from the character finds.</summary>
public abstract class SurfaceProbeBehaviour : MotionGraphBehaviour
{
    internal SurfaceAudioData? m_AudioData;
    internal Direction m_CastDirection = Direction.Down;
    /// <summary>
    /// Read by LocalVector, WorldVector and TransformRelative only.
    /// </summary>
    internal Vector3 m_CastVector = Vector3.Down;
    internal VectorParameter? m_VectorParameter;
    internal TransformParameter? m_TransformParameter;
    internal float m_MaxRayDistance = 1f; // beyond the capsule

    public enum Direction
    {
        Down,
        InverseGroundNormal,
        LocalVector,
        WorldVector,
        WorldParameter,
        WorldParameterInverse,
        LocalParameter,
        LocalParameterInverse,
        TransformRelative,
    }

    /// <summary>
    /// Looked up on first use and then kept; while the lookup gives null, each access tries again.
    /// </summary>
    protected ICharacterAudioHandler? audioHandler => field ??= controller.Get<ICharacterAudioHandler>();

    /// <summary>Whose down it is, also where there is no ground or no parameter to give a direction.</summary>
    protected virtual CastSpace downSpace => CastSpace.World;

    /// <summary>
    /// Worked out anew on each read, so it follows the parameters. The parameter arms need a value:
    /// (0, 0, 2) under WorldParameterInverse casts along (0, 0, -1), while a missing parameter,
    /// like InverseGroundNormal in the air, falls through to down. TransformRelative without a
    /// transform uses the world's axes.
    /// </summary>
    protected (Vector3 Direction, CastSpace Space) cast => (m_CastDirection, m_VectorParameter?.value.Normalized) switch
    {
        (Direction.InverseGroundNormal, _) when characterController.isGrounded =>
            (-characterController.groundNormal, CastSpace.World),
        (Direction.LocalVector, _) => (m_CastVector, CastSpace.Self),
        (Direction.WorldVector, _) => (m_CastVector, CastSpace.World),
        (Direction.WorldParameter, { } way) => (way, CastSpace.World),
        (Direction.WorldParameterInverse, { } way) => (-way, CastSpace.World),
        (Direction.LocalParameter, { } way) => (way, CastSpace.Self),
        (Direction.LocalParameterInverse, { } way) => (-way, CastSpace.Self),
        (Direction.TransformRelative, _) =>
            ((m_TransformParameter?.value?.Rotation ?? Quaternion.Identity) * m_CastVector.Normalized, CastSpace.World),
        _ => (Vector3.Down, downSpace),
    };

    protected static void LimitSpeeds(ref float minimum, ref float maximum)
    {
        // The minimum goes first because the maximum's lower bound builds on it: 5 and 3 become 5
        // and 5.01, which keeps the range above zero.
        minimum = MathF.Max(0f, minimum);
        maximum = Maths.Clamp(maximum, minimum + 0.01f, 25f);
    }

    /// <summary>None when the ray hits nothing.</summary>
    protected FpsSurfaceMaterial? GetGroundSurface() =>
        characterController.FindSurface(cast.Direction, cast.Space, m_MaxRayDistance);
}
