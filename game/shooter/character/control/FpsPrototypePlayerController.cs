namespace Vantrel.Shooter;

/// <summary>
/// A player for a scene without a game mode: he takes the character he sits on, and its death starts the scene anew.
/// </summary>
[RunOrder(1)] // the character finds its camera first
public class FpsPrototypePlayerController : BaseController
{
    private const float k_ReloadDelay = 5f;

    private Routine? m_RespawnCoroutine;

    public static FpsPrototypePlayerController? localPlayer { get => field.OrNone(); set; }

    public override bool isPlayer => true;

    protected override void OnCreated()
    {
        localPlayer ??= this;
        if (localPlayer != this)
            Object.Destroy();

        if (Get<ICharacter>() is not { } character)
            return;
        character.controller = this;
        character.onIsAliveChanged += OnIsAliveChanged;
    }

    private void OnIsAliveChanged(ICharacter character, bool alive)
    {
        m_RespawnCoroutine?.Stop();
        m_RespawnCoroutine = alive ? null : StartRoutine(ReloadScene());
    }

    private IEnumerator<Wait> ReloadScene()
    {
        yield return Wait.RealSeconds(k_ReloadDelay);
        Scenes.Load(Object.Scene!.Name);
    }
}
