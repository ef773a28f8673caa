/*
 * Keeps the active state of its rows equal to m_Expanded, whichever of the two is replaced.
 */
namespace Vantrel.Shooter;

/// <summary>A heading that shows and hides the rows below it.</summary>
public sealed class MultiInputGroup : MultiInputWidget
{
    internal UiRect m_ExpandButton = null!;
    internal bool m_StartExpanded = true;
    internal UiImage m_IconImage = null!;

    private SceneObject?[] m_Contents = [];
    private bool m_Expanded;

    public bool expanded
    {
        get => m_Expanded;
        set
        {
            m_Expanded = value;
            ShowContents();
            // Follows ShowContents, so that the list resets its navigation with the rows already
            // switched.
            parentList?.ResetWidgetNavigation();
            m_IconImage.Texture = value ? style!.icons.collapse : style!.icons.expand;
        }
    }

    public SceneObject?[] contents
    {
        get => m_Contents;
        set
        {
            // New rows take the present state, which is collapsed until the first frame sets the
            // starting one.
            m_Contents = value;
            ShowContents();
        }
    }

    public override void OnSubmit()
    {
        expanded = !expanded;
        PlayAudio(MenuAudio.ClickValid);
    }

    protected override void OnPointerClick(UiPointer pointer)
    {
        if (m_ExpandButton.Contains(pointer.PressPosition))
            OnSubmit();
    }

    /// <summary>
    /// Goes through the property, so that rows, navigation and icon are set even if the value stays
    /// the same.
    /// </summary>
    protected override void OnFirstFrame() => expanded = m_StartExpanded;

    private void ShowContents()
    {
        foreach (var row in m_Contents)
            row?.Active = m_Expanded;
    }
}
