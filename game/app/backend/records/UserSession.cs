namespace Vantrel.App;

/// <summary>
/// The copy of the profile that is sent to the backend. Like every record here, its names and their order are those on the wire.
/// </summary>
public sealed class UserSession
{
    public string username = "";
    public string userstats = "";
    public string email = "";
    public string balance = "";
    public string appid = WebUrls.k_AppId;
    public string gameplayedOffline = "";
    public string wins = "";
    public string losecount = "";
    public string ddnq = "";
    public string foldcount = "";
    public string bonusplay = "";
    public string bonusfold = "";
    public string login_count = "";
    public string gameplayedonline = "";
    public string gameplayedpractice = "";
    public string level = "";
    public string userid = ""; // the social id, "0" for none
    public string platform = "";
    public string avatar_id = "";
    public string _rewardprevious = "";
    public string _rewardsatus = "";
    public string _rewarddata = "";
    public string multibalance = ""; // tournament winnings
    public string _dailybettask1 = "";
    public string _dailywintask1 = "";
    public string _dailyroundtask2 = "";
    public string _dailybetspottask3 = "";
    public string _dailybetunlocktask4 = "";
    public string _task1completed = "", _task2completed = "", _task3completed = "", _task4completed = "";
    public string _collectedtask1 = "", _collectedtask2 = "", _collectedtask3 = "", _collectedtask4 = "";
    public string _language = "";
    public string _activetask1 = "", _activetask2 = "", _activetask3 = "", _activetask4 = "";
    public string _previoustask4number = "";
    public string _dailytaskreward1 = "", _dailytaskreward2 = "", _dailytaskreward3 = "", _dailytaskreward4 = "";
    public string _previoustask4complete = "";
}
