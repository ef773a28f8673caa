namespace Vantrel.Shooter;

/// <summary>Silences the character for as long as its object is shown.</summary>
public sealed class InputMenu : FpsInput
{
    public override FpsInputContext inputContext => FpsInputContext.Menu;

    protected override void UpdateInput() { }
}
