using Vantrel.App;
using Vantrel.Home;
using Vantrel.Shooter;

namespace Vantrel.Mission;

/// <summary>
/// Runs the mission: its clock, lives and panels here, its floors in the other file. The counters are in <see cref="GameVar"/>.
/// </summary>
[RunOrder(-1000)] // before everything that looks for the instance when it is created
public sealed partial class GameSceneController : Component
{
    public static GameSceneController? instance;
    public static FpsSoloGameMinimal? fsm;

    /// <summary>Seconds that a player character has been alive in this run.</summary>
    public static float timer;

    internal SceneObject pausePanel = null!;
    internal SceneObject winPanel = null!;
    internal SceneObject Died = null!;
    internal SceneObject NoLiveLeft = null!;
    internal SceneObject noAmmo = null!;
    internal SceneObject recivedPopup = null!;
    internal SceneObject reservedAmmo = null!;
    internal SceneObject tostHolder = null!;
    internal SceneObject[] missionUnsucessfullButtons = [];
    internal UiText timeText = null!;
    internal UiText killCountText = null!;
    internal UiText noOfAttempts = null!;
    internal UiText totalLives = null!;
    internal UiText totalLives2 = null!;
    internal UiText reservedAmmoText = null!;

    private bool m_IsLeaving;

    public int minutes => (int)(timer / 60f);

    public int seconds => (int)(timer - minutes * 60);

    /// <summary>Shows the panel after a death: 0 while lives remain, 1 when the last one is gone.</summary>
    public void UpdateLiveLeft(int no)
    {
        if (no is not (0 or 1))
            return;
        ShowLives();
        Died.Active = no == 0;
        if (no == 0)
            return;
        foreach (var button in missionUnsucessfullButtons)
            button.Active = true;
        NoLiveLeft.Active = true;
    }

    public void Continue()
    {
        GameVar.didDied = true;
        fsm?.SpawnPlayer();
    }

    /// <summary>Asks for a video that pays <see cref="GameVar.k_RewardLife"/> or <see cref="GameVar.k_RewardAmmo"/>.</summary>
    public void WatchAd(int no)
    {
        GameVar.rewardNo = no;
        CoreAdmob.instance.ShowRewardedVideo();
    }

    public void WinInfoUpdate()
    {
        LocalPlayer.TimeTaken = timer;
        timeText.Text = $"Time Taken : {minutes:0}:{seconds:00}";
        killCountText.Text = $"Total Kills : {GameVar.killcount}";
        noOfAttempts.Text = $"No Of Attempts : {GameVar.noOfAttempts}";
    }

    // The fight and the clock go on behind this panel.
    public void EnablePause() => pausePanel.Active = true;

    public void Resume() => pausePanel.Active = false;

    // The attempts go on counting, and after a death the same group of soldiers comes back.
    public void Restart()
    {
        var (attempts, died) = (GameVar.noOfAttempts, GameVar.didDied);
        GameVar.ResetMissionRun();
        (GameVar.noOfAttempts, GameVar.didDied) = (attempts, died);
        Leave(SceneNames.k_Mission);
    }

    public void DoExit()
    {
        pausePanel.Active = false;
        GeneralFX.instance.ShowDialog("Are you sure you want to exit?", useEmptyDialog: true, ExitToHome, () => { });
    }

    public void ExitToHome() => Leave(SceneNames.k_Home);

    protected override void OnCreated()
    {
        if (!instance.Exists())
            instance = this;
        Audio.EffectsMuted = !LocalPlayer.isSoundEnabled; // the shooter's own sounds do not ask the profile
    }

    protected override void OnEnabled() => FpsSoloCharacter.onLocalPlayerCharacterChange += OnPlayerChanged;

    protected override void OnFirstFrame()
    {
        EnableEnemy();
        ShowLives();
        StartRoutine(HomeSceneUIHandler.BacgroundMusic());
    }

    protected override void OnFrame(float dt)
    {
        if (Input.WentDown(Key.Escape))
            EnablePause();
        if (TolvaneInputManager.gamepad?.GetButtonDown(FpsInputButton.Menu) ?? false)
            pausePanel.Active = !pausePanel.Active; // a gamepad cannot point at Resume
        if (GameVar.isPlayerAlive && !m_IsLeaving)
            timer += dt;
        CloseStairsBelowPlayer();
    }

    protected override void OnDisabled() => FpsSoloCharacter.onLocalPlayerCharacterChange -= OnPlayerChanged;

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
        Audio.EffectsMuted = false;
    }

    private void OnPlayerChanged(FpsSoloCharacter? character)
    {
        if (!character.Exists())
            return;
        Died.Active = NoLiveLeft.Active = false;
        noAmmo.Active = reservedAmmo.Active = recivedPopup.Active = false; // they were about the ammunition of his last life
        ShowLives();
        FloorObjectManager.instance?.CheckSoon(character.Transform);
    }

    private void ShowLives() => totalLives.Text = totalLives2.Text = $"{GameVar.noOfLives}";

    private void Leave(string scene)
    {
        if (m_IsLeaving)
            return;
        m_IsLeaving = true;
        if (GamesceneFade.Instance.Exists())
            GamesceneFade.Instance.DestroyGameFade();
        Scenes.LoadInBackground(scene);
    }
}
