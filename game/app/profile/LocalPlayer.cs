/*
 * Holds the profile as static properties whose Stored attributes tie them to preference keys.
 * LoadLocalPlayer sets a few computed defaults, then reads each stored value over them;
 * SaveLocalPlayer goes through the same list of properties, found by reflection, and writes them
 * back. The key and the property's type together fix the saved format, so changing either one cuts
 * the property off from values already saved, while renaming the property does not. Code that
 * changes a value has to call SaveLocalPlayer for it to outlast the run.
 */
namespace Vantrel.App;

/// <summary>
/// The player's profile. Setters change memory only; <see cref="SaveLocalPlayer"/> writes every property under the key
/// that stands before it. The values given here are those of a new player.
/// </summary>
public static partial class LocalPlayer
{
    /// <summary>
    /// Both markers are negative, which keeps them apart from avatar indices counted from 0.
    /// </summary>
    public const int k_NoAvatar = -1;
    public const int k_SocialAvatar = -2;

    // Account
    [Stored("_serverID")] public static string serverID { get; set; } = "";
    /// <summary>
    /// Loading first sets "Guest" and a random number, which a saved name then replaces. Register
    /// swaps the number for the issued id: "Guest4821" becomes "Guest77" for id 77, while "Guesty"
    /// stays.
    /// </summary>
    [Stored("_name")] public static string name { get; set; } = "";
    /// <summary>
    /// Texts start as "" and must not become null: decoding goes by the type of the current value,
    /// and a null matches none of the supported types.
    /// </summary>
    [Stored("_facebookID")] public static string facebookID { get; set; } = "";
    [Stored("_fbLoginState")] public static bool isLoggedIn { get; set; }
    [Stored("_emailid")] public static string emailID { get; set; } = "";
    [Stored("_playeronserver")] public static bool PlayerFBonServer { get; set; }
    [Stored("isGoogleSigned")] public static bool IsGoogleSigned { get; set; }
    [Stored("_avatarindex")] public static int AvatarIndex { get; set; } = k_NoAvatar;
    [Stored("_language")] public static int Languageindex { get; set; }

    // Chips and unlocks
    [Stored("_balance")] public static long balance { get; set => field = Math.Max(0, value); }
    /// <summary>
    /// A long is saved as text, an int as an integer entry. If this became an int, a saved "2500"
    /// would no longer be readable and the property would keep its default.
    /// </summary>
    [Stored("_totalbets")] public static long TotalBetAmount { get; set; }
    [Stored("_tablespunlock")] public static long TableSPUnlockNO { get; set; } = 1;
    [Stored("ReservedAmmo")] public static int ReservedAmmo { get; set; }

    /// <summary>
    /// Written on each save but not read back, so each run starts at 0. A negative result is held
    /// at 0: setting 100 - 250 stores 0.
    /// </summary>
    [Stored("_tournmentwin", Load = false)]
    public static long TournmentWinAmount { get; set => field = Math.Max(0, value); }

    [Stored("_tournmentstatValue", Load = false)]
    public static long TournmentStatBalance { get; set => field = Math.Max(0, value); }

    // When each timed prize was last taken, in local time
    [Stored("_lastBouns")] public static DateTime lastBounsTime { get; set; }
    /// <summary>
    /// With nothing saved, loading sets this 12 hours back. Against the default wait of 4 hours, a
    /// new player's first gift has then been due for 8 hours.
    /// </summary>
    [Stored("_mystrytime")] public static DateTime MystryTime { get; set; }
    [Stored("_mystrywait")] public static float MystryWait { get; set; } = 4f; // hours from that gift to the next
    /// <summary>
    /// With nothing saved, this and DailyTasktime start at midnight of the day before.
    /// </summary>
    [Stored("_spinwheeltime")] public static DateTime SpinWheelTime { get; set; }
    [Stored("_dailytasktime")] public static DateTime DailyTasktime { get; set; }

