/*
 * Sets the target of a TransformMatcher on the wielder's head, upper body or camera when enabled,
 * and clears it when disabled.
 */
namespace Vantrel.Shooter;

/// <summary>Lets a part of the wielder follow a part of the weapon while that is in hand.</summary>
public sealed class FirearmTransformMatchSetter : Component
{
    internal Transform? m_Target;
    internal Transform? m_RelativeTo;
    internal float m_Weight = 1f;
    internal MatchSetterLocation m_MatchSetterLocation;

    /// <summary>
    /// Kept so that OnDisabled clears the same matcher that was set, even if the wielder has
    /// changed since.
    /// </summary>
    private TransformMatcher? m_TransformMatcher;

    public enum MatchSetterLocation
    {
        Head,
        UpperBody,
        AimTransform,
    }

    protected override void OnEnabled()
    {
        // Read once per enabling, so the firearm must have its wielder by now; without one no
        // matcher is found and nothing is set.
        var wielder = Require<ModularFirearm>().wielder;
        SceneElement? place = m_MatchSetterLocation switch
        {
            MatchSetterLocation.Head => wielder?.headTransformHandler,
            MatchSetterLocation.UpperBody => wielder?.bodyTransformHandler,
            _ => wielder?.fpCamera?.aimTransform,
        };
        m_TransformMatcher = place?.Get<TransformMatcher>();
        m_TransformMatcher?.SetTargetTransforms(m_Target, m_RelativeTo, m_Weight);
    }

    protected override void OnDisabled()
    {
        m_TransformMatcher?.ClearTargetTransforms();
        m_TransformMatcher = null;
    }
}
