/*
 * Moves m_Lerp between 0 and 1 while a look back is requested and the motion graph's switch
 * permits it, then blends in the turn between two transforms by that amount. LookOverShoulder sets
 * the request; disabling drops it together with the progress.
 */
namespace Vantrel.Shooter;

/// <summary>Turns the head from the direction of one transform to that of another, to look back.</summary>
public class OverShoulder : PostureEffect, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_LerpKey = new("lerp");

    internal Transform? m_ReferenceTransform;
    internal Transform? m_OverShoulderTarget;
    internal float m_TurnTime = 0.25f;
    internal string m_MotionGraphKey = "canPeek";

    private SwitchParameter? m_CanPeekSwitch;
    private float m_Lerp;
    private bool m_Looking;

    public void LookOverShoulder(bool look) => m_Looking = look;

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_LerpKey, m_Lerp);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) => reader.Read(k_LerpKey, ref m_Lerp);

    protected override void Validate()
    {
        // Equal transforms would give no turn at all, so the target is cleared. An unset target is
        // accepted.
        if (m_OverShoulderTarget == null || m_OverShoulderTarget != m_ReferenceTransform)
            return;
        Log.Error("Over-shoulder target transform must be different to the reference transform.");
        m_OverShoulderTarget = null;
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_CanPeekSwitch = FindSwitch(m_MotionGraphKey);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        (m_Looking, m_Lerp) = (false, 0f);
    }

    protected override void Advance(float dt)
    {
        // A missing switch permits the look. One that is off turns the head back but keeps the
        // request, so the look resumes when it goes on.
        var target = m_Looking && m_CanPeekSwitch is not { on: false } ? 1f : 0f;
        // With a turn time of 0.25, a frame of 0.02 s moves it by 0.08; a change of mind halfway
        // turns back from there.
        m_Lerp = Maths.MoveTowards(m_Lerp, target, Maths.Share(dt, m_TurnTime));
        // This is the target's rotation as seen from the reference, so turning the whole character
        // doesn't change it.
        var turn = m_Lerp > 0f && m_ReferenceTransform.Exists() && m_OverShoulderTarget.Exists()
            ? m_ReferenceTransform.Rotation.Inverted * m_OverShoulderTarget.Rotation
            : Quaternion.Identity;
        // The easing softens both ends: a quarter of the time gives an eighth of the turn.
        rotation = Quaternion.Lerp(Quaternion.Identity, turn, EasingFunctions.EaseInOutQuadratic(m_Lerp));
    }
}
