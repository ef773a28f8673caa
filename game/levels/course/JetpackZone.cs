/*
 * Sets the Jetpack switch of the character's motion graph on entry and clears it on exit; a
 * character without a motion controller is passed over.
 */
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>The player's jetpack works while he is inside.</summary>
internal sealed class JetpackZone : CharacterTriggerZone
{
    protected override void OnCharacterEntered(ICharacter c) => Switch(c, on: true);

    protected override void OnCharacterExited(ICharacter c) => Switch(c, on: false);

    private static void Switch(ICharacter c, bool on) => c.motionController?.motionGraph.SetSwitch(LevelMotionGraph.Jetpack, on);
}
