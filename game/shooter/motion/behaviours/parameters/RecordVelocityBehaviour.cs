/*
 * Copies the controller's velocity into the parameter at the moments that m_When selects.
 */
namespace Vantrel.Shooter;

/// <summary>Writes the character's velocity into a vector parameter.</summary>
public sealed class RecordVelocityBehaviour : MotionGraphBehaviour
{
    internal VectorParameter? m_Parameter;
    internal When m_When;

    public enum When { OnEnter, OnExit, Always }

    public override void OnEnter() => RecordAt(When.OnEnter);

    public override void Update() => RecordAt(When.Always);

    public override void OnExit() => RecordAt(When.OnExit);

    private void RecordAt(When now)
    {
        // Always matches in all three callbacks, so the parameter is already filled on entry,
        // before the first Update, and once more on exit.
        if (m_When == now || m_When == When.Always)
            m_Parameter?.value = characterController.velocity;
    }
}
