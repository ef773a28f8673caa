/*
 * Carries a player's profile back to the game as flat text fields. BuiltInBackend makes it with
 * AsProfile and wraps it in a UserRegistrationHeader, for a new registration, a lookup by id and
 * both kinds of login. The field names are those on the wire, so renaming one changes the format.
 */
namespace Vantrel.App;

/// <summary>The profile that the backend holds, as a registration or a login returns it.</summary>
public sealed class RegisterUserPayload
{
    public string balance = "";
    public string userstats = "";
    public string avatar_id = "";
    public long id;
    public string level = "";
    public string login_count = "";
    public string userid = "";
    public string username = "";
    /// <summary>
    /// Spelled with a small o here, unlike gameplayedOffline in UserSession, so a copy by name that
    /// minds case would miss it.
    /// </summary>
    public string gameplayedoffline = "";
    public string gameplayedonline = "";
    public string _rewardprevious = "";
    public string _rewardsatus = "";
    public string _rewarddata = "";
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
