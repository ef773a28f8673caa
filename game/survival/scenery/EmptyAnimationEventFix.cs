namespace Vantrel.Survival;

/// <summary>A listener for the footsteps in the clips of a figure that shall walk in silence.</summary>
public sealed class EmptyAnimationEventFix : Component
{
    public void PlayFootstep() { }
}
