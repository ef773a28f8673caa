namespace Vantrel.Engine;

/// <summary>The player's ears. Of several, the one enabled last listens; without any, sounds are heard from the origin.</summary>
public sealed class SoundListener : Component
{
    protected override void OnEnabled() => Audio.Listeners.Add(this);

    protected override void OnDisabled() => Audio.Listeners.Remove(this);
}
