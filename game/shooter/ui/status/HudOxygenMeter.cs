/*
 * Scales a bar to the breath that the character's DrowningMotionGraphWatcher reports, and shows it
 * only under water. A change of character moves both subscriptions and then runs both handlers
 * once, so that visibility and width are right before the first event.
 */
namespace Vantrel.Shooter;

/// <summary>How long the player can still hold his breath. It is only shown under water.</summary>
public sealed class HudOxygenMeter : PlayerCharacterHudBase
{
    internal UiRect m_BarRect = null!;

    private DrowningMotionGraphWatcher? m_DrowningWatcher;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_DrowningWatcher?.onBreathRemainingChanged -= OnBreathRemainingChanged;
        m_DrowningWatcher?.onUnderwaterChanged -= OnUnderwaterChanged;
        m_DrowningWatcher = character?.Get<DrowningMotionGraphWatcher>();
        m_DrowningWatcher?.onBreathRemainingChanged += OnBreathRemainingChanged;
        m_DrowningWatcher?.onUnderwaterChanged += OnUnderwaterChanged;

        OnUnderwaterChanged(m_DrowningWatcher?.underwater ?? false);
        OnBreathRemainingChanged();
    }

    private void OnUnderwaterChanged(bool underwater) => Object.Active = underwater;

    private void OnBreathRemainingChanged()
    {
        // With 15 of 20 seconds left the bar is at 0.75. Without a watcher it keeps its old width,
        // unseen because the meter is hidden.
        if (m_DrowningWatcher is { } lungs)
            m_BarRect.ScaleWidth(Maths.Share(lungs.breathRemaining, lungs.holdBreathDuration));
    }
}
