namespace Vantrel.Survival;

/// <summary>Something in the hands of the kit's player. While he holds the button, it is used at its rate.</summary>
public abstract class Weapon : Component
{
    /// <summary>The title of its item.</summary>
    public string weaponName = "";

    /// <summary>The item in the panel that it was drawn from.</summary>
    public Item? currentItem;

    internal float m_Interval; // seconds

    private readonly FreshPress m_Trigger = new();
    private InputManager m_Input = null!;
    private float m_Cooldown;
    private bool m_WasPulled;

    /// <summary>How often it can still be used.</summary>
    public abstract int Rounds { get; }

    protected CvInventory Inventory => field ??= Scenes.FindFirst<CvInventory>()!;

    protected Transform Eyes => field ??= Camera.Main!.Transform;

    protected Key Button => m_Input.Fire;

    protected abstract void Use();

    protected override void OnFirstFrame() => m_Input = Scenes.FindFirst<InputManager>()!;

    protected override void OnEnabled() => m_Trigger.Forget();

    protected override void OnFrame(float dt)
    {
        // While he holds the button, what is left of a frame counts towards the next use: so the rate is the same at any
        // frame rate. It does not for a single click, which would otherwise fire twice in long frames.
        var isPulled = m_Trigger.IsHeld(Button);
        var isHeldOn = isPulled && m_WasPulled;
        m_Cooldown = MathF.Max(m_Cooldown - dt, isHeldOn ? -m_Interval : 0f);
        m_WasPulled = isPulled;

        // A new press may have come at any moment of its frame, so it counts if the pause ends within a frame's length.
        if (!isPulled || m_Cooldown > (isHeldOn ? 0f : dt))
            return;

        m_Cooldown += m_Interval;
        Use();
    }
}
