using Vantrel.App;

namespace Vantrel.Player;

/// <summary>Tells the mission the number of its gun, the first time that the gun is drawn.</summary>
public sealed class GunNo : Component
{
    internal int gunNo;

    protected override void OnFirstFrame() => GameVar.GunNo = gunNo;
}
