/*
 * Switches the object on with a shot and starts a routine that switches it off after the duration.
 * Continuous fire uses no routine and shows the object until it is stopped.
 */
namespace Vantrel.Shooter;

/// <summary>Shows one object for a moment with each shot, and for at least one picture.</summary>
public class BasicGameObjectMuzzleEffect : BaseMuzzleEffectBehaviour
{
    internal SceneObject? m_MuzzleFlash;
    internal float m_MuzzleFlashDuration = 0.05f;

    private Routine? m_Hiding;

    public override bool isModuleValid => m_MuzzleFlash != null;

    public SceneObject? muzzleFlash
    {
        get => m_MuzzleFlash;
        set
        {
            // Hides the old object before the swap, and the new one after it.
            Hide();
            m_MuzzleFlash = value;
            Hide();
        }
    }

    public override void FireContinuous() => m_MuzzleFlash?.Active = true;
    public override void StopContinuous() => Hide();

    public void Hide()
    {
        m_Hiding?.Stop();
        m_MuzzleFlash?.Active = false;
    }

    protected override void Flash()
    {
        // Stops the last shot's routine too. With 0.05 seconds and shots 0.03 apart, it would hide
        // the second flash after only 0.02.
        Hide();
        m_MuzzleFlash?.Active = true;
        m_Hiding = StartRoutine(HideWhenDue());
    }

    private IEnumerator<Wait> HideWhenDue()
    {
        yield return Wait.Seconds(m_MuzzleFlashDuration);
        Hide();
    }
}
