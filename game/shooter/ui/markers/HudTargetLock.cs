/*
 * Ties a reticle and its ring to one locked collider. SetLockTarget shows a finished lock without
 * the ring; SetPartialLockTarget shows the ring, and SetLockStrength then narrows it as the lock
 * builds. Both start by storing the target through Follow, from which GetWorldPosition works out
 * the point where the base widget lays the reticle.
 */
namespace Vantrel.Shooter;

/// <summary>A reticle on a locked target. While the lock builds a ring closes in, and snaps shut at the end.</summary>
public sealed class HudTargetLock : WorldSpaceHudMarkerItemBase, IHudTargetLock
{
    private const float k_WidestRing = 256f, k_NarrowestRing = 128f, k_ShutRing = 96f;

    internal UiRect? m_ProgressTransform;
    internal Color m_BuildingColour = Color.White; // of the ring
    internal Color m_CompleteColour = Color.White;

    private Transform? m_TargetTransform;
    private Vector3 m_TargetOffset;

    public void SetLockTarget(Collider target)
    {
        Follow(target);
        m_ProgressTransform?.Object.Active = false;
    }

    public void SetPartialLockTarget(Collider target, float strength)
    {
        Follow(target);
        m_ProgressTransform?.Object.Active = true;
        SetLockStrength(strength);
    }

    public void SetLockStrength(float strength)
    {
        var isComplete = strength == 1f;
        // The ring narrows from 256 to 128, so a strength of 0.5 gives 192. Only exactly 1 takes
        // the other branch and jumps to 96.
        m_ProgressTransform?.Size = new(isComplete ? k_ShutRing : Maths.LerpClamped(k_WidestRing, k_NarrowestRing, strength));
        m_ProgressTransform?.Get<UiGraphic>()?.Color = isComplete ? m_CompleteColour : m_BuildingColour;
    }

    /// <summary>
    /// With the target gone this falls back to the world's origin.
    /// </summary>
    public override Vector3 GetWorldPosition() =>
        m_TargetTransform.Exists() ? m_TargetTransform.Position + m_TargetTransform.Rotation * m_TargetOffset : Vector3.Zero;

    private void Follow(Collider target)
    {
        m_TargetTransform = target.Transform;
        // Kept in the target's own axes, so that the point turns with the target when
        // GetWorldPosition applies the rotation again.
        m_TargetOffset = target.Transform.DirectionToLocal(target.Bounds.Center - target.Transform.Position);
    }
}
