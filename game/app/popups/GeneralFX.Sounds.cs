namespace Vantrel.App;

// The named sounds. Each has a source of its own, so playing one again restarts it and leaves the others alone.
// All scenes share the sources: the click that ends a scene is heard to its end, and music goes on into the next.
public sealed partial class GeneralFX
{
    private static readonly string[] s_Effects =
    [
        "buttonclick", "popup", "leveluppop", "1. Button Click", "close_button_sound", "dealing_card", "chips_final", "nocoin",
        "bonus", "spinwheelslow", "spinwheelmid", "spinwheelfast", "cheatbox",
    ];

    private static readonly string[] s_Music = ["lobby_sound", "lobby_sound2", "bgmusic"];

    private static readonly List<SoundSource> sourceList = [];

    /// <summary>Plays the clip of that name, whatever its case, while sounds are switched on.</summary>
    public void PlayClip(string clipName)
    {
        Log.Info($"sound: {clipName}");
        if (LocalPlayer.isSoundEnabled)
            SourceOf(clipName)?.Play();
    }

    /// <summary>Unlike the named form, this does not ask the sound setting.</summary>
    public void PlayClip(int index) => sourceList.ElementAtOrDefault(index)?.Play();

    public void StopClip(string clipName) => SourceOf(clipName)?.Stop();

    public void StopClip(int index) => sourceList.ElementAtOrDefault(index)?.Stop();

    /// <summary>Loops the clip, in place of other music, while music is switched on. If it plays already, it goes on.</summary>
    public void Playmusic(string clipName)
    {
        if (LocalPlayer.isMusicEnabled && SourceOf(clipName) is { IsPlaying: false } source)
        {
            Array.ForEach(s_Music, StopClip);
            source.Loop = true;
            source.Play();
        }
    }

    public bool IsPlaying(string clipName) => SourceOf(clipName)?.IsPlaying ?? false;

    private static void AddSources()
    {
        if (sourceList.Count > 0)
            return;

        sourceList.AddRange(s_Effects.Select(name => NewSource($"sounds/{name}", SoundGroup.Ui)));
        sourceList.AddRange(s_Music.Select(name => NewSource($"music/{name}", SoundGroup.Music)));
        Scenes.Add(new SceneObject("Sounds", components: [.. sourceList]), Scenes.Survivors);
    }

    private static SoundSource NewSource(string file, SoundGroup group) => new() { Clip = SoundClip.Load(file), Group = group };

    private static SoundSource? SourceOf(string clipName) =>
        sourceList.Find(source => source.Clip!.Name.Equals(clipName, StringComparison.OrdinalIgnoreCase));
}
