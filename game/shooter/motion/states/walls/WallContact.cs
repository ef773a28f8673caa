namespace Vantrel.Shooter;

/// <summary>Finds a wall again, of which the normal is known.</summary>
internal static class WallContact
{
    /// <summary>From the knees, as far as the normal is long. A hit's normal goes into the parameter.</summary>
    public static bool FollowByRay(ITolvCharacterController character, VectorParameter normal)
    {
        var found = character.RayCast(
            0.25f, -normal.value, CastSpace.World, out var hit, PhysicsFilter.Masks.CharacterBlockers, TriggerMode.Never);
        if (found)
            normal.value = hit.Normal;
        return found;
    }

    /// <summary>The normal of what the capsule's lower end meets.</summary>
    public static Vector3? AtFeet(ITolvCharacterController character, Vector3 normal, float reach, int layers) =>
        character.SphereCast(0f, -normal * reach, CastSpace.World, out var hit, layers, TriggerMode.Never) ? hit.Normal : null;
}
