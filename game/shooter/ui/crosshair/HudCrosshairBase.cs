namespace Vantrel.Shooter;

/// <summary>What both crosshairs do: show the kind and the accuracy of the item in hand, in the player's colour.</summary>
public abstract class HudCrosshairBase : SelectionHudBase
{
    internal FpsCrosshair m_DefaultCrosshair = FpsCrosshair.Default; // for an item without a driver

    private protected ICrosshairDriver? m_Driver;
    private protected FpsCrosshair m_CurrentCrosshair = FpsCrosshair.Default; // the scene activates only this entry

    public virtual void SetCrosshair(FpsCrosshair kind)
    {
        if (kind == m_CurrentCrosshair)
            return;

        EntryOf(m_CurrentCrosshair)?.Object.Active = false;
        m_CurrentCrosshair = kind;
        EntryOf(kind)?.Object.Active = true;
    }

    public abstract void SetAccuracy(float accuracy);

    public abstract void SetColour(Color colour);

    /// <summary>A kind without an entry shows nothing.</summary>
    protected abstract Component? EntryOf(FpsCrosshair kind);

    protected override void OnCreated()
    {
        base.OnCreated();
        FpsSettings.gameplay.onCrosshairColorChanged += SetColour;
        SetColour(FpsSettings.gameplay.crosshairColor);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        FpsSettings.gameplay.onCrosshairColorChanged -= SetColour;
    }

    protected override void OnSelectionChanged(int slot, IQuickSlotItem? item)
    {
        m_Driver?.onCrosshairChanged -= SetCrosshair;
        m_Driver?.onAccuracyChanged -= SetAccuracy;
        m_Driver = item?.Get<ICrosshairDriver>();
        m_Driver?.onCrosshairChanged += SetCrosshair;
        m_Driver?.onAccuracyChanged += SetAccuracy;

        SetCrosshair(m_Driver?.crosshair ?? m_DefaultCrosshair);
        SetAccuracy(m_Driver?.accuracy ?? 1f);
    }
}
