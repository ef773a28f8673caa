/*
 * Keeps each flash object either in a pool of hidden ones or in a queue of shown ones with the
 * time they end. A shot moves a random one from pool to queue, and the physics steps move those
 * whose time is up back again.
 */
namespace Vantrel.Shooter;

/// <summary>Shows with each shot one of several objects that is not showing already.</summary>
public class RandomObjectMuzzleEffect : BaseMuzzleEffectBehaviour
{
    internal SceneObject[] m_MuzzleFlashes = [];
    internal float m_MuzzleFlashDuration = 0.5f;

    private readonly List<SceneObject> m_Pool = [];
    private readonly Queue<(SceneObject Flash, float Until)> m_Active = [];

    public override bool isModuleValid => m_MuzzleFlashes.Length > 0;

    /// <summary>The fewest physics steps between shots at which each still finds a flash; -1 without any.</summary>
    public int GetMinShotSpacing() =>
        isModuleValid ? (int)MathF.Ceiling(m_MuzzleFlashDuration / Clock.StepTime) / m_MuzzleFlashes.Length : -1;

    public override void FireContinuous() =>
        Log.Error("The RandomObjectMuzzleEffect firearm module is not intended for guns that fire continuously. "
            + "Try the BasicGameObjectMuzzleEffect instead");

    protected override void Flash()
    {
        // With every flash showing, the shot goes without one.
        if (m_Pool.Count == 0)
            return;

        var flash = Chance.Pick(m_Pool);
        m_Pool.Remove(flash);
        // Each gets the same duration, so the queue is in order of ending and OnStep need only
        // look at its front.
        m_Active.Enqueue((flash, Clock.Time + m_MuzzleFlashDuration));
        flash.Active = true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Array.ForEach(m_MuzzleFlashes, PutBack);
    }

    protected override void OnStep(float dt)
    {
        while (m_Active.TryPeek(out var oldest) && oldest.Until < Clock.Time)
            PutBack(m_Active.Dequeue().Flash);
    }

    protected override void OnDisabled()
    {
        // Flashes still showing are taken back at once, whatever time they have left.
        while (m_Active.TryDequeue(out var shown))
            PutBack(shown.Flash);
    }

    private void PutBack(SceneObject flash) => m_Pool.Add(flash.Hidden());
}
