/*
 * Plays the machines' sounds and shows messages on behalf of the loader. A clip's enum value is
 * its index in sourceList, which OnCreated fills from Sounds. Both kinds of dialog go through
 * Open, which puts a popup on RootPanel and runs the action of the pressed button. Toasts go to a
 * parent that the caller picks, and a new one replaces the last.
 */
using Vantrel.App;

namespace Vantrel.VideoPoker;

// The sounds, dialogs and toasts of both video poker scenes.
public sealed partial class VP_GameModeLoader
{
    /// <summary>The loader's own canvas.</summary>
    internal SceneObject RootPanel = null!;

    /// <summary>In the order of <see cref="MachineClip"/>.</summary>
    internal SoundClip[] Sounds = [];

    /// <summary>
    /// Empty until OnCreated has run; a clip asked for earlier finds no source and stays silent.
    /// </summary>
    private SoundSource[] sourceList = [];
    private SceneObject? m_Toast;

    public void PlayClip(MachineClip clip)
    {
        if (LocalPlayer.isSoundEnabled)
            SourceOf(clip)?.Play();
    }

    /// <summary>Loops a clip. It is an effect that runs like music, so either setting silences it.</summary>
    public void Playmusic(MachineClip clip)
    {
        if (!LocalPlayer.isMusicEnabled || SourceOf(clip) is not { } source)
            return;

        // The flag stays on the source after StopClip, so a later PlayClip of this clip loops as
        // well.
        source.Loop = true;
        PlayClip(clip);
    }

    public void StopClip(MachineClip clip) => SourceOf(clip)?.Stop();

    public void ShowDialog(string? message, Action? yes, Action? no) =>
        Open(message, "gold/help", ("YES Button", yes), ("NO Button", no));

    public void ShowDialogOkay(string? message, Action? ok) => Open(message, "gold/info", ("OK Button", ok));

    public void ShowToast(string? message, SceneObject parent, float duration)
    {
        if (string.IsNullOrEmpty(message))
            return;

        // The previous toast goes first, so that two do not lie over each other.
        m_Toast.OrNone()?.Destroy();
        m_Toast = parent.AddChild(Popups.popToast(message));
        m_Toast.Require<Toast>().ShowFor(duration);
    }

    /// <summary>
    /// Gives null for an index outside the list, and the callers then do nothing.
    /// </summary>
    private SoundSource? SourceOf(MachineClip clip) => sourceList.ElementAtOrDefault((int)clip);

    private void Open(string? message, string icon, params (string Button, Action? Action)[] answers)
    {
        if (string.IsNullOrEmpty(message))
            return;

        var dialog = Popups.Question(message, icon);
        // Keeps the buttons named in the answers and hides the rest. An answer with a null action
        // still shows its button, which then merely closes the dialog.
        foreach (var button in dialog.GetAllInChildren<UiButton>([], includeInactive: true))
            button.Object.Active = answers.Any(answer => answer.Button == button.Object.Name);

        // Escape counts as NO. A dialog with just an OK button has no such answer, so Escape
        // closes it without running ok.
        RootPanel.AddChild(dialog.With(new EscapeKey(() => Answer("NO Button")))).WireButtons(Answer);

        void Answer(string pressed)
        {
            // Closes before the action runs, since the action may itself leave the scene, as
            // GoHome does.
            dialog.Require<Popup>().Close();
            if (answers.FirstOrDefault(answer => answer.Button == pressed).Action is not { } action)
                return;

            PlayClip(MachineClip.Select);
            action();
        }
    }
}
