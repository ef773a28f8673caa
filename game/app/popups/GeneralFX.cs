namespace Vantrel.App;

/// <summary>A scene's dialogs, toasts, popups and named sounds. What it shows belongs to the scene and removes itself.</summary>
public sealed partial class GeneralFX : Component
{
    public const string k_CanvasTag = "Canvas";

    private const string k_PopupSound = "popup";

    public static GeneralFX instance = null!;

    public Transform ActiveCanvasTransform() => Scenes.FindByTag(k_CanvasTag)?.Transform ?? Transform;

    /// <summary>A question, or without <paramref name="onNoClicked"/> a message with OK. It goes after 10 s.</summary>
    public Popup ShowDialog(string message, bool useEmptyDialog, Action? onYesClicked, Action? onNoClicked = null)
    {
        var icon = useEmptyDialog ? null : onNoClicked == null ? "gold/info" : "gold/help";
        return Ask(Popups.popDialog(message, icon), onYesClicked, onNoClicked, seconds: 10f);
    }

    public Popup ShowFacebookDialog(string message, Action? onYesClicked, Action? onNoClicked = null) =>
        Ask(Popups.FacebookPop(message), onYesClicked, onNoClicked, seconds: 7f);

    /// <summary>A dialog that waits for its answer however long it takes, and is gone before the answer is acted on.</summary>
    public void ShowDialogMp(string? message, Action? onYesClicked, Action? onNoClicked = null)
    {
        if (string.IsNullOrEmpty(message))
            return;
        var dialog = Popups.popDialog(message, "gold/help");
        Action close = dialog.Require<Popup>().Close;
        Ask(dialog, close + onYesClicked, onNoClicked == null ? null : close + onNoClicked, seconds: null);
    }

    /// <summary>Shows the message at the panel's origin, or without a panel below the top bar.</summary>
    public void ShowToast(string message, float duration, SceneObject? panel = null)
    {
        Log.Info("popup");
        PlayClip(k_PopupSound);
        var toast = (panel ?? ActiveCanvasTransform().Object).AddChild(Popups.popToast(message));
        if (panel != null)
            toast.Transform.LocalPosition = Vector3.Zero;
        toast.Require<Toast>().ShowFor(duration);
    }

    public void ShowNoInternetPopUp(SceneObject parent) => Open(Popups.Nointernetpop(), parent, seconds: 6f);

    public void ShowLvlUnlockpop(SceneObject parent) => Open(Popups.lvlUnlockpop(), parent, seconds: 6f);

    public void ShowRewarCompletePop(SceneObject parent, string message) =>
        Open(Popups.RewardPop(message), parent, seconds: 4.5f);

    public void ShowLvlUpPop(SceneObject parent, string bonus) =>
        Open(Popups.lvlupPop($"${bonus} CHIPS"), parent, seconds: 4f, "leveluppop");

    public void ShowRatingPopUp(SceneObject parent) => Open(RatingPop.Build(), parent, seconds: null);

    protected override void OnCreated()
    {
        instance = this;
        AddSources();
    }

    private Popup Ask(SceneObject dialog, Action? onYes, Action? onNo, float? seconds)
    {
        if (onNo == null)
            dialog.Require<ExitDialog>().SetCallbacks(onYes);
        else
            dialog.Require<ExitDialog>().SetCallbacks(onYes, onNo);
        return Open(dialog, ActiveCanvasTransform().Object, seconds);
    }

    private Popup Open(SceneObject built, SceneObject parent, float? seconds, string sound = k_PopupSound)
    {
        PlayClip(sound);
        var popup = parent.AddChild(built).Require<Popup>();
        if (seconds is { } lifetime)
            popup.After(lifetime, popup.Close);
        return popup;
    }
}
