namespace Vantrel.Shooter;

/// <summary>A leaf of the motion graph: while it is current, it works out the character's move of each physics step.</summary>
public abstract class MotionGraphState : MotionGraphConnectable
{
    public virtual bool applyGravity => true;

    /// <summary>Whether the character is pulled down onto ground that falls away under it.</summary>
    public virtual bool applyGroundingForce => true;

    public virtual bool ignorePlatformMove => false;

    public virtual bool ignoreExternalForces => false;

    /// <summary>This step's displacement in world space, valid after <see cref="MotionGraphConnectable.Update"/>.</summary>
    public virtual Vector3 moveVector => Vector3.Zero;

    /// <summary>Whether the state has done its one job, such as the push of a jump.</summary>
    public virtual bool completed => false;

    /// <summary>For states that keep points in world space, when that space is moved under them.</summary>
    public virtual void ChangeFrameOfReference(Vector3 deltaPos, Quaternion deltaRot) { }
}
