namespace Vantrel.Shooter;

/// <summary>Twists the view for a moment, as on landing.</summary>
public sealed class CameraJiggleSpringBehaviour : HeadSpringBehaviour<AdditiveJiggle>
{
    internal float m_JiggleStrength = 1f;
    internal bool m_RandomiseDirection = true;

    public void Jiggle() =>
        EffectToFire()?.Jiggle(m_RandomiseDirection && Chance.Value() < 0.5f ? -m_JiggleStrength : m_JiggleStrength);

    protected override void Apply() => Jiggle();
}
