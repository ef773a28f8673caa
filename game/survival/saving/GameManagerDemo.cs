namespace Vantrel.Survival;

/// <summary>T restarts the level.</summary>
public sealed class GameManagerDemo : Component
{
    protected override void OnFrame(float dt)
    {
        if (!InputManager.WentDown(Key.T))
            return;

        FadeMessage.Show(""); // or the living would read what was said to the dead
        SaveData.saveInstance?.Restart();
    }
}
