namespace Vantrel.Mission;

/// <summary>Lists the colliders around a soldier, however many there are, in one buffer that all soldiers share.</summary>
internal static class Surroundings
{
    private static Collider[] s_Found = [];

    /// <summary>The result holds until the next call.</summary>
    public static ReadOnlySpan<Collider> Within(Vector3 center, float radius, int layers)
    {
        int count;
        while ((count = Physics.OverlapSphere(center, radius, s_Found, layers)) == s_Found.Length)
            s_Found = new Collider[2 * s_Found.Length + 128];
        return s_Found.AsSpan(0, count);
    }
}
