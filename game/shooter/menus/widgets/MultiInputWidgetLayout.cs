namespace Vantrel.Shooter;

/// <summary>Is told when a widget below it is selected.</summary>
public class MultiInputWidgetLayout : Component
{
    public virtual void OnWidgetSelected(MultiInputWidget widget) { }
}