    // Settings and one-time flags
    [Stored("_sounds")] public static bool isSoundEnabled { get; set; } = true;
    [Stored("_ismusicenabled")] public static bool isMusicEnabled { get; set; } = true;
    /// <summary>
    /// Setting this does not touch what is scheduled. When it is off, LoadLocalPlayer tells the
    /// notification manager, if there is one, to stop and clear its notifications.
    /// </summary>
    [Stored("_notifications")] public static bool isNotificationsEnabled { get; set; } = true;
    [Stored("firstcouchcase")] public static bool isfirsttimecouchcase { get; set; } = true;
    /// <summary>
    /// Set by the "Don't ask again" choice in RatingPop.
    /// </summary>
    [Stored("_willnotRate")] public static bool WillNotRateApp { get; set; }
    [Stored("mystrycreate")] public static bool mystrycreated { get; set; } = true;
    [Stored("mystryonsceneload")] public static bool MystryOnSceneload { get; set; } = true;
    [Stored("reviewCheck")] public static bool ReviewCheck { get; set; }
    /// <summary>
    /// Starts at 6 in every run, whatever was saved before.
    /// </summary>
    [Stored("reviewValue", Load = false)] public static int ReviewValue { get; set; } = 6;
    /// <summary>
    /// Kept as a float entry, unlike MystryWait, which is a float saved as text. Each form is
    /// unreadable to the other, so adding or removing FloatEntry loses the saved value.
    /// </summary>
    [Stored("timeTaken", FloatEntry = true)] public static float TimeTaken { get; set; }

    // The records of GameRewards and DailyTask1, as JSON
    [Stored("_rewarddata", Record = typeof(RewardData))] public static string RewardData { get; set; } = "";
    /// <summary>
    /// Record is a check on loading: text that is neither empty nor a record of that type is
    /// refused, and the property keeps its empty default.
    /// </summary>
    [Stored("_rewardsatus", Record = typeof(RewardStatus))] public static string RewardDataStatus { get; set; } = "";
    [Stored("_rewardprevious", Record = typeof(RewardPreviousTask))] public static string RewardDataPevious { get; set; } = "";
    [Stored("_playerstats", Record = typeof(PlayerStatistics))] public static string PlayerStats { get; set; } = "";
    /// <summary>
    /// The four task slots share one record type, so a change to DailyTaskInfo affects all of them.
    /// </summary>
    [Stored("_dailtask1", Record = typeof(DailyTaskInfo))] public static string DailTask1 { get; set; } = "";
    [Stored("_dailtask2", Record = typeof(DailyTaskInfo))] public static string DailTask2 { get; set; } = "";
    [Stored("_dailtask3", Record = typeof(DailyTaskInfo))] public static string DailTask3 { get; set; } = "";
    [Stored("_dailtask4", Record = typeof(DailyTaskInfo))] public static string DailTask4 { get; set; } = "";

    // Lifetime counters; a reset on the home screen clears the first three
    [Stored("_gameplayerofflineno")] public static long GamePlayedOffline { get; set; }
    [Stored("_wins")] public static long WinsCount { get; set; }
    [Stored("_losecount")] public static long LoseCount { get; set; }
    [Stored("_ddnq")] public static long DDNQCount { get; set; }
    [Stored("_foldcount")] public static long FoldCount { get; set; }
    [Stored("_bonusplay")] public static long BonusPlayCount { get; set; } // Queens Up bets placed
    [Stored("_bonusfold")] public static long BonusFoldCount { get; set; } // Queens Up bets won
    [Stored("_bonuscount")] public static long BonusCount { get; set; }
    [Stored("onMysteryCount")] public static long MysteryCount { get; set; }
    /// <summary>
    /// Read on loading but skipped by SaveLocalPlayer, so a change made through this property alone
    /// lasts only for the run. It is also left out of the check that Preferences.Mend gets, which
    /// covers entries that are both loaded and saved.
    /// </summary>
    [Stored("_logincount", Save = false)] public static long LoginCount { get; set; }
    [Stored("dailysendgiftcount")] public static int DailySendGiftCount { get; set; }
    [Stored("dailyaskgiftcount")] public static int DailyAskGiftCount { get; set; }

