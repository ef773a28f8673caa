namespace Vantrel.Survival;

/// <summary>T builds the level anew. The player keeps what he has taken, so it restocks the level.</summary>
public sealed class GameManagerDemo : Component
{
    protected override void OnFrame(float dt)
    {
        if (InputManager.WentDown(Key.T))
            KitPlayer.GoTo(Scenes.Current.Index);
    }
}
