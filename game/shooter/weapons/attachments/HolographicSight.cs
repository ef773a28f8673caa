/*
 * Keeps a colour whose alpha serves as the brightness, and paints it on the quad of the reticule
 * object. SetBrightness picks a step from the table and hands its value through brightness to
 * reticuleColor, which stores the colour and recolours the quad. Creation, loading and each
 * accepted step go through SetBrightness, so there the step decides the alpha.
 */
namespace Vantrel.Shooter;

/// <summary>Gives the reticule of a red-dot sight its colour and its brightness.</summary>
public class HolographicSight : Component, IOpticsBrightnessControl, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_ColourKey = new("colour");
    private static readonly TolvSerializationKey k_BrightnessKey = new("brightness");

    internal Color m_Color = new(1f, 0f, 0f); // its alpha is the brightness
    internal SceneObject? m_Reticule;
    internal float[] m_BrightnessSettings = [0.6f, 0.7f, 0.775f, 0.85f, 0.925f, 1f];
    internal int m_BrightnessSetting = 4;

    public float brightness { get => m_Color.A; set => reticuleColor = m_Color.WithAlpha(Maths.Clamp01(value)); }
    public Texture? reticuleMaterial { get => Quad?.Texture; set => Quad?.Texture = value; }

    public Color reticuleColor
    {
        get => m_Color;
        set
        {
            m_Color = value;
            Quad?.Color = value.Clamped();
        }
    }

    private QuadView? Quad => m_Reticule?.Get<QuadView>();

    public void SetBrightness(int index)
    {
        m_BrightnessSetting = Maths.Clamp(index, 0, m_BrightnessSettings.Length - 1);
        brightness = m_BrightnessSettings[m_BrightnessSetting];
    }

    public void IncrementBrightness(bool looping = false) => StepBrightness(1, looping);

    public void DecrementBrightness(bool looping = false) => StepBrightness(-1, looping);

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_ColourKey, m_Color);
        writer.WriteValue(k_BrightnessKey, m_BrightnessSetting);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_ColourKey, ref m_Color);
        // The colour was read straight into its field, past the setter, so this call is what
        // brings it to the quad. It also puts the step's value over the saved alpha.
        SetBrightness(reader.ValueOr(k_BrightnessKey, m_BrightnessSetting));
    }

    protected override void Validate()
    {
        // An empty table would leave no valid index, and a count of 0 to divide by when stepping.
        if (m_BrightnessSettings.Length == 0)
            m_BrightnessSettings = [1f];
        // Keeps the steps from ever falling: 0.6, 0.5, 1.2 becomes 0.6, 0.6, 1.
        var least = 0f;
        foreach (ref var step in m_BrightnessSettings.AsSpan())
            step = least = Maths.Clamp(step, least, 1f);
    }

    protected override void OnCreated()
    {
        if (Quad == null)
            Log.Error($"Holosight reticule does not have a mesh: {Object.Name}");
        SetBrightness(m_BrightnessSetting);
    }

    private void StepBrightness(int by, bool looping)
    {
        var (index, count) = (m_BrightnessSetting + by, m_BrightnessSettings.Length);
        // With six steps, looping takes 5 + 1 to 0 and 0 - 1 to 5; without it, both leave the step
        // as it is.
        if (looping || (index >= 0 && index < count))
            SetBrightness((index + count) % count);
    }
}
