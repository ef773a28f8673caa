using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>Lets a switch end a crouch that was toggled on. A crouch key that is held still counts.</summary>
internal sealed class EndCrouchToggleBehaviour : MotionGraphBehaviour
{
    internal SwitchParameter m_While = null!;

    public override void Update() => MobileInputHandler.doCrouch &= !m_While.on;
}
