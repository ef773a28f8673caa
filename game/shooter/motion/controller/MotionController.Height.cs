/*
 * Coordinates two heights: the capsule's, kept by the character controller, and currentHeight,
 * which places the upper body. To sink the head, SetHeightMultiplier only sets a target; OnLate
 * moves the head there and then resizes the capsule. To grow, or to pull up the feet, the capsule
 * is asked first, and OnHeightChanged then sets the target for the head. SetUpHeight has to run
 * before this, because shares are relative to m_StandingHeight.
 */
namespace Vantrel.Shooter;

// Crouching and standing up. The head always stays inside the capsule: it sinks before the capsule shrinks,
// and rises after it has grown.
public sealed partial class MotionController
{
    internal bool m_UseCrouchJump = true; // in the air, crouching pulls the feet up
    internal Transform? m_UpperBodyRoot;

    private HeightState m_HeightState;
    private float m_HeightChangeRate = 1f; // metres a second
    private float m_StandingHeight;
    private float m_TargetHeight;
    private float m_UpperBodyOffset; // from the upper body to the top of the head

    private enum HeightState { Stable, SizingDown, SizingUp }

    public float currentHeight
    {
        get;
        private set
        {
            field = value;
            m_UpperBodyRoot?.LocalPosition = new Vector3(0f, value - m_UpperBodyOffset, 0f);
        }
    }

    public float currentHeightNormalised => ShareOfStanding(currentHeight);

    public float GetHeightMultiplier() => ShareOfStanding(m_TargetHeight);

    public bool CheckIsHeightMultiplierRestricted(float multiplier) =>
        characterController.IsHeightRestricted(m_StandingHeight * Maths.Clamp01(multiplier));

    public void SetHeightMultiplier(float multiplier, float duration, CharacterResizePoint point = CharacterResizePoint.Automatic)
    {
        // A growth still pending could otherwise come through later and override the new request.
        if (m_HeightState == HeightState.SizingUp)
            characterController.CancelHeightChange();
        // A duration of 0.5 gives 2 metres a second; 0.01 or less gives 100, which avoids dividing
        // by zero.
        m_HeightChangeRate = duration > 0.01f ? 1f / duration : 100f;

        var target = m_StandingHeight * multiplier;
        var keepHead = point == CharacterResizePoint.Top
            || (point == CharacterResizePoint.Automatic && m_UseCrouchJump && !characterController.isGrounded);
        if (target < currentHeight && !keepHead)
        {
            (m_TargetHeight, m_HeightState) = (target, HeightState.SizingDown);
            return;
        }

        if (target >= currentHeight)
            m_HeightState = HeightState.SizingUp;
        // m_TargetHeight stays as it was until OnHeightChanged reports the new capsule, so the
        // head does not rise early.
        characterController.SetHeight(target, keepHead ? 1f : 0f);
    }

    protected override void OnLate(float dt)
    {
        if (currentHeight != m_TargetHeight)
            currentHeight = Maths.MoveTowards(currentHeight, m_TargetHeight, m_HeightChangeRate * dt);
        if (m_HeightState != HeightState.SizingDown || currentHeight != m_TargetHeight)
            return;
        m_HeightState = HeightState.Stable;
        characterController.SetHeight(m_TargetHeight, 0f);
    }

    private void SetUpHeight()
    {
        m_StandingHeight = m_TargetHeight = characterController.height;
        // Taken before currentHeight is set, because that setter moves the upper body. Standing
        // 1.8 with the body at 1.6 gives 0.2, so a height of 1 puts the body at 0.8.
        m_UpperBodyOffset = m_StandingHeight - (m_UpperBodyRoot?.LocalPosition.Y ?? 0f);
        currentHeight = m_StandingHeight;
    }

    private void OnHeightChanged(float newHeight, float rootOffset)
    {
        // currentHeight is measured from the root, so subtracting the root's shift keeps the head
        // in place: a root raised by 0.8 turns 1.8 into 1.
        currentHeight -= rootOffset;
        m_TargetHeight = newHeight;
        m_HeightState = HeightState.Stable;
    }

    /// <summary>A capsule that was loaded crouched may well be under a ceiling.</summary>
    private void KeepHeadInsideCapsule()
    {
        currentHeight = MathF.Min(currentHeight, characterController.height);
        m_TargetHeight = MathF.Min(m_TargetHeight, characterController.height);
    }

    private float ShareOfStanding(float height) => m_StandingHeight > 0f ? height / m_StandingHeight : 1f;
}
