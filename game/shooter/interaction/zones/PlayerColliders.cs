namespace Vantrel.Shooter;

/// <summary>Which colliders the trigger zones react to.</summary>
internal static class PlayerColliders
{
    public const string Tag = "Player";

    /// <summary>The character that the collider belongs to, if it is tagged as the player's.</summary>
    public static T? PlayerBehind<T>(this Collider collider) where T : class =>
        collider.Object.Tag == Tag ? collider.GetInParents<T>() : null;
}
