namespace Vantrel.Shooter;

/// <summary>
/// A held thing that is put together from modules. Each button has a list of them, which are called when its action starts,
/// in every physics step while it is held, and when it ends.
/// </summary>
public class WieldableTool : BaseWieldableItem, IWieldableTool, ICrosshairDriver
{
    private static readonly TolvSerializationKey k_PrimaryStateKey = new("pState");
    private static readonly TolvSerializationKey k_SecondaryStateKey = new("sState");
    private static readonly TolvSerializationKey k_SuccessKey = new("success");

    private readonly ToolButton m_Primary = new();
    private readonly ToolButton m_Secondary = new();
    private bool m_ContinuousSuccess = true;
    private bool m_Interrupted;
    private bool m_InStep;
    private bool m_JustLoaded;

    public enum InputState
    {
        None,

        /// <summary>Pressed, and waiting for its first step.</summary>
        Down,

        Held,

        /// <summary>Let go, and waiting for its last step.</summary>
        Released,
    }

    public event Action? onPrimaryActionStart { add => m_Primary.Started += value; remove => m_Primary.Started -= value; }
    public event Action? onPrimaryActionEnd { add => m_Primary.Ended += value; remove => m_Primary.Ended -= value; }
    public event Action? onSecondaryActionStart { add => m_Secondary.Started += value; remove => m_Secondary.Started -= value; }
    public event Action? onSecondaryActionEnd { add => m_Secondary.Ended += value; remove => m_Secondary.Ended -= value; }

    public InputState primaryState => m_Primary.State;
    public InputState secondaryState => m_Secondary.State;
    public bool isInUse => primaryState != InputState.None || secondaryState != InputState.None;

    internal BaseWieldableToolModule?[] m_PrimaryModules { get => m_Primary.Modules; set => m_Primary.Modules = value; }
    internal BaseWieldableToolModule?[] m_SecondaryModules { get => m_Secondary.Modules; set => m_Secondary.Modules = value; }

    public void PrimaryPress() => Press(m_Primary);
    public void SecondaryPress() => Press(m_Secondary);
    public void PrimaryRelease() => Release(m_Primary, other: m_Secondary);
    public void SecondaryRelease() => Release(m_Secondary, other: m_Primary);

    public void Interrupt()
    {
        m_Primary.InterruptIf(InputState.Held);
        m_Secondary.InterruptIf(InputState.Held);
        m_Primary.Release();
        m_Secondary.Release();
        m_Interrupted = true;
    }

    public bool CheckCanUse() => !m_Primary.IsBlocked && !m_Secondary.IsBlocked;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_PrimaryStateKey, primaryState);
        writer.WriteValue(k_SecondaryStateKey, secondaryState);
        writer.WriteValue(k_SuccessKey, m_ContinuousSuccess);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        m_Primary.Restore(reader.ValueOr(k_PrimaryStateKey, primaryState));
        m_Secondary.Restore(reader.ValueOr(k_SecondaryStateKey, secondaryState));
        reader.Read(k_SuccessKey, ref m_ContinuousSuccess);
        m_JustLoaded = true;
    }

    protected override void OnFirstFrame()
    {
        foreach (var module in m_PrimaryModules.Union(m_SecondaryModules))
            module?.Initialise(this);
    }

    // A loaded action waits until the input has had a frame to say whether its button is still held.
    protected override void OnStep(float dt)
    {
        if (m_JustLoaded)
            return;

        m_InStep = true;
        try
        {
            Step(m_Primary);
            Step(m_Secondary);
        }
        finally
        {
            m_InStep = false;
        }

        if (!IsRunning)
            EndAtOnce();
    }

    protected override void OnFrame(float dt)
    {
        base.OnFrame(dt);
        m_JustLoaded = false;
    }

    // A module may put the tool away, by using up the last of it. The step then finishes its list first.
    protected override void OnDisabled()
    {
        if (!m_InStep)
            EndAtOnce();
        base.OnDisabled();
    }

    private void Press(ToolButton action)
    {
        if (!IsRunning)
            return;

        action.Pressed = true;
        if (!isInUse && !action.IsBlocked)
            action.Begin();
    }

    private static void Release(ToolButton action, ToolButton other)
    {
        action.Release();
        if (other is { Pressed: true, State: InputState.None })
            other.Begin();
    }

    private void Step(ToolButton action)
    {
        if (action.State == InputState.None || !IsRunning)
            return;
        if (action.State == InputState.Released || action.IsBlocked)
        {
            action.End(m_ContinuousSuccess);
            return;
        }

        m_Interrupted = false;
        if (action.State == InputState.Down)
            action.Start();
        if (IsRunning)
            m_ContinuousSuccess = action.Tick();

        if (m_Interrupted)
            action.End(m_ContinuousSuccess);
        else if (!action.Pressed)
            action.Release();
    }

    private void EndAtOnce()
    {
        foreach (var action in (ReadOnlySpan<ToolButton>)[m_Primary, m_Secondary])
        {
            action.Release();
            action.InterruptIf(InputState.Released); // or what waits for the release, such as a blink, would still happen
            action.End(m_ContinuousSuccess);
        }
    }
}
