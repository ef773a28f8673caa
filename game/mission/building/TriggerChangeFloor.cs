using Vantrel.App;
using Vantrel.Player;

namespace Vantrel.Mission;

/// <summary>
/// A volume at the stairs. It warns a player who goes up too early or back down, and has his floor's objects shown.
/// </summary>
public sealed class TriggerChangeFloor : Component
{
    private const float k_ToastSeconds = 2f;

    internal FloorObjectManager fom = null!;

    /// <summary>The floor that it belongs to, numbered like <see cref="GameVar.floorNo"/>.</summary>
    internal int floorno;

    private bool didTrigger;

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Tag != PlayerTemplate.Tag || didTrigger)
            return;
        didTrigger = true;
        fom.CheckSoon(other.Transform);
        if (GameVar.getEnemyCount > 0f && floorno > GameVar.floorNo)
            Warn("Please defeat all enemy at current floor first");
        else if (floorno < GameVar.floorNo)
            Warn("You are leaving mission area please return to mission area");
    }

    protected override void OnTriggerLeft(Collider other) => didTrigger = false;

    private static void Warn(string text) =>
        GeneralFX.instance.ShowToast(text, k_ToastSeconds, GameSceneController.instance?.tostHolder);
}
