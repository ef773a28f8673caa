using Vantrel.App;

namespace Vantrel.Shooter;

/// <summary>The player's aim: turns the movement of a pointer or a stick into degrees, by his settings.</summary>
public class MouseAndGamepadAimController : AimController
{
    // Each pair runs from a setting of 0 to a setting of 1.
    internal float m_MouseTurnAngleMin = 0.25f; // degrees for each unit of movement
    internal float m_MouseTurnAngleMax = 5f;
    internal float m_MouseSmoothingMultiplierMin = 0.05f; // the weight of a sample, as a share of the next newer one's
    internal float m_MouseSmoothingMultiplierMax = 0.5f;
    internal float m_MouseAccelSpeedMultiplyMin = 0.001f;
    internal float m_MouseAccelSpeedMultiplyMax = 0.01f;
    internal float m_AnalogTurnAngleMin = 45f; // degrees a second
    internal float m_AnalogTurnAngleMax = 90f;

    internal bool m_FollowsMissionSwitches = true; // which can turn smoothing and acceleration on, whatever the settings say
    internal Transform? m_RelativeTo;
    internal int m_MouseSmoothingBufferSize = 10;
    internal float m_MouseAccelerationMax; // no limit unless it is above 1
    internal Curve m_AnalogCurve = Curve.Eased(0f, 0.75f, 1f, 1f); // the response by deflection

    private readonly List<Vector2> m_SmoothingBuffer = []; // the movements of the last frames, the newest first

    public float mouseTurnAngleH => MouseTurnAngle(FpsSettings.input.horizontalMouseSensitivity);
    public float mouseTurnAngleV => MouseTurnAngle(FpsSettings.input.verticalMouseSensitivity);
    public float analogTurnAngleH => AnalogTurnAngle(FpsSettings.gamepad.horizontalAnalogSensitivity);
    public float analogTurnAngleV => AnalogTurnAngle(FpsSettings.gamepad.verticalAnalogSensitivity);

    /// <summary>Takes one frame's movement, with y up.</summary>
    public void HandleMouseInput(float x, float y)
    {
        var settings = FpsSettings.input;
        var input = new Vector2(x, settings.invertMouse ? y : -y);
        if (settings.enableMouseAcceleration || (m_FollowsMissionSwitches && GameVar.mouseAccelration))
            input = GetAcceleratedMouseInput(input.X, input.Y, settings.mouseAcceleration);
        if (settings.enableMouseSmoothing || (m_FollowsMissionSwitches && GameVar.smoothMouse))
            input = GetSmoothedMouseInput(input.X, input.Y, settings.mouseSmoothing);

        input *= new Vector2(mouseTurnAngleH, mouseTurnAngleV);
        if (m_RelativeTo.Exists())
            AddRotationInput(input, m_RelativeTo);
        else
            AddRotation(input.X, input.Y);
    }

    /// <summary>Takes a stick's deflection, with y up.</summary>
    public void HandleAnalogInput(float x, float y)
    {
        if (!TolvaneInputManagerBase.captureMouseCursor)
            return;
        var input = new Vector2(x, FpsSettings.gamepad.invertLook ? y : -y);
        input *= m_AnalogCurve.Evaluate(MathF.Min(input.Length(), 1f)) * Clock.FrameTime;
        AddRotation(input.X * analogTurnAngleH, input.Y * analogTurnAngleV);
    }

    public Vector2 GetAcceleratedMouseInput(float x, float y, float strength)
    {
        var input = new Vector2(x, y);
        if (Clock.FrameTime == 0f)
            return input; // frozen time knows no speeds

        var gain = Maths.LerpClamped(m_MouseAccelSpeedMultiplyMin, m_MouseAccelSpeedMultiplyMax, strength);
        var factor = 1f + input.Length() / Clock.FrameTime * gain;
        return input * (m_MouseAccelerationMax > 1f ? MathF.Min(factor, m_MouseAccelerationMax) : factor);
    }

    /// <summary>
    /// Spreads each movement over the frames that follow. Blending speeds instead would lose some of a long frame's movement
    /// and multiply that of a short one, so the same way of the mouse would not give the same turn.
    /// </summary>
    public Vector2 GetSmoothedMouseInput(float x, float y, float strength)
    {
        var input = new Vector2(x, y);
        if (Clock.FrameTime == 0f)
            return input;

        if (m_SmoothingBuffer.Count == m_MouseSmoothingBufferSize)
            m_SmoothingBuffer.RemoveAt(m_SmoothingBuffer.Count - 1);
        m_SmoothingBuffer.Insert(0, input);

        var decay = Maths.LerpClamped(m_MouseSmoothingMultiplierMin, m_MouseSmoothingMultiplierMax, strength);
        var (sum, weights, weight) = (Vector2.Zero, 0f, 1f);
        foreach (var movement in m_SmoothingBuffer)
            (sum, weights, weight) = (sum + movement * weight, weights + weight, weight * decay);
        return sum / weights;
    }

    public void ResetSmoothing() => m_SmoothingBuffer.Clear();

    protected override void Validate() => m_MouseSmoothingBufferSize = Math.Max(1, m_MouseSmoothingBufferSize);

    protected override void OnEnabled()
    {
        FpsSettings.input.onMouseSettingsChanged += ResetSmoothing;
        ResetSmoothing();
    }

    protected override void OnDisabled() => FpsSettings.input.onMouseSettingsChanged -= ResetSmoothing;

    private float MouseTurnAngle(float sensitivity) =>
        Maths.LerpClamped(m_MouseTurnAngleMin, m_MouseTurnAngleMax, sensitivity * FpsSettings.input.sensitivityShare);

    private float AnalogTurnAngle(float sensitivity) =>
        Maths.LerpClamped(m_AnalogTurnAngleMin, m_AnalogTurnAngleMax, sensitivity);
}
