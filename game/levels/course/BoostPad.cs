using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Throws the player who steps on it.</summary>
internal sealed class BoostPad : CharacterTriggerZone
{
    internal Vector3 m_Boost;

    protected override void OnCharacterEntered(ICharacter c) =>
        c.motionController?.motionGraph.SetVector(LevelMotionGraph.Boost, m_Boost);
}
