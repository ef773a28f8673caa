/*
 * Ties a FlashlightSwitch, which holds all the state, to the life of a component: loading may come
 * before the first frame, and Begin then applies what was read.
 */
namespace Vantrel.Shooter;

/// <summary>A light on a weapon. It goes out when the weapon is put away.</summary>
public class WieldableFlashlight : Component, IWieldableFlashlight, ITolvSerializableComponent
{
    internal readonly FlashlightSwitch m_Switch = new();

    public bool on { get => m_Switch.on; set => m_Switch.on = value; }
    public float brightness { get => m_Switch.brightness; set => m_Switch.brightness = value; }

    public void Toggle() => m_Switch.Toggle();

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        m_Switch.Write(writer);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) => m_Switch.Read(reader);

    protected override void Validate() => m_Switch.Validate(this);

    /// <summary>
    /// Without a light object Begin returns false, and the component turns itself off.
    /// </summary>
    protected override void OnFirstFrame() => Enabled = m_Switch.Begin();

    /// <summary>
    /// Puts the light out without touching the start setting, as assigning on would.
    /// </summary>
    protected override void OnDisabled() => m_Switch.PutAway();
}
