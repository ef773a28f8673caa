using Vantrel.App;
using Vantrel.Home;

namespace Vantrel.VideoPoker;

/// <summary>The machine's control panel: its buttons, the bet, the coin level and the balance that a hand works with.</summary>
public sealed partial class VP_Table : Component
{
    private const int k_BetSteps = 10;

    public static VP_Table instance = null!;

    public int levelNo = 1;

    /// <summary>For each coin level: a deal costs this times <see cref="levelNo"/>.</summary>
    public long betValue;

    /// <summary>Takes every charge and payout at once. The profile follows when a draw or a seven-card hand is settled.</summary>
    public long balance;

    internal UiButton DealBtn = null!, DrawBtn = null!, DrawBlueBtn = null!, RulesBtn = null!, PayoutBtn = null!;
    internal UiButton LevelBtn = null!, MaxBetBtn = null!, IncreaseBet = null!, DecreaseBet = null!;
    internal UiText Balance = null!, LevelText = null!, BetValue = null!;

    /// <summary>The bars on the level button; as many are lit as the level says.</summary>
    internal readonly SceneObject[] LevelSelector = new SceneObject[PayTable.CoinLevels];

    private long maxbet;
    private long increment;

    public static bool IsThreeWay => VP_GameModeLoader.gameMode == GameMode.ThreeWayAction;

    private static VP_GameModeLoader Loader => VP_GameModeLoader.instance;

    private static VP_Manager Manager => VP_Manager.instance;

    public void OnButtonClick(string name)
    {
        Loader.PlayClip(MachineClip.Button);
        switch (name)
        {
            case "deal": Deal(); break;
            case "draw": Manager.OnDrawClick(); break;
            case "draw_blue": Manager.OnSevenHandClick(); break;
            case "increase_bet": StepBet(increment); break;
            case "decrease_bet": StepBet(-increment); break;
            case "max_bet": betValue = betValue == maxbet ? increment : maxbet; break;
            case "level": StepLevel(); break;
            case "payout": TogglePage(ThreeWayPayTable); break;
            case "rules": TogglePage(IsThreeWay ? Manager.RulesPageThreeWay : Manager.RulesPage); break;
            case "test": Manager.TestPanel.Active = !Manager.TestPanel.Active; break;
            case "back": AskToGoBack(); break;
        }
    }

    public void OnCardClick(string card)
    {
        Loader.PlayClip(MachineClip.Hold);
        Manager.OnHeld(card);
    }

    public void InterctableBtnSwitch(bool status)
    {
        UiButton[] buttons = [PayoutBtn, RulesBtn, DealBtn, DrawBtn, LevelBtn, MaxBetBtn, DrawBlueBtn, IncreaseBet, DecreaseBet];
        foreach (var button in buttons)
            button.Interactable = status;
    }

    /// <summary>Of Deal, Draw and the seven-card button, which share a place, shows one and frees it and the pages.</summary>
    public void Offer(UiButton next)
    {
        foreach (var button in (UiButton[])[DealBtn, DrawBtn, DrawBlueBtn])
            button.Object.Active = button == next;

        next.Interactable = PayoutBtn.Interactable = RulesBtn.Interactable = true;
    }

    /// <summary>Shows <see cref="levelNo"/> on the level button.</summary>
    public void ResetLevel()
    {
        LevelText.Text = $"x{levelNo}";
        for (var i = 0; i < LevelSelector.Length; i++)
            LevelSelector[i].Active = i < levelNo;
    }

    protected override void OnCreated()
    {
        instance = this;
        betValue = increment = Loader.maxlimit;
        maxbet = k_BetSteps * increment;
        balance = Loader.balance;
        PayoutBtn.Object.Active = IsThreeWay;
        LevelBtn.Object.Active = !IsThreeWay;
        ResetLevel();
    }

    protected override void OnFrame(float dt)
    {
        if (!Input.WentDown(Key.Escape) || Manager.m_PlayField.Active)
            return;

        Loader.PlayClip(MachineClip.Button);
        ClosePages();
    }

    protected override void OnLate(float dt)
    {
        Balance.Text = balance.ToBT();
        BetValue.Text = "Bet:" + betValue.ToKMBT();
    }

    private void Deal()
    {
        if (balance < betValue * (IsThreeWay ? ThreeWayRules.Ways : levelNo))
        {
            Loader.ShowDialogOkay("Sorry, you dont have enough balance to play", () => Leave(SceneNames.k_MachineChoice));
            return;
        }

        LocalPlayer.GamePlayedOffline++;
        Manager.OnDealClick();
    }

    private void StepBet(long step)
    {
        var wanted = betValue + step;
        betValue = Math.Clamp(wanted, increment, maxbet);
        if (wanted > maxbet)
            Loader.ShowToast($"Max bet limit is {maxbet.ToKMBT()} coins", Manager.Canvas, 1.5f);
        else if (wanted < increment)
            Loader.ShowToast($"Min bet limit is {increment.ToKMBT()} coins", Manager.Canvas, 3f);
    }

    private void StepLevel()
    {
        levelNo = levelNo % PayTable.CoinLevels + 1;
        ResetLevel();
        Manager.PayTableInUse?.LightColumn(levelNo);
    }

    private void AskToGoBack() =>
        GeneralFX.instance.ShowDialog("Are you sure you want to go back?", useEmptyDialog: false, GoHome,
            () => Loader.PlayClip(MachineClip.Select));

    private void GoHome()
    {
        Loader.PlayClip(MachineClip.Select);
        HomeSceneUIHandler.DisableBGSound();
        Leave(SceneNames.k_Home);
    }

    // The profile has not been charged for a hand that is not drawn yet, so its stake comes back.
    private void Leave(string scene)
    {
        Manager.StopRoutines();
        Loader.balance = balance;
        Loader.Close();
        Scenes.Load(scene);
    }
}
