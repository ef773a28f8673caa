namespace Vantrel.Shooter;

/// <summary>Works a firearm's trigger with the ability button: one press and one release, as a queued trigger needs.</summary>
public class InputAbilityFirearm : FirearmInputBase
{
    protected override void UpdateFirearm()
    {
        if (GetButtonDown(FpsInputButton.Ability))
            PressTrigger();
        if (GetButtonUp(FpsInputButton.Ability))
            m_Firearm.trigger?.Release();
    }
}
