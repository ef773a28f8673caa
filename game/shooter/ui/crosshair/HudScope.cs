namespace Vantrel.Shooter;

/// <summary>The view through a scope, which aimers ask for by its key. One is shown at a time, in place of the HUD.</summary>
public sealed class HudScope : Component
{
    private static readonly Dictionary<int, HudScope> m_Available = [];
    private static HudScope? m_CurrentlyActive;
    private static float m_HudAlpha = 1f; // from before the overlay was shown

    internal UiGroup? m_HudGroup;
    internal string m_Key = "";

    public static bool Show(string key) => Show(NameHash.Of(key));

    /// <summary>Refuses an unknown key, and any key while an overlay is shown.</summary>
    public static bool Show(int keyHash)
    {
        if (m_CurrentlyActive != null || !m_Available.TryGetValue(keyHash, out var scope))
            return false;

        scope.Object.Active = true;
        if (scope.m_HudGroup is { } hud)
            (m_HudAlpha, hud.Opacity) = (hud.Opacity, 0f);
        m_CurrentlyActive = scope;
        return true;
    }

    public static void Hide()
    {
        m_CurrentlyActive?.Object.Active = false;
        Forget();
    }

    protected override void OnCreated()
    {
        Require<UiGroup>().Opacity = 1f;
        m_Available[NameHash.Of(m_Key)] = this;
        Object.Active = false;
    }

    protected override void OnDestroyed()
    {
        if (m_CurrentlyActive == this)
            Forget();
        if (m_Available.GetValueOrDefault(NameHash.Of(m_Key)) == this)
            m_Available.Remove(NameHash.Of(m_Key));
    }

    private static void Forget()
    {
        m_CurrentlyActive?.m_HudGroup?.Opacity = m_HudAlpha;
        m_CurrentlyActive = null;
    }
}
