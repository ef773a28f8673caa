using Vantrel.App;

namespace Vantrel.VideoPoker;

/// <summary>Lets the player choose a machine and a bet limit, then follows into the machine's scene with that choice.</summary>
public sealed partial class VP_GameModeLoader : Component
{
    internal const string k_ExitAnimation = "LimitPanelExitAnim";
    internal const float k_ExitTime = 0.5f;
    internal const int k_NoLimit = -1;

    private const float k_LastClickTime = 0.2f;

    public static VP_GameModeLoader instance = null!;
    public static GameMode gameMode;

    public int maxlimit;
    public long balance;

    internal SceneObject loadingScreen = null!, SelectPanel = null!;
    internal UiText SelectedGameMode = null!, Balance = null!, Hint = null!;
    internal LimitButton[] m_Limits = [];
    internal Texture[] BtnMode = [];
    internal UiAnimator Exit = null!;

    private bool m_IsOpeningMachine;

    /// <summary>The object that outlives the selector's scene.</summary>
    public SceneObject Controller => Object;

    public void OnModeSelect(string name)
    {
        PlayClip(MachineClip.Select);
        if (name == "back")
        {
            ShowDialog("Go to Main Menu?", GoHome, () => { });
            return;
        }

        if (Enum.TryParse(name, out GameMode mode))
        {
            gameMode = mode;
            GameVar.LogEventToFirebase($"VP_{name}");
            foreach (var limit in m_Limits[..^1]) // the highest limit keeps its own plate
                limit.Plate = BtnMode[(int)mode];
        }
        SelectedGameMode.Text = name;
        ButtonSet();
        SelectPanel.Active = true;
    }

    public void SelectLimitPanel(int limit)
    {
        if (m_IsOpeningMachine)
            return;

        PlayClip(MachineClip.Select);
        if (limit == k_NoLimit)
        {
            SelectPanel.Active = false;
            return;
        }

        maxlimit = limit;
        StartRoutine(LoadScene());
    }

    /// <summary>Locks the limits at which the player cannot afford the lowest bet of the chosen machine.</summary>
    public void ButtonSet()
    {
        var highest = LocalPlayer.balance / (VP_Table.IsThreeWay ? ThreeWayRules.Ways : 1);
        foreach (var button in m_Limits)
            button.SetLocked(highest < button.m_Limit);
        Hint.Text = highest < m_Limits[0].m_Limit ? Popups.k_OutOfChips : "Choose a bet limit";
    }

    /// <summary>Saves the profile and ends the loader, once the click that asked for it has been heard.</summary>
    public void Close()
    {
        LocalPlayer.SaveLocalPlayer();
        StopClip(MachineClip.Coins);
        Controller.Destroy(k_LastClickTime);
    }

    protected override void OnCreated()
    {
        instance = this;
        Controller.KeepAcrossScenes();
        sourceList = [.. Sounds.Select(clip => Object.Add(new SoundSource { Clip = clip, Group = SoundGroup.Ui }))];
    }

    protected override void OnFirstFrame()
    {
        Device.KeepAwake = true;
        balance = LocalPlayer.balance;
        Balance.Text = balance.ToBT();
    }

    private IEnumerator<Wait> LoadScene()
    {
        m_IsOpeningMachine = true;
        Exit.Play(k_ExitAnimation);
        yield return Wait.Seconds(k_ExitTime);
        SelectPanel.Active = false;
        Scenes.Load(SceneNames.k_Machine);
    }

    private void GoHome()
    {
        loadingScreen.Active = true;
        Close();
        Scenes.LoadInBackground(SceneNames.k_Home);
    }
}
