namespace Vantrel.Shooter;

/// <summary>A firearm leaves its stance for as long as it reloads or aims.</summary>
public class FirearmWieldableStanceManager : BaseWieldableStanceManager
{
    private FirearmActivity? m_Activity;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_Activity = new(RequireInChildren<ModularFirearm>(), onReloading: Block, onAiming: Block);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_Activity?.Forget();
    }

    private void Block(bool busy)
    {
        if (busy)
            AddBlocker();
        else
            RemoveBlocker();
    }
}
