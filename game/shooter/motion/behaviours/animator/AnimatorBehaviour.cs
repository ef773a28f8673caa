namespace Vantrel.Shooter;

/// <summary>Feeds the animator that a transform parameter points at, and is switched off while there is none.</summary>
public abstract class AnimatorBehaviour : MotionGraphBehaviour
{
    internal TransformParameter? m_AnimatorTransform;

    private Animator? m_Animator;

    protected Animator? Animator => m_Animator.OrNone();

    /// <summary>A behaviour that has nothing to write stays off for good.</summary>
    protected virtual bool HasTarget => true;

    public override void Initialise(MotionGraphConnectable o)
    {
        base.Initialise(o);
        if (m_AnimatorTransform == null || !HasTarget)
        {
            enabled = false;
            return;
        }
        m_AnimatorTransform.onValueChanged += OnAnimatorTransformChanged;
        OnAnimatorTransformChanged(m_AnimatorTransform.value);
    }

    private void OnAnimatorTransformChanged(Transform? transform)
    {
        m_Animator = transform?.Get<Animator>();
        enabled = m_Animator != null;
    }
}
