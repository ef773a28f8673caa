namespace Vantrel.Survival;

/// <summary>A weapon that throws the inventory's grenades, one at a time.</summary>
public sealed class GrenadeHand : Weapon
{
    private const float k_WindUp = 0.2f, k_EmptyHanded = 0.3f; // seconds
    private const float k_Speed = 13f;

    // Well within the capsule, or a throw could start behind a wall.
    private static readonly Vector3 s_Start = new(0.08f, 0.02f, 0.2f);

    internal LiveGrenade m_Grenade = null!; // a template
    internal SceneObject m_Held = null!;
    internal SoundClip? m_Sound;

    public override int Rounds
    {
        get
        {
            var grenades = 0;
            foreach (var element in Inventory.inventoryItems)
                grenades += element.item.title == CvFPSInventoryExtended.GrenadeTitle ? element.item.stackSize : 0;
            return grenades;
        }
    }

    protected override void Use()
    {
        if (Rounds > 0)
            StartRoutine(Throw());
    }

    protected override void OnDisabled() => m_Held.Active = true;

    // The grenade is only spent as it leaves the hand, so a throw that is cut short costs none.
    private IEnumerator<Wait> Throw()
    {
        Require<Animator>().CrossFade("Throw", 0.08f, played: 0.5f - k_WindUp);
        Require<SoundSource>().PlayOnce(m_Sound);
        yield return Wait.Seconds(k_WindUp);
        if (Rounds == 0 || !FPSController.IsFree)
            yield break;

        Inventory.UseGrenade();
        var thrown = m_Grenade.Object.Spawn(Eyes.PointToWorld(s_Start), Eyes.Rotation);
        thrown.Require<LiveGrenade>().Throw((Eyes.Forward + Eyes.Up * 0.18f).Normalized * k_Speed, source: null);
        m_Held.Active = false;
        yield return Wait.Seconds(k_EmptyHanded);
        m_Held.Active = Rounds > 0;
    }
}
