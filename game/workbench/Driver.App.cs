using Vantrel.App;

namespace Vantrel.Workbench;

public partial class Driver
{
    /// <summary>
    /// Starts the app's services with a new player, who is not registered with the backend. A scene does that by itself;
    /// call this before it is loaded to give the player a history: <c>Boot(() => LocalPlayer.balance = 5000)</c>.
    /// </summary>
    public void Boot(Action? profile = null) => SampleProfiles.Boot(profile);

    /// <summary>Runs a routine, such as a call to the backend, to its end. The app must be booted.</summary>
    public void Finish(IEnumerator<Wait> steps)
    {
        var routine = GeneralManager.instance.StartRoutine(steps);
        RunUntil(() => routine?.IsDone ?? true);
    }
}
