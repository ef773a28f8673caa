namespace Vantrel.Shooter;

/// <summary>Scrolls its list so that the selected widget is in view.</summary>
public sealed class MultiInputWidgetScrollViewLayout : MultiInputWidgetLayout
{
    private UiScroll m_ScrollRect = null!;

    public override void OnWidgetSelected(MultiInputWidget widget) => m_ScrollRect.Reveal(widget.UiRect);

    protected override void OnCreated() => m_ScrollRect = Require<UiScroll>();
}
