namespace Vantrel.Engine;

/// <summary>Whether a query finds trigger colliders.</summary>
public enum TriggerMode
{
    /// <summary>As <see cref="Physics.QueriesHitTriggers"/> says.</summary>
    Global,
    Never,
    Always,
}
