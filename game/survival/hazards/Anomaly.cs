/*
 * Reacts to the moment of entry alone, so staying inside costs nothing more. The player and the
 * camera's animator are looked up once, on the first frame, and an effect whose target was not
 * found is skipped.
 */
namespace Vantrel.Survival;

/// <summary>A trigger that strikes the player each time that he walks into it.</summary>
public sealed class Anomaly : Component
{
    private const int k_Damage = 20;

    public SoundClip? anomalyEnterReaction;

    private Transform? player;
    private Animator? m_CameraAnimator;

    protected override void OnFirstFrame() =>
        (player, m_CameraAnimator) = (Scenes.FindFirst<FPSController>()?.Transform, Camera.Main?.Get<Animator>());

    protected override void OnTriggerEntered(Collider other)
    {
        if (!other.IsPlayer())
            return;

        m_CameraAnimator?.Play("CameraKick");
        player?.Get<PlayerStats>()?.ApplyDamage(k_Damage);
        Require<SoundSource>().PlayOnce(anomalyEnterReaction);
    }
}
