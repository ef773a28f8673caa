using System.Globalization;

namespace Vantrel.Shooter;

/// <summary>Shows on the weapon itself how many rounds its magazine holds.</summary>
public sealed class AttachedAmmoCounter : Component
{
    internal BaseReloaderBehaviour? m_Reloader; // the one above it when not set
    internal WorldText? m_AmmoText; // the one below it when not set

    protected override void Validate()
    {
        m_Reloader ??= GetInParents<BaseReloaderBehaviour>();
        m_AmmoText ??= GetInChildren<WorldText>();
    }

    protected override void OnCreated()
    {
        if (m_Reloader == null)
            return;

        m_Reloader.onCurrentMagazineChange += (_, rounds) => Show(rounds);
        Show(m_Reloader.currentMagazine);
    }

    private void Show(int rounds) => m_AmmoText?.Text = rounds.ToString(CultureInfo.CurrentCulture);
}
