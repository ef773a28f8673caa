namespace Vantrel.App;

/// <summary>Tells the player, once in a run, that what he wins is not being kept.</summary>
internal sealed class FailedSaveNotice : Component
{
    private const float k_Seconds = 8f;
    private const float k_BelowOtherToasts = 88f;

    // On a canvas of its own: saves go with prizes and changes of scene, which would both take a scene's toast away.
    protected override void OnFrame(float dt)
    {
        if (!DataFolder.HasRefusedASave)
            return;

        var toast = Popups.popToast("Your progress cannot be saved. The data folder may be full or read-only.");
        toast.UiRect.AnchoredPosition -= new Vector2(0f, k_BelowOtherToasts);
        Scenes.Add(Widgets.Canvas("FailedSave", [toast]), Scenes.Survivors);
        toast.Require<Toast>().ShowFor(k_Seconds);
        Enabled = false;
    }
}
