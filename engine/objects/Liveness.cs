using System.Diagnostics.CodeAnalysis;

namespace Vantrel.Engine;

/// <summary>The one test for whether a reference still leads to something.</summary>
public static class Liveness
{
    /// <summary>False for null and for anything destroyed, also when it is held through an interface.</summary>
    public static bool Exists<T>([NotNullWhen(true)] this T? reference) where T : class =>
        reference is not (null or SceneElement { IsDestroyed: true });

    /// <summary>The reference, or null once it is destroyed: <c>m_Target.OrNone()?.Alert()</c>.</summary>
    public static T? OrNone<T>(this T? reference) where T : class => reference.Exists() ? reference : null;
}
