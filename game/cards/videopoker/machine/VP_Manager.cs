using Vantrel.App;
using Vantrel.Home;

namespace Vantrel.VideoPoker;

/// <summary>Sets the machine up for the chosen game and runs its hands.</summary>
public sealed partial class VP_Manager : Component
{
    internal const int k_CardDesigns = 4;

    private static readonly string[] s_Titles = ["Deuce Wild Poker", "Jacks or Better", "3 Way Action Poker"];

    public static VP_Manager instance = null!;

    /// <summary>Chips charged and won since the last deal.</summary>
    public long tbet, twin;

    /// <summary>Ways lost in a row.</summary>
    public int LooseCount;

    internal SceneObject Canvas = null!, levelUp = null!, WinPopUp = null!, TestPanel = null!;
    internal UiImage BG = null!;
    internal Texture[] BGSprite = [], WinPopUpSprite = [];
    internal UiText GameTitle = null!, WinHandText = null!, TBet = null!, TWin = null!;
    internal PayTableView TableHighlight_DW = null!, TableHighlight_JOB = null!;

    /// <summary>Pay table or ways, totals and cards: all that a page takes the place of.</summary>
    internal SceneObject m_PlayField = null!;

    /// <summary>By machine; that of Three Way Action is its three ways.</summary>
    internal readonly SceneObject[] PayoutTables = new SceneObject[3];

    internal SceneObject RulesPage = null!, RulesPageThreeWay = null!, CardHighlight = null!;

    // By way.
    internal readonly UiText[] PayoutNames = new UiText[ThreeWayRules.Ways];
    internal readonly UiText[] PayoutValues = new UiText[ThreeWayRules.Ways];
    internal readonly UiText[] PayoutWins = new UiText[ThreeWayRules.Ways];
    internal readonly SceneObject[] BoxHighlight = new SceneObject[ThreeWayRules.Ways];
    internal readonly SceneObject[] RulePages = new SceneObject[ThreeWayRules.Ways];

    /// <summary>None in Three Way Action, which has no coin levels.</summary>
    public PayTableView? PayTableInUse => VP_GameModeLoader.gameMode switch
    {
        GameMode.DeuceWild => TableHighlight_DW,
        GameMode.JacksOrBetter => TableHighlight_JOB,
        _ => null,
    };

    private static VP_Table Table => VP_Table.instance;

    public void ModeLoader()
    {
        var machine = (int)VP_GameModeLoader.gameMode;
        GameTitle.Text = s_Titles[machine];
        for (var i = 0; i < PayoutTables.Length; i++)
            PayoutTables[i].Active = i == machine;

        CardHighlight.Active = VP_Table.IsThreeWay;
        PayTableInUse?.LightColumn(Table.levelNo);
        MarkWay(1);
    }

    /// <summary>Names the hand of a machine with one way; an empty name hides the plate.</summary>
    public void ShowHandName(string name, Color color)
    {
        var plate = WinHandText.RequireInParents<UiBox>();
        (WinHandText.Text, WinHandText.Color) = (name, color);
        plate.Look = plate.Look with { Border = color.WithAlpha(0.6f) };
        plate.Object.Active = name != "";
    }

    public IEnumerator<Wait> LevelUp()
    {
        levelUp.RequireInChildren<UiText>().Text = $"NEW LEVEL : {LocalPlayer.level}";
        levelUp.Active = true;
        GeneralFX.instance.PlayClip("leveluppop");
        yield return Wait.Seconds(2f);
        levelUp.Active = false;
    }

    protected override void OnCreated()
    {
        instance = this;
        Device.KeepAwake = true;
    }

    protected override void OnFirstFrame()
    {
        BG.Texture = BGSprite[LocalPlayer.level % BGSprite.Length];
        SetUpCards(cardDesign: LocalPlayer.level % k_CardDesigns);
        ModeLoader();
        ShowTotals();
        StartRoutine(HomeSceneUIHandler.BacgroundMusic());
    }

    protected override void OnAppPaused(bool paused) => LocalPlayer.SaveLocalPlayer();

    protected override void OnAppQuit()
    {
        LocalPlayer.SaveLocalPlayer();
        Device.KeepAwake = false;
    }

    private void MarkWay(int way)
    {
        for (var i = 0; i < BoxHighlight.Length; i++)
            BoxHighlight[i].Active = i == way - 1;
    }

    private void ShowTotals()
    {
        TBet.Text = "Total Bet: " + tbet.ToKMBT();
        TWin.Text = "Total Win: " + twin.ToKMBT();
        TWin.Color = twin > 0 ? Palette.Gold : Palette.Muted;
    }
}
