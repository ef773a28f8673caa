/*
 * Records the pose of an object that is moved elsewhere: each step the last sample becomes the
 * previous pose and a new one is taken, so riders can tell how far it moved.
 */
namespace Vantrel.Shooter;

/// <summary>Lets characters ride an object that something else moves, such as an animation or physics.</summary>
[RunOrder(BaseMovingPlatform.StepOrder)]
public sealed class DrivenMovingPlatform : Component, IMovingPlatform
{
    private Body? m_Rigidbody;

    public Vector3 fixedPosition { get; private set; }
    public Vector3 previousPosition { get; private set; }
    public Quaternion fixedRotation { get; private set; }
    public Quaternion previousRotation { get; private set; }

    protected override void OnCreated() => m_Rigidbody = Get<Body>();

    protected override void OnFirstFrame() => TakePose();

    protected override void OnStep(float dt)
    {
        (previousPosition, previousRotation) = (fixedPosition, fixedRotation);
        TakePose();
    }

    private void TakePose()
    {
        // An object without a body is sampled from its transform.
        fixedPosition = m_Rigidbody?.Position ?? Transform.Position;
        fixedRotation = m_Rigidbody?.Rotation ?? Transform.Rotation;
    }
}
