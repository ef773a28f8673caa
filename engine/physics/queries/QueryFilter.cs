/*
 * Tests a collider's layer, trigger state and place under an ignored transform; the global trigger
 * setting is read once, at construction.
 */
namespace Vantrel.Engine;

/// <summary>Which colliders a query sees.</summary>
internal readonly struct QueryFilter(int layers, TriggerMode triggers, Transform? ignore = null)
{
    private readonly bool m_SeesTriggers = triggers == TriggerMode.Global
        ? Physics.QueriesHitTriggers
        : triggers == TriggerMode.Always;

    /// <summary>
    /// A mask of 8 gives 3; no bits or several give null.
    /// </summary>
    public int? OnlyLayer => int.PopCount(layers) == 1 ? int.TrailingZeroCount(layers) : null;

    public bool Sees(Collider collider) =>
        (layers >> collider.SimulatedLayer & 1) != 0
        && (m_SeesTriggers || !collider.IsTrigger)
        && (ignore is null || !collider.Transform.IsWithin(ignore));
}
