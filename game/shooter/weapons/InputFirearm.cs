namespace Vantrel.Shooter;

/// <summary>Fires, reloads and aims the firearm it sits on, as the on-screen buttons ask.</summary>
public abstract class InputFirearm : FpsInput
{
    public override FpsInputContext inputContext => FpsInputContext.Character;
}
