namespace Vantrel.Shooter;

/// <summary>Shows a copy of a template as a popup, and destroys it when it closes.</summary>
public sealed class PrefabPopupContainer : ScenePopup<PrefabPopupContainer>
{
    private IPrefabPopup? m_Popup;

    /// <summary>The copy; none without a container or a template. It takes the place of a copy that is up.</summary>
    public static T? ShowPrefabPopup<T>(T? template) where T : Component, IPrefabPopup
    {
        if (m_Instance is not { } container || template == null)
            return null;

        container.Close();
        var popup = template.Object.Spawn(container.Transform).Require<T>();
        (popup.Transform.LocalPosition, popup.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        container.m_Popup = popup;
        popup.OnShow(container.menu);
        container.startingSelection = popup.startingSelection;
        container.menu.ShowPopup(container);
        return popup;
    }

    public override void Hide()
    {
        var hosted = (m_Popup as Component)?.Object;
        (m_Popup, startingSelection) = (null, null);
        base.Hide();
        hosted?.Active = false; // the container may be shown again before the end of the frame
        hosted?.Destroy();
    }

    /// <summary>Closing comes first, so a copy that was on the screen is gone without hearing of it.</summary>
    public override void Back()
    {
        base.Back();
        m_Popup?.Back();
    }
}