    // Counters since the player last reset the statistics
    [Stored("_gameplayedofflinelocal")] public static long GamePlayedOfflineLocal { get; set; }
    [Stored("_winslocal")] public static long WinsCountLocal { get; set; }
    /// <summary>
    /// Pushes are counted only here; the lifetime list above has no counterpart.
    /// </summary>
    [Stored("_pushlocal")] public static long PushCountLocal { get; set; }
    [Stored("_losecountlocal")] public static long LoseCountLocal { get; set; }
    [Stored("_foldcountlocal")] public static long FoldLocalCount { get; set; }
    [Stored("_bonusplaylocal")] public static long BonusPlayLocalCount { get; set; }
    [Stored("_bonusfoldlocal")] public static long BonusFoldLocalCount { get; set; }

    // An older form of the daily tasks, which the backend still keeps and restores
    [Stored("_dailybettask1")] public static long Dailybetamount { get; set; }
    [Stored("_dailywintask1")] public static long Dailywinamount { get; set; }
    [Stored("_dailyroundtask2")] public static bool DailyRoundtask { get; set; }
    [Stored("_dailybetspottask3")] public static bool Dailybetspotvalue { get; set; }
    [Stored("_dailybetunlocktask4")] public static bool Dailyunlocktask { get; set; }
    [Stored("_task1completed")] public static bool Task1Completed { get; set; }
    [Stored("_task2completed")] public static bool Task2Completed { get; set; }
    [Stored("_task3completed")] public static bool Task3Completed { get; set; }
    [Stored("_task4completed")] public static bool Task4Completed { get; set; }
    [Stored("_activetask1")] public static int Activetask1 { get; set; }
    [Stored("_activetask2")] public static int Activetask2 { get; set; }
    [Stored("_activetask3")] public static int Activetask3 { get; set; }
    [Stored("_activetask4")] public static int Activetask4 { get; set; }
    [Stored("_collectedtask1")] public static bool CollectedTask1 { get; set; }
    [Stored("_collectedtask2")] public static bool CollectedTask2 { get; set; }
    [Stored("_collectedtask3")] public static bool CollectedTask3 { get; set; }
    [Stored("_collectedtask4")] public static bool CollectedTask4 { get; set; }
    [Stored("_dailytaskreward1")] public static long DailyTaskReward1Value { get; set; }
    [Stored("_dailytaskreward2")] public static long DailyTaskReward2Value { get; set; }
    [Stored("_dailytaskreward3")] public static long DailyTaskReward3Value { get; set; }
    [Stored("_dailytaskreward4")] public static long DailyTaskReward4Value { get; set; }
    [Stored("_previoustask4complete")] public static bool PreviousTask4Complete { get; set; }
    [Stored("_previoustask4number")] public static int PreviousTask4Number { get; set; } = 9;

    // Only carried along for older profiles; the reward record has flags of its own
    [Stored("_firstflush")] public static bool FirstFlush { get; set; }
    [Stored("_firststraight")] public static bool FirstStraight { get; set; }
    [Stored("_firstthreekind")] public static bool FirstThreeKind { get; set; }
    [Stored("_firststraightflush")] public static bool FirstStraightFlush { get; set; }
    /// <summary>
    /// Loaded and saved like the public ones, because the reflection search includes non-public
    /// static properties.
    /// </summary>
    [Stored("_rewardcompletedno")] internal static int _rewardcompletedno { get; set; }

    /// <summary>Table hands lost in a row. Not saved.</summary>
    public static int LastWin { get; set; }

    /// <summary>
    /// Clears the counters of the group "since the player last reset the statistics" and leaves the
    /// lifetime ones alone. A counter added to that group needs its own line here.
    /// </summary>
    public static void ResetLocalStatistics()
    {
        GamePlayedOfflineLocal = 0;
        WinsCountLocal = 0;
        PushCountLocal = 0;
        LoseCountLocal = 0;
        FoldLocalCount = 0;
        BonusPlayLocalCount = 0;
        BonusFoldLocalCount = 0;
        // Makes the reset last. Before the profile is loaded this writes nothing, and a later load
        // would bring the saved counts back.
        SaveLocalPlayer();
    }
}
