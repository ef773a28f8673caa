namespace Vantrel.Survival;

/// <summary>Starts a helicopter's animator when the player comes near.</summary>
public sealed class HeliTrigger : Component
{
    public Animator heliAnimator = null!;

    protected override void OnTriggerEntered(Collider other) => heliAnimator.Enabled |= other.IsPlayer();
}
