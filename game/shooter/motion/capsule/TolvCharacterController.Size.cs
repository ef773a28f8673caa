/*
 * Changes the capsule's size while keeping its height at least twice its radius. A height set
 * plainly is a request that ApplyPendingHeight tries until there is room, while the Try forms act
 * at once or refuse. Both end in SetCapsuleHeightInternal, which resizes, moves the feet and lets
 * a waiting radius in. A new radius is not checked for room sideways; Depenetrate pushes the
 * capsule free afterwards.
 */
using static Vantrel.Shooter.TolvCharacterControllerDelegates;

namespace Vantrel.Shooter;

// Changing the capsule's height and radius. It only grows into free space.
public sealed partial class TolvCharacterController
{
    private const float k_MinCapsuleRadius = 0.1f;
    private const int k_HeightCheckFrequency = 10; // steps skipped between two tries of a blocked growth
    private const float k_HeightNeverSet = -1f;
    private const int k_Idle = -1;

    private float m_StartingHeight;
    private float m_StartingRadius;
    private float m_TargetHeight = k_HeightNeverSet;
    private float m_TargetHeightFromNormalised;
    private int m_TargetHeightCounter = k_Idle; // steps until the target height is tried
    private float? m_TargetRadius; // waits for the capsule to be tall enough

    public event OnHeightChange? onHeightChanged;

    public float height { get => m_Capsule.Height; set => SetHeight(value, 0f); }
    public float radius { get => m_Capsule.Radius; set => SetRadius(value); }

    // The centres of the capsule's two end spheres.
    private Vector3 LowerCenter => m_TargetPosition + m_CurrentUp * radius;
    private Vector3 UpperCenter => m_TargetPosition + m_CurrentUp * (height - radius);

    public bool IsHeightRestricted(float h) => IsHeightRestricted(h, 0f, out _);

    /// <summary>Finds room for a height, and how far the feet would move up for it.</summary>
    public bool IsHeightRestricted(float h, float fromNormalisedHeight, out float offset)
    {
        var share = Maths.Clamp01(fromNormalisedHeight);
        // Shrinking needs no room. From 2 to 1 with a share of 0.5 the feet rise by 0.5; with a
        // share of 0 they stay.
        offset = h < height ? share * (height - h) : 0f;
        if (h < height)
            return false;

        // One end takes its share, then the ends take turns with what is still missing. Blocked at both, it is wedged.
        var missing = h - height;
        var atFeet = share > 0f;
        var wanted = atFeet ? missing * share : missing;
        for (var (casts, hits) = (0, 0); casts < 3; casts++, atFeet = !atFeet, wanted = missing)
        {
            var blocked = ProbeSphere(atFeet ? LowerCenter : UpperCenter,
                atFeet ? -m_CurrentUp : m_CurrentUp, wanted, out var hit);
            if (blocked && ++hits == 2)
                break;
            // ProbeSphere's distance still holds the skin's width.
            var room = blocked ? hit.Distance - m_SkinWidth : wanted;
            offset -= atFeet ? room : 0f;
            missing -= room;
            if (missing <= float.Epsilon)
                return false;
        }
        offset = 0f;
        return true;
    }

    /// <summary>
    /// Changes nothing yet. A counter of 0 means the next ApplyPendingHeight tries it, and a newer
    /// request replaces an older one.
    /// </summary>
    public void SetHeight(float h, float fromNormalisedHeight)
    {
        m_TargetHeight = MathF.Max(h, 2f * radius);
        m_TargetHeightFromNormalised = fromNormalisedHeight;
        m_TargetHeightCounter = 0;
    }

    /// <summary>
    /// Success also drops a waiting request, through ResizeCapsule; a refusal leaves it waiting.
    /// </summary>
    public bool TrySetHeight(float h, float fromNormalisedHeight)
    {
        h = MathF.Max(h, 2f * radius);
        if (IsHeightRestricted(h, fromNormalisedHeight, out var offset))
            return false;
        SetCapsuleHeightInternal(h, offset);
        return true;
    }

    public void ResetHeight(float fromNormalisedHeight)
    {
        if (!Maths.Approximately(height, m_StartingHeight))
            SetHeight(m_StartingHeight, fromNormalisedHeight);
    }

    public bool TryResetHeight(float fromNormalisedHeight)
    {
        if (!Maths.Approximately(height, m_StartingHeight))
            return TrySetHeight(m_StartingHeight, fromNormalisedHeight);
        // Already at the starting height, so a waiting change must not take it away again.
        m_TargetHeightCounter = k_Idle;
        return true;
    }

    public void CancelHeightChange() => (m_TargetHeight, m_TargetHeightCounter) = (0f, k_Idle);

    /// <summary>
    /// Applied at once if the capsule is tall enough, otherwise kept until a height change makes it
    /// so.
    /// </summary>
    public void SetRadius(float r)
    {
        m_TargetRadius = MathF.Max(r, k_MinCapsuleRadius);
        ApplyPendingRadius();
    }

    public bool TrySetRadius(float r)
    {
        // A radius of 0.6 in a capsule of height 1 first needs a height of 1.2. Without room for
        // that, the radius stays as it was.
        var diameter = 2f * MathF.Max(r, k_MinCapsuleRadius);
        if (height < diameter && !TrySetHeight(diameter, 0f))
            return false;
        SetRadius(r);
        return true;
    }

    public void ResetRadius()
    {
        if (!Maths.Approximately(radius, m_StartingRadius))
            SetRadius(m_StartingRadius);
    }

    public bool TryResetRadius() => Maths.Approximately(radius, m_StartingRadius) || TrySetRadius(m_StartingRadius);

    /// <summary>
    /// A failed try sets the counter to 10: ten calls count it down and the eleventh tries again.
    /// Success leaves it at k_Idle, which neither branch acts on.
    /// </summary>
    private void ApplyPendingHeight()
    {
        if (m_TargetHeightCounter > 0)
            m_TargetHeightCounter--;
        else if (m_TargetHeightCounter == 0 && !TrySetHeight(m_TargetHeight, m_TargetHeightFromNormalised))
            m_TargetHeightCounter = k_HeightCheckFrequency;
    }

    private void ApplyPendingRadius()
    {
        if (m_TargetRadius is not { } target || height < 2f * target)
            return;
        m_TargetRadius = null;
        m_Capsule.Radius = target;
        DeriveFromRadius();
        Depenetrate();
    }

    private void SetCapsuleHeightInternal(float h, float offset)
    {
        ResizeCapsule(h);
        // Listeners see the new height but the feet still at the old place; the offset tells them
        // the shift to come.
        onHeightChanged?.Invoke(h, offset);
        if (offset != 0f)
        {
            var shift = m_CurrentUp * offset;
            // Start and target move together, so the shift does not look like movement in this
            // step.
            m_StartPosition += shift;
            m_TargetPosition += shift;
            m_Rigidbody.Position += shift;
        }
        ApplyPendingRadius();
    }

    /// <summary>
    /// The centre at half the height keeps the origin at the feet: a height of 1.8 puts it at 0.9.
    /// </summary>
    private void ResizeCapsule(float h)
    {
        CancelHeightChange();
        m_Capsule.Height = h;
        m_Capsule.Center = new Vector3(0f, h / 2f, 0f);
    }
}
