/*
 * Follows the jump charge of the motion graph, or whatever else sets duckAmount, and lowers the
 * head in proportion. Advance eases the present duck towards the target, and Duck keeps the value
 * and the position in step.
 */
namespace Vantrel.Shooter;

/// <summary>Lowers the head while a jump is being charged.</summary>
public class HeadDuck : PostureEffect, ITolvSerializableComponent
{
    private const float k_Rate = 10f;

    private static readonly TolvSerializationKey k_DuckKey = new("duck");

    internal string m_JumpChargeKey = "jumpCharge";
    internal float m_DuckHeight = 0.05f;

    private float m_CurrentDuck;
    private float m_TargetDuck;

    /// <summary>0 to 1. It reads as far as the head has got on its way to what was set.</summary>
    public float duckAmount
    {
        get => m_CurrentDuck;
        set => m_TargetDuck = Maths.Clamp01(value);
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_DuckKey, m_CurrentDuck);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Goes through Duck so that the position matches the loaded value at once.
        if (reader.TryReadValue(k_DuckKey, out float duck))
            Duck(duck);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Motion?.motionGraph?.GetFloatProperty(m_JumpChargeKey)?.onValueChanged += charge => duckAmount = charge;
    }

    protected override void Advance(float dt)
    {
        // A frame of 0.02 s covers a fifth of what is left: 0, 0.2, 0.36. The clamp stops a frame
        // longer than 0.1 s from overshooting.
        var duck = Maths.LerpClamped(m_CurrentDuck, m_TargetDuck, k_Rate * dt);
        // Easing by shares only nears the target, so the last thousandth is skipped.
        Duck(MathF.Abs(m_TargetDuck - duck) < 0.001f ? m_TargetDuck : duck);
    }

    private void Duck(float amount)
    {
        m_CurrentDuck = amount;
        position = Vector3.Down * amount * m_DuckHeight;
    }
}
