using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>What is heard all the time, from no place. Also in the menu, where its volume is set.</summary>
internal static class Loops
{
    public static SceneObject Music() => Loop("Music", SoundClip.Load("music/lobby_sound2"), SoundGroup.Music, 1f);

    public static SceneObject Wind() => Loop("Wind", MissionSounds.Clip("window-wind"), SoundGroup.Ambience, 0.6f);

    private static SceneObject Loop(string name, SoundClip clip, SoundGroup group, float volume) => new(name, components:
        [new SoundSource { Clip = clip, Group = group, Volume = volume, Loop = true, PlayOnEnable = true, IgnoresPause = true }]);
}
