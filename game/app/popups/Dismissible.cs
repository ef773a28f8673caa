namespace Vantrel.App;

/// <summary>The button of a popup that can only be dismissed.</summary>
public abstract class Dismissible : Component
{
    public void onDismiss() => Require<Popup>().Close();
}

public sealed class NointernetDismiss : Dismissible;

public sealed class TableUnlock : Dismissible;
