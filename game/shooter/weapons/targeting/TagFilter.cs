namespace Vantrel.Shooter;

/// <summary>How the settings that name the tag of a target are read.</summary>
internal static class TagFilter
{
    /// <summary>A blank tag lets everything pass.</summary>
    public static bool PassesTag(this Collider collider, string tag) =>
        string.IsNullOrWhiteSpace(tag) || collider.Object.Tag == tag;
}
