namespace Vantrel.App;

// The named sounds. Each has a source of its own, so playing one again restarts it and leaves the others alone.
public sealed partial class GeneralFX
{
    private static readonly string[] s_Effects =
    [
        "buttonclick", "popup", "leveluppop", "1. Button Click", "close_button_sound", "dealing_card", "chips_final", "nocoin",
        "bonus", "spinwheelslow", "spinwheelmid", "spinwheelfast", "cheatbox",
    ];

    private static readonly string[] s_Music = ["lobby_sound", "lobby_sound2", "bgmusic"];

    private readonly List<SoundSource> sourceList = [];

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

    /// <summary>Loops the clip while music is switched on. Music that already plays is not started again.</summary>
    public void Playmusic(string clipName)
    {
        if (LocalPlayer.isMusicEnabled && SourceOf(clipName) is { IsPlaying: false } source)
        {
            source.Loop = true;
            source.Play();
        }
    }

    public bool IsPlaying(string clipName) => SourceOf(clipName)?.IsPlaying ?? false;

    private void AddSources()
    {
        sourceList.AddRange(s_Effects.Select(name => AddSource($"sounds/{name}", SoundGroup.Ui)));
        sourceList.AddRange(s_Music.Select(name => AddSource($"music/{name}", SoundGroup.Music)));
    }

    private SoundSource AddSource(string file, SoundGroup group) =>
        Object.Add(new SoundSource { Clip = SoundClip.Load(file), Group = group });

    private SoundSource? SourceOf(string clipName) =>
        sourceList.Find(source => source.Clip!.Name.Equals(clipName, StringComparison.OrdinalIgnoreCase));
}
