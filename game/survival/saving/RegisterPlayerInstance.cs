namespace Vantrel.Survival;

/// <summary>Every level brings a player. The first is registered and stays; a later one removes himself.</summary>
[RunOrder(-20_000)] // before any of his parts is created and takes the first one's statics
public sealed class RegisterPlayerInstance : Component
{
    protected override void OnCreated()
    {
        // The oldest counts, also if he has had no frame to register in.
        if (Scenes.FindFirst<RegisterPlayerInstance>() == this)
            return;

        Log.Info("Destroy player duplicate. Player instance already exists");
        Object.DestroyNow();
    }

    // Not sooner: the level point tells a new game by there being no player yet.
    protected override void OnFrame(float dt) => (SaveData.instance, Enabled) = (Object, false);

    protected override void OnDestroyed()
    {
        if (SaveData.instance == Object)
            SaveData.instance = null;
    }
}
