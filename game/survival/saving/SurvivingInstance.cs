namespace Vantrel.Survival;

/// <summary>Lets its object outlive the changes from level to level. In a scene without a level point, it ends.</summary>
public sealed class SurvivingInstance : Component
{
    protected override void OnCreated()
    {
        Object.KeepAcrossScenes();
        Scenes.Entered.Add(OnSceneEntered);
    }

    protected override void OnDestroyed() => Scenes.Entered.Remove(OnSceneEntered);

    // Each part of the kit resets its statics as it ends, so nothing of it reaches a menu or the mission.
    private void OnSceneEntered(Scene scene)
    {
        if (Scenes.FindFirst<LevelPoint>() == null)
            Object.DestroyNow();
    }
}
