/*
 * Puts a tool's light under the control of its buttons by handing each call on to one
 * FlashlightSwitch, which also does the saving and loading. The timing names the start alone, so a
 * button calls FireStart, which toggles the light, and passes over the tick and the end. Disabling
 * the module puts the light away.
 */
namespace Vantrel.Shooter;

/// <summary>A light on a tool, switched by the start of an action or by the light button. It goes out when put away.</summary>
public class FlashlightToolModule : BaseWieldableToolModule, IWieldableFlashlight, ITolvSerializableComponent
{
    internal readonly FlashlightSwitch m_Switch = new();

    public override bool isValid => true;
    public override WieldableToolActionTiming timing => k_TimingsStartOnly;

    public bool on { get => m_Switch.on; set => m_Switch.on = value; }
    public float brightness { get => m_Switch.brightness; set => m_Switch.brightness = value; }

    public void Toggle() => m_Switch.Toggle();

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        // A false result from Begin disables the module, and a true one does not enable a module
        // that was already off.
        Enabled &= m_Switch.Begin();
    }

    public override void FireStart() => Toggle();

    public override bool TickContinuous() => true;

    public override void FireEnd(bool success)
    {
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        m_Switch.Write(writer);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) => m_Switch.Read(reader);

    protected override void Validate() => m_Switch.Validate(this);

    protected override void OnDisabled() => m_Switch.PutAway();
}
