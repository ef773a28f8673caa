/*
 * Recomputes the weighted pose of target relative to relativeTo in each Advance, so it follows
 * both as they move. SetTargetTransforms freezes the pose shown at that moment as the start of a
 * blend. OnFrame moves the blend forward, and Advance mixes the frozen start with the live result.
 */
namespace Vantrel.Shooter;

/// <summary>Gives its pivot the pose that one transform has relative to another, and blends whenever the pair changes.</summary>
public class TransformMatcher() : AdditiveEffect(bypassPosition: true, bypassRotation: true)
{
    private const float k_ShortestBlend = 0.001f;

    internal float m_Weight = 1f;
    internal float m_BlendDuration = 0.25f;

    private float m_CurrentWeight = 1f;
    private Vector3 m_FromPosition;
    private Quaternion m_FromRotation = Quaternion.Identity;
    private float m_BlendAmount = 1f;

    public Transform? target { get; set; }
    public Transform? relativeTo { get; set; }

    /// <summary>
    /// Starting from the shown pose keeps a change in the middle of a blend free of jumps.
    /// Assigning target or relativeTo directly starts no blend.
    /// </summary>
    public void SetTargetTransforms(Transform? target, Transform? relativeTo, float weight)
    {
        (this.target, this.relativeTo, m_CurrentWeight) = (target, relativeTo, weight);
        (m_FromPosition, m_FromRotation) = (position, rotation);
        m_BlendAmount = m_BlendDuration > k_ShortestBlend && IsRunning ? 0f : 1f;
    }

    public void ClearTargetTransforms() => SetTargetTransforms(null, null, 1f);

    protected override void OnFrame(float dt) => m_BlendAmount = MathF.Min(1f, m_BlendAmount + Maths.Share(dt, m_BlendDuration));

    protected override void Advance(float dt)
    {
        // Without both transforms the goal is the rest pose, which is how clearing them blends
        // back.
        Rest();
        if (target.Exists() && relativeTo.Exists())
        {
            var weight = Maths.Clamp01(m_CurrentWeight * m_Weight);
            position = relativeTo.DirectionToLocal(target.Position - relativeTo.Position) * weight;
            rotation = Quaternion.Lerp(Quaternion.Identity, relativeTo.Rotation.Inverted * target.Rotation, weight);
        }

        if (m_BlendAmount < 1f)
        {
            position = Vector3.Lerp(m_FromPosition, position, m_BlendAmount);
            rotation = Quaternion.Lerp(m_FromRotation, rotation, m_BlendAmount);
        }
    }
}
