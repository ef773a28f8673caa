using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.App;

/// <summary>What one scene hands to the next, and what the casino and the mission share. Nothing of it is saved.</summary>
public static class GameVar
{
    // What the next rewarded video pays: values of rewardNo.
    public const int k_RewardChips = -1;
    public const int k_RewardLife = 0;
    public const int k_RewardAmmo = 1;

    private const float k_ProgressWhenReady = 0.9f;

    /// <summary>The level at which each table of the lobby opens.</summary>
    public static readonly int[] TableLockArray =
    [
          0,   2,   3,    5,    8,   12,   16,   20,  25,  35,
         50,  60,  75,   90,  110,  125,  150,  175, 200, 225,
        250, 300, 350,  400,  450,  500,  550,  600, 650, 700,
        750, 800, 900, 1000, 2250, 2500, 2750, 3000,
    ];

    public static bool IsLogActive = true;

    // The casino.
    public static int joinedRoomIndex;
    public static long joinedUpperLimit;
    public static long[] SingleplayerChips = new long[4];
    public static bool isBackfromsingleplayer;
    public static string platform = "none";
    public static string taskcompleteNo = "0"; // daily tasks claimed in this run
    public static OtherPlayerHeader? PlayerData; // its message is the weekly rank, "0" for none
    public static int GiftRecievedNo;
    public static bool isConnected = true;
    public static bool canShowAd;
    public static float RealtimeLoadingPercentage; // 0 to 1
    public static int rewardNo = k_RewardChips;

    // The mission's run.
    public static int floorNo;
    public static int killcount;
    public static float noOfAttempts = 1f;
    public static int noOfLives = 3;
    public static float timer;
    public static float getEnemyCount; // enemies left on the current floor
    public static int ladderCount = -1; // the ladder that the last cleared floor opened
    public static bool didDied; // on the current floor

    // The mission's player.
    public static bool isPlayerAlive;
    public static string interactionObjectName = "";
    public static int GunNo = -1;
    public static bool doFire; // an enemy is under the centre of the view
    public static SharedPoolAmmo? spa;
    public static InteractiveMultiPickup? imp;
    public static CharacterInteractionHandler? cih;

    // The mission's settings.
    public static bool smoothMouse = true;
    public static bool mouseAccelration;
    public static bool autoAim = true;
    public static bool autoFire = true;

    public static int TablesUnlockedAt(long level) => TableLockArray.Count(unlockLevel => unlockLevel <= level);

    /// <summary>Puts the counters back to those of a mission that has not begun.</summary>
    public static void ResetMissionRun()
    {
        floorNo = 0;
        killcount = 0;
        noOfAttempts = 1f;
        noOfLives = 3;
        timer = GameSceneController.timer = 0f;
        getEnemyCount = 0f;
        ladderCount = -1;
        didDied = false;
    }

    public static void LogString(string log)
    {
        if (IsLogActive)
            Log.Info(log);
    }

    /// <summary>Where buttons report their use. No analytics service is attached, so the name goes nowhere.</summary>
    public static void LogEventToFirebase(string evenname)
    {
    }

    /// <summary>Replaces the current scene and publishes the progress in <see cref="RealtimeLoadingPercentage"/>.</summary>
    public static IEnumerator<Wait> LoadRealtime(string scenename)
    {
        var load = Scenes.LoadInBackground(scenename);
        while (!load.IsDone)
        {
            RealtimeLoadingPercentage = Math.Clamp(load.Progress / k_ProgressWhenReady, 0f, 1f);
            yield return Wait.NextFrame;
        }
    }
}
