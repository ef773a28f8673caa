namespace Vantrel.Mission;

/// <summary>The black screen that lifts when a character comes into the mission.</summary>
public sealed class GamesceneFade : Component
{
    public static GamesceneFade? Instance;

    /// <summary>An animator that plays the fade when it is enabled.</summary>
    internal Component? gamefade;

    public IEnumerator<Wait> EnableFade(float t)
    {
        gamefade?.Enabled = true;
        yield return Wait.Seconds(t);
        if (this.Exists())
            Object.Active = false;
    }

    public void DestroyGameFade() => Object.Destroy();

    protected override void OnCreated()
    {
        if (!Instance.Exists())
            Instance = this;
    }
}
