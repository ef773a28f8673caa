/*
 * Chooses one of a wieldable's named stances and blends its pose in and out through the pose
 * handler. The chosen stance and the count of blockers are kept apart: SetStance changes the
 * first, AddBlocker and RemoveBlocker the second, and the pose is held only with a stance and no
 * blocker. BlendIn and BlendOut check both, so the order in which callers change the state and
 * blend matters. Choose also keeps the animator's bools in step, blocked or not. Disabling drops
 * the stance and the blockers together.
 */
using static Vantrel.Shooter.PoseTransitions;

namespace Vantrel.Shooter;

/// <summary>
/// Holds a wieldable in one of its named stances, such as closer to the body while crouching. While it is blocked the
/// stance stays chosen, but the wieldable keeps its usual pose.
/// </summary>
public class BaseWieldableStanceManager : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_InStanceKey = new("inStance");

    internal Stance[] m_Stances = [];

    private Stance? m_CurrentStance;
    private IPoseHandler? m_PoseHandler;
    private Animator? m_Animator;
    private int m_Blockers;

    public enum PositionBlend { Lerp, EaseIn, EaseOut, EaseInOut, SwingAcross, SwingUp, Spring, Bounce, Overshoot }

    public enum RotationBlend { Lerp, Slerp, EaseIn, EaseOut, EaseInOut, Spring, Bounce, Overshoot }

    /// <summary>Empty when it is in none.</summary>
    public string currentStance => m_CurrentStance?.name ?? "";

    public bool isBlocked => m_Blockers > 0;

    /// <summary>Blends into a stance; an empty name leaves the present one.</summary>
    public void SetStance(string stanceName)
    {
        // With no stance chosen currentStance is empty, so an empty name returns here too.
        if (!Enabled || stanceName == currentStance)
            return;

        if (stanceName == "")
        {
            // BlendOut reads the curves and the time of the stance being left, so it must run
            // before the choice is cleared.
            BlendOut();
            Choose(null);
        }
        else if (Named(stanceName) is { } stance)
        {
            // Here the choice comes first, because BlendIn reads the new stance. The pose goes
            // straight from the old stance to the new one, without the old one's way out. A name
            // that is not found changes nothing.
            Choose(stance);
            BlendIn();
        }
    }

    /// <summary>Drops the stance at once.</summary>
    public void ResetStance()
    {
        if (m_CurrentStance != null)
            m_PoseHandler?.ResetPose(0f);
        Choose(null);
    }

    public void AddBlocker()
    {
        // BlendOut does nothing while blocked, so it must run before the count rises. With two
        // blockers, going from 0 to 1 blends out and from 1 to 2 does nothing; on the way back,
        // only going from 1 to 0 blends in.
        BlendOut();
        m_Blockers++;
    }

    public void RemoveBlocker()
    {
        // A removal without a blocker is ignored, which keeps the count from falling below zero,
        // for instance after OnDisabled has cleared it.
        if (!isBlocked)
            return;

        m_Blockers--;
        BlendIn();
    }

    /// <summary>
    /// Saves only whether the stance shapes the pose, not which stance it is. While blocked that is
    /// false, since the pose has been sent back to the usual one.
    /// </summary>
    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_InStanceKey, m_CurrentStance != null && !isBlocked);

    /// <summary>The wieldable has loaded the stance's pose before this, but the stance itself has to be asked for anew.</summary>
    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.ValueOr(k_InStanceKey, false) && m_CurrentStance == null)
            m_PoseHandler?.ResetPose(0f);
    }

    protected override void Validate() => m_Stances = Array.ConvertAll(m_Stances, stance => stance.WithinLimits());

    protected override void OnCreated()
    {
        (m_Animator, m_PoseHandler) = (GetInChildren<Animator>(), Get<IPoseHandler>());
        // Without a pose handler a stance can still be chosen and the animator is still told; only
        // the pose calls are skipped.
        if (m_PoseHandler == null)
            Log.Error("WieldableStanceManager requires a component that implements IPoseHandler to function");
    }

    protected override void OnDisabled()
    {
        m_Blockers = 0;
        ResetStance();
    }

    /// <summary>
    /// EaseInOut, the default of a stance, has no arm of its own here or in the rotation overload,
    /// so the pose handler is given null for it instead of a curve.
    /// </summary>
    private static CustomPositionInterpolation? CurveOf(PositionBlend blend) => blend switch
    {
        PositionBlend.Lerp => PositionLerp,
        PositionBlend.EaseIn => PositionEaseInQuadratic,
        PositionBlend.EaseOut => PositionEaseOutQuadratic,
        PositionBlend.SwingAcross => PositionSwingAcross,
        PositionBlend.SwingUp => PositionSwingUp,
        PositionBlend.Spring => PositionSpringIn,
        PositionBlend.Bounce => PositionBounceIn,
        PositionBlend.Overshoot => PositionOvershootIn,
        _ => null,
    };

    private static CustomRotationInterpolation? CurveOf(RotationBlend blend) => blend switch
    {
        RotationBlend.Lerp => RotationLerp,
        RotationBlend.Slerp => RotationSlerp,
        RotationBlend.EaseIn => RotationEaseInQuadratic,
        RotationBlend.EaseOut => RotationEaseOutQuadratic,
        RotationBlend.Spring => RotationSpringIn,
        RotationBlend.Bounce => RotationBounceIn,
        RotationBlend.Overshoot => RotationOvershootIn,
        _ => null,
    };

    /// <summary>
    /// Names must match exactly, and of two stances with the same name the first one wins.
    /// </summary>
    private Stance? Named(string name)
    {
        foreach (var stance in m_Stances)
        {
            if (stance.name == name)
                return stance;
        }
        return null;
    }

    private void Choose(Stance? stance)
    {
        // The old bool goes off before the new one goes on, so two stances that share a key leave
        // it on.
        m_Animator?.SetBool(m_CurrentStance?.animatorBoolKey ?? "", false);
        m_CurrentStance = stance;
        m_Animator?.SetBool(m_CurrentStance?.animatorBoolKey ?? "", true);
    }

    private void BlendIn()
    {
        if (isBlocked || m_CurrentStance is not { } stance)
            return;

        m_PoseHandler?.SetPose(stance.position, CurveOf(stance.inPositionBlend),
            Quaternion.FromAngles(stance.rotation), CurveOf(stance.inRotationBlend), stance.inTime);
    }

    private void BlendOut()
    {
        if (!isBlocked && m_CurrentStance is { } stance)
            m_PoseHandler?.ResetPose(CurveOf(stance.outPositionBlend), CurveOf(stance.outRotationBlend), stance.outTime);
    }

    /// <summary>A pose, in metres and degrees, with the seconds and the curves of the ways into it and out of it.</summary>
    public sealed record Stance(string name, Vector3 position, Vector3 rotation, float inTime, float outTime)
    {
        /// <summary>On while the stance is chosen.</summary>
        public string animatorBoolKey { get; init; } = "";

        public PositionBlend inPositionBlend { get; init; } = PositionBlend.EaseInOut;
        public RotationBlend inRotationBlend { get; init; } = RotationBlend.EaseInOut;
        public PositionBlend outPositionBlend { get; init; } = PositionBlend.EaseInOut;
        public RotationBlend outRotationBlend { get; init; } = RotationBlend.EaseInOut;

        /// <summary>
        /// Returns a copy in which the name, the animator key and the blends are unchanged. An
        /// inTime of 12 becomes 10, and a negative one becomes 0.
        /// </summary>
        internal Stance WithinLimits() => this with
        {
            position = Vector3.Clamp(position, -Vector3.One, Vector3.One),
            rotation = Vector3.Clamp(rotation, new(-90f), new(90f)),
            inTime = Maths.Clamp(inTime, 0f, 10f),
            outTime = Maths.Clamp(outTime, 0f, 10f),
        };
    }
}
