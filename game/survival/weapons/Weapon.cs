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
        var isPulled = m_Trigger.IsHeld(Button);
        m_Cooldown -= dt;
        if (m_Cooldown > 0f)
            return;

        // What is left of the frame counts towards the next use, so that the rate is the same at any frame rate.
        m_Cooldown = isPulled ? MathF.Max(m_Cooldown + m_Interval, 0f) : 0f;
        if (isPulled)
            Use();
    }
}
