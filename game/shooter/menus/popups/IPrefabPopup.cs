namespace Vantrel.Shooter;

/// <summary>A popup that is made from a template each time, and shown in the menu's container.</summary>
public interface IPrefabPopup
{
    UiControl? startingSelection { get; }

    BaseMenu? menu { get; }

    void OnShow(BaseMenu owner);

    void Back();
}
