namespace Vantrel.Shooter;

/// <summary>The menu that Escape opens during play. It fades the HUD and may freeze time and the world's sounds.</summary>
public sealed class InGameMenu : BaseMenu
{
    internal MenuNavControls m_StartingNavControls = null!;
    internal UiGroup? m_HudGroup;
    internal InGameMenuBackground? m_Background;
    internal int m_MainMenuScene; // its place in the list of scenes
    internal float m_HudAlpha = 0.25f;
    internal bool m_PauseGame;

    public override void Show()
    {
        TolvaneInputManagerBase.PushEscapeHandler(Hide);
        ShowNavControls(m_StartingNavControls);
        HidePanel();
        base.Show();
        CaptureInput();
        FadeHud(true);
        if (!m_PauseGame)
            return;
        TolvaneTimeScale.FreezeTime();
        Audio.Paused = true;
    }

    public override void Hide()
    {
        base.Hide();
        ReleaseInput();
        FadeHud(false);
        LetGameGoOn();
    }

    public void FadeHud(bool faded) => m_HudGroup.OrNone()?.Opacity = faded ? m_HudAlpha : 1f;

    public void CaptureInput() => m_Background?.Object.Active = true;

    public void ReleaseInput() => m_Background?.Object.Active = false;

    public void OnPressExit() => ConfirmationPopup.ShowPopup("Are you sure you want to quit?", OnExitYes, null);

    public void OnExitYes() => Scenes.Load(Scenes.Definitions[m_MainMenuScene].Name);

    protected override void OnFirstFrame()
    {
        TolvaneInputManagerBase.PushEscapeHandler(Show);
        ReleaseInput();
        base.OnFirstFrame();
    }

    // A gamepad that is switched off still opens the menu, or it could not be switched on again.
    protected override void OnFrame(float dt)
    {
        base.OnFrame(dt);
        if (Input.WentDown(PadButton.Start) && !FpsSettings.gamepad.useGamepad && currentContext != FpsInputContext.Menu)
            Show();
    }

    protected override void OnDestroyed()
    {
        TolvaneInputManagerBase.PopEscapeHandler(Show);
        LetGameGoOn();
    }

    private void LetGameGoOn()
    {
        TolvaneInputManagerBase.PopEscapeHandler(Hide);
        if (!m_PauseGame)
            return;
        TolvaneTimeScale.ResumeTime();
        Audio.Paused = false;
    }
}
