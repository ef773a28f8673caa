namespace Vantrel.Shooter;

/// <summary>The player of a single-player scene, who outlives his characters. A second one removes itself.</summary>
public class FpsSoloPlayerController : BaseController
{
    public static FpsSoloPlayerController? localPlayer { get => field.OrNone(); set; }

    public override bool isPlayer => true;

    protected override void OnCreated()
    {
        localPlayer ??= this;
        if (localPlayer != this)
            Object.Destroy();
    }
}
