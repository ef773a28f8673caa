/*
 * Finds the character controller above it on creation and passes impacts on to it as impulses.
 */
namespace Vantrel.Shooter;

/// <summary>Turns an impact into a push of the whole character.</summary>
public class CharacterImpactHandler : Component, IImpactHandler
{
    internal float m_ForceMultiplier = 2.5f;
    internal float m_MaxForce = 2000f;

    private ITolvCharacterController? m_CharacterController;

    /// <summary>
    /// The cap comes after the multiplier: 1000 becomes 2500 and is cut to 2000.
    /// </summary>
    public void HandlePointImpact(Vector3 position, Vector3 force) =>
        m_CharacterController?.AddForce(Vector3.ClampLength(force * m_ForceMultiplier, m_MaxForce), ForceKind.Impulse, true);

    protected override void OnCreated() => m_CharacterController = GetInParents<ITolvCharacterController>();
}
