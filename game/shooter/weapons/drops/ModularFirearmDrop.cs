namespace Vantrel.Shooter;

/// <summary>A dropped firearm that keeps the rounds of its magazine, and can offer them to whoever walks over it.</summary>
public class ModularFirearmDrop : FpsInventoryWieldableDrop
{
    internal ModularFirearmAmmoPickup? m_AmmoPickup;
    internal float m_AmmoPickupDelay = 0.5f; // so that he who drops it does not take them at once

    private Routine? m_InitialisationCoroutine;

    public override void Drop(IInventoryItem item, Vector3 position, Vector3 forward, Vector3 velocity)
    {
        base.Drop(item, position, forward, velocity);
        if (item.Get<IModularFirearm>()?.reloader is { } magazine)
            ModularFirearmAmmoPickup.MagazineOf(m_Pickup)?.startingMagazine = magazine.currentMagazine;
        OfferAfterDelay();
    }

    protected override void OnFirstFrame()
    {
        if (m_InitialisationCoroutine == null)
            OfferAfterDelay();
    }

    private void OfferAfterDelay()
    {
        m_InitialisationCoroutine?.Stop();
        m_InitialisationCoroutine = StartRoutine(Offer());

        IEnumerator<Wait> Offer()
        {
            yield return Wait.Seconds(m_AmmoPickupDelay);
            m_AmmoPickup?.EnablePickup(true);
        }
    }
}
