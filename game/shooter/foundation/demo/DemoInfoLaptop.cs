namespace Vantrel.Shooter;

/// <summary>A message whose title stands on a screen: the first text on or below its object.</summary>
public sealed class DemoInfoLaptop : InfoPopupTrigger
{
    internal string m_Title = "";

    protected override void OnFirstFrame() => GetInChildren<WorldText>()?.Text = m_Title;
}
