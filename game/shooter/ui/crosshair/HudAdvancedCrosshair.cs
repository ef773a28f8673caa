/*
 * Sends accuracy and hits to the style of the current kind only, and the colour to all styles. The
 * hit event follows the character, while kind and accuracy come from the driver of the selected
 * item.
 */
namespace Vantrel.Shooter;

/// <summary>A crosshair with a style for each kind, which also marks the player's hits.</summary>
public sealed class HudAdvancedCrosshair : HudCrosshairBase
{
    internal HudAdvancedCrosshairStyleBase?[] m_Crosshairs = new HudAdvancedCrosshairStyleBase?[FpsCrosshair.count];

    private ICharacter? m_Character;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_Character?.onHitTarget -= OnCharacterTargetHit;
        m_Character = character;
        m_Character?.onHitTarget += OnCharacterTargetHit;
        base.OnPlayerCharacterChanged(character);
    }

    public override void SetCrosshair(FpsCrosshair kind)
    {
        base.SetCrosshair(kind);
        // The style now shown missed the accuracy changes made while another was current, so it is
        // brought up to date.
        if (m_Driver != null)
            SetAccuracy(m_Driver.accuracy);
    }

    public override void SetAccuracy(float accuracy) => m_Crosshairs[m_CurrentCrosshair]?.SetAccuracy(accuracy);

    /// <summary>
    /// Hidden styles are coloured too, since switching kinds does not set the colour again.
    /// </summary>
    public override void SetColour(Color colour) => Array.ForEach(m_Crosshairs, style => style?.SetColour(colour));

    protected override Component? EntryOf(FpsCrosshair kind) => m_Crosshairs[kind];

    private void OnCharacterTargetHit(ICharacter character, bool critical) =>
        m_Crosshairs[m_CurrentCrosshair]?.ShowHitMarker(critical);
}
