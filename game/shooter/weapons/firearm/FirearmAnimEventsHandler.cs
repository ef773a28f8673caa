/*
 * Relays animation events to the ModularFirearm that it looks up once, when created. The reloader
 * and ejector are read at the time of the event, so a swapped module gets its events and a missing
 * one is skipped.
 */
namespace Vantrel.Shooter;

/// <summary>What the events of a firearm's animation call.</summary>
public sealed class FirearmAnimEventsHandler : Component
{
    private ModularFirearm? m_Firearm;

    public void WeaponRaised() => m_Firearm?.ManualWeaponRaised();
    public void FirearmReloadPartial() => m_Firearm?.reloader?.ManualReloadPartial();
    public void FirearmReloadComplete() => m_Firearm?.reloader?.ManualReloadComplete();
    public void FirearmEjectShell() => m_Firearm?.ejector?.Eject();

    protected override void OnCreated()
    {
        m_Firearm = GetInParents<ModularFirearm>();
        if (m_Firearm == null)
            Log.Error("FirearmAnimEventsHandler requires a ModularFirearm component on this or a parent object.");
    }
}
