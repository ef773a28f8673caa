/*
 * Translates between the live profile in LocalPlayer and the backend's records, in which numbers
 * and flags travel as text. CoreWebAPI sends the result of ToSession when it updates the session,
 * and hands a known account's record to TryRestore after a login lookup. Restoring works in two
 * phases: every text is parsed into a pending assignment first, and the assignments run only if
 * none is missing. The two directions are not mirror images: name, avatar and the win and loss
 * counts, for example, are sent but not read back here.
 */
using static Vantrel.App.LocalPlayer;

namespace Vantrel.App;

/// <summary>Copies the profile into the record that the backend keeps, and back.</summary>
internal static class ProfileTransfer
{
    /// <summary>
    /// An empty social id goes out as "0", which BackendPlayer.HasSocialId treats as no id, just
    /// like the empty text. Reward data must be brought up to date before this call, which is why
    /// UpdateUserSeesion runs SaveRewardData first.
    /// </summary>
    public static UserSession ToSession() => new()
    {
        username = name,
        email = emailID,
        userid = facebookID == "" ? "0" : facebookID,
        platform = GameVar.platform,
        userstats = PlayerStats,
        _rewarddata = LocalPlayer.RewardData,
        _rewardprevious = RewardDataPevious,
        _rewardsatus = RewardDataStatus,
        avatar_id = AvatarIndex.ToText(),
        multibalance = TournmentWinAmount.ToText(),
        gameplayedOffline = GamePlayedOffline.ToText(),
        wins = WinsCount.ToText(),
        losecount = LoseCount.ToText(),
        ddnq = DDNQCount.ToText(),
        foldcount = FoldCount.ToText(),
        bonusplay = BonusPlayCount.ToText(),
        bonusfold = BonusFoldCount.ToText(),
        login_count = LoginCount.ToText(),
        balance = balance.ToText(),
        level = level.ToText(),
        _language = Languageindex.ToText(),
        _dailybettask1 = Dailybetamount.ToText(),
        _dailywintask1 = Dailywinamount.ToText(),
        _dailyroundtask2 = DailyRoundtask.ToText(),
        _dailybetspottask3 = Dailybetspotvalue.ToText(),
        _dailybetunlocktask4 = Dailyunlocktask.ToText(),
        _activetask1 = Activetask1.ToText(),
        _activetask2 = Activetask2.ToText(),
        _activetask3 = Activetask3.ToText(),
        _activetask4 = Activetask4.ToText(),
        _task1completed = Task1Completed.ToText(),
        _task2completed = Task2Completed.ToText(),
        _task3completed = Task3Completed.ToText(),
        _task4completed = Task4Completed.ToText(),
        _collectedtask1 = CollectedTask1.ToText(),
        _collectedtask2 = CollectedTask2.ToText(),
        _collectedtask3 = CollectedTask3.ToText(),
        _collectedtask4 = CollectedTask4.ToText(),
        _dailytaskreward1 = DailyTaskReward1Value.ToText(),
        _dailytaskreward2 = DailyTaskReward2Value.ToText(),
        _dailytaskreward3 = DailyTaskReward3Value.ToText(),
        _dailytaskreward4 = DailyTaskReward4Value.ToText(),
        _previoustask4complete = PreviousTask4Complete.ToText(),
        _previoustask4number = PreviousTask4Number.ToText(),
    };

    /// <summary>All or nothing: when one value cannot be read, the profile stays as it was and the result is false.</summary>
    public static bool TryRestore(RegisterUserPayload stored)
    {
        // Building this array parses all the texts but assigns nothing yet, since each entry is
        // only a delegate or null. A new field that should survive a restore needs an entry here
        // as well as one in ToSession, with a parser that matches the type written there.
        Action?[] changes =
        [
            Change(stored.balance.AsLong(), value => balance = value),
            Change(stored.level.AsInt(), value => level = value),
            Change(stored._language.AsInt(), value => Languageindex = value),
            Change(stored._dailybettask1.AsLong(), value => Dailybetamount = value),
            Change(stored._dailywintask1.AsLong(), value => Dailywinamount = value),
            Change(stored._dailyroundtask2.AsBool(), value => DailyRoundtask = value),
            Change(stored._dailybetspottask3.AsBool(), value => Dailybetspotvalue = value),
            Change(stored._dailybetunlocktask4.AsBool(), value => Dailyunlocktask = value),
            Change(stored._activetask1.AsInt(), value => Activetask1 = value),
            Change(stored._activetask2.AsInt(), value => Activetask2 = value),
            Change(stored._activetask3.AsInt(), value => Activetask3 = value),
            Change(stored._activetask4.AsInt(), value => Activetask4 = value),
            Change(stored._task1completed.AsBool(), value => Task1Completed = value),
            Change(stored._task2completed.AsBool(), value => Task2Completed = value),
            Change(stored._task3completed.AsBool(), value => Task3Completed = value),
            Change(stored._task4completed.AsBool(), value => Task4Completed = value),
            Change(stored._collectedtask1.AsBool(), value => CollectedTask1 = value),
            Change(stored._collectedtask2.AsBool(), value => CollectedTask2 = value),
            Change(stored._collectedtask3.AsBool(), value => CollectedTask3 = value),
            Change(stored._collectedtask4.AsBool(), value => CollectedTask4 = value),
            Change(stored._dailytaskreward1.AsLong(), value => DailyTaskReward1Value = value),
            Change(stored._dailytaskreward2.AsLong(), value => DailyTaskReward2Value = value),
            Change(stored._dailytaskreward3.AsLong(), value => DailyTaskReward3Value = value),
            Change(stored._dailytaskreward4.AsLong(), value => DailyTaskReward4Value = value),
            Change(stored._previoustask4complete.AsBool(), value => PreviousTask4Complete = value),
            Change(stored._previoustask4number.AsInt(), value => PreviousTask4Number = value),
        ];
        // One null is enough to give up. If the balance reads well but the level does not, the
        // balance is left alone too, because its delegate has not run.
        if (changes.Any(change => change == null))
            return false;

        Array.ForEach(changes, change => change!());
        // From here on the profile belongs to the stored account, and later session updates go to
        // this id.
        serverID = stored.id.ToText();
        // These records are not parsed from text, so they take no part in the check above, but
        // they are still assigned only after it has passed. Saving is left to the caller:
        // LookUpAccount reloads the rewards and then calls SaveLocalPlayer.
        LocalPlayer.RewardData = stored._rewarddata;
        RewardDataPevious = stored._rewardprevious;
        RewardDataStatus = stored._rewardsatus;
        PlayerStats = stored.userstats;
        return true;
    }

    /// <summary>
    /// Null stands for a text that could not be parsed. Zero and false are proper values and yield
    /// a delegate, so a stored balance of 0 is restored as 0 and does not count as a failure.
    /// </summary>
    private static Action? Change<T>(T? parsed, Action<T> set) where T : struct => parsed is { } value ? () => set(value) : null;
}
