namespace Vantrel.Shooter;

/// <summary>A platform that pauses, moves with a soft start and stop, and pauses again. Times are seconds.</summary>
public abstract class ShuttlingPlatform : BaseMovingPlatform
{
    internal float m_MovementDuration = 5f;
    internal float m_PauseDuration = 5f;
    internal float m_StartPause = 5f;
    internal EasingMode m_EasingMode;

    public enum EasingMode { Linear, Quadratic, Cubic, Quartic }

    protected float Eased(float progress) => m_EasingMode switch
    {
        EasingMode.Quadratic => EasingFunctions.EaseInOutQuadratic(progress),
        EasingMode.Cubic => EasingFunctions.EaseInOutCubic(progress),
        EasingMode.Quartic => EasingFunctions.EaseInOutQuartic(progress),
        _ => Maths.Clamp01(progress),
    };
}
