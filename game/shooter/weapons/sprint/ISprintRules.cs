namespace Vantrel.Shooter;

/// <summary>How the use of a kind of wieldable and a sprint get in each other's way.</summary>
internal interface ISprintRules
{
    void Connect(BaseSprintAnimationHandler handler);
    void Advance(float dt);
    void OnSprintStateChanged(BaseSprintAnimationHandler.SprintState state);

    /// <summary>The handler has dropped all its blockers.</summary>
    void Forget();
}
