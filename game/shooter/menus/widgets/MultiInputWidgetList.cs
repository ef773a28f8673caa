namespace Vantrel.Shooter;

/// <summary>Joins the shown widgets below it into a ring for up and down, and leads left and right to other lists.</summary>
public sealed class MultiInputWidgetList : Component
{
    internal MultiInputWidgetList? m_NavigateLeft;
    internal MultiInputWidgetList? m_NavigateRight;

    private List<MultiInputWidget> Widgets => GetAllInChildren<MultiInputWidget>([]);

    /// <summary>For whoever has shown or hidden a row.</summary>
    public void ResetWidgetNavigation()
    {
        var widgets = Widgets;
        for (var i = 0; i < widgets.Count; i++)
            widgets[i].Neighbours = widgets[i].Neighbours with { Up = At(i - 1), Down = At(i + 1) };

        MultiInputWidget? At(int index) => widgets.Count == 1 ? null : widgets[(index + widgets.Count) % widgets.Count];
    }

    public void SelectFirst() => Widgets.Find(widget => widget.IsRunning)?.Select();

    public void SelectFirstInteractable() => Widgets.Find(widget => widget.IsRunning && widget.Interactable)?.Select();

    public void SelectDirection(MoveDirection direction)
    {
        var neighbour = direction switch
        {
            MoveDirection.Left => m_NavigateLeft,
            MoveDirection.Right => m_NavigateRight,
            _ => null,
        };
        if (neighbour is { IsRunning: true })
            neighbour.SelectFirst();
    }
}
