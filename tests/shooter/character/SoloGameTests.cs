/*
 * Checks the solo game mode: spawning with a loadout, what follows a death, adopting a character
 * already in the scene, and carrying things to the next scene. Play defines and enters a small
 * arena whose mode has the wanted death action, and most tests then kill the player and watch
 * whether the scene or the character changes. Their waits are chosen around the death sequence of
 * 0.5 s that Play sets.
 */
using Vantrel.Levels;
using Vantrel.Mission;
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Shooter.FpsSoloGameMinimal;

namespace Vantrel.Tests;

public sealed class SoloGameTests : IDisposable
{
    private const string k_Arena = "Arena";

    private static readonly Vector3 s_Spawn = new(10f, 0.05f, 0f);

    private readonly TestWorld m_World = new();

    private static FpsSoloGameMinimal Mode => GameSceneController.fsm!;

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void OnlyTheFirstCharacterGetsTheLoadoutAndNoBodyIsLeft()
    {
        Play(DeathAction.Respawn);
        var first = m_World.Player;
        Assert.Equal(7, first.inventory!.Count());

        first.Kill();
        // A second is well past the death sequence, yet the dead character is still the current
        // one. The next life comes from the explicit SpawnPlayer call.
        m_World.Run(1f);
        Assert.Same(first, m_World.Player);
        Mode.SpawnPlayer();
        // The old body needs a moment to go, so it is looked for after these frames.
        m_World.RunFrames(2);

        Assert.False(first.Exists());
        Assert.Equal((true, 0), (m_World.Player.isAlive, m_World.Player.inventory!.Count()));
    }

    [Theory]
    [InlineData(DeathAction.ReloadScene, false)]
    [InlineData(DeathAction.MainMenu, true)]
    [InlineData(DeathAction.ContinueFromSave, true)] // there is no save
    public void TheDeathActionFollowsTheDeathSequence(DeathAction action, bool goesToFirstScene)
    {
        // Gives the first scene an empty content, so that going there loads nothing else.
        Scenes.Define(new(Scenes.Definitions[0].Name, () => []));
        Play(action);
        var scene = Scenes.Current;

        m_World.Player.Kill();
        // The two waits lie on either side of the 0.5 s: nothing may happen at 0.45 s, and the
        // change must have come by 0.55 s.
        m_World.Run(0.45f);
        Assert.Same(scene, Scenes.Current);
        m_World.Run(0.1f);

        Assert.NotSame(scene, Scenes.Current);
        // A reload keeps the index but makes a new scene object, which is why the check above
        // compares identity.
        Assert.Equal(goesToFirstScene ? 0 : scene.Index, Scenes.Current.Index);
    }

    [Theory]
    [InlineData("revived")]
    [InlineData("replaced")]
    [InlineData("game over")]
    public void TheDeathActionIsDroppedWhenItNoLongerApplies(string reason)
    {
        Play(DeathAction.ReloadScene);
        var scene = Scenes.Current;
        m_World.Player.Kill();

        if (reason == "revived")
            m_World.Player.healthManager!.AddHealth(10f);
        else if (reason == "replaced")
            Mode.SpawnPlayer();
        else
            FpsGameMode.inGame = false;
        // Twice the length of the death sequence, so an action that was still pending would have
        // changed the scene by now.
        m_World.Run(1f);

        Assert.Same(scene, Scenes.Current);
    }

    [Theory]
    [InlineData(true, 10f)]
    [InlineData(false, 0f)]
    public void APlacedCharacterIsMovedToAFreeSpawnPointAndKeptWhenAssignedAgain(bool isFree, float x)
    {
        Ground.Floor();
        var placed = m_World.SpawnPlayer();
        // The box sits right on the spawn point. The character then stays at x = 0 where he was
        // placed, instead of going to x = 10.
        if (!isFree)
            Ground.Box(s_Spawn, Vector3.One);
        m_World.Add(new SpawnPoint(), s_Spawn);
        m_World.Add(new FpsSoloGameMinimal());
        m_World.RunFrames(4);

        // Assigning the character he already has must not make the mode spawn another.
        placed.controller!.currentCharacter = placed;
        m_World.RunFrames(2);

        Assert.Same(placed, Scenes.FindFirst<ICharacter>());
        Assert.Equal(x, placed.Transform.Position.X, 0.01f);
    }

    [Fact]
    public void ThePlayerTakesHisThingsIntoTheNextScene()
    {
        Carrier.InYard(m_World);
        m_World.Use("Grenade");
        var old = m_World.Player;

        // Must come before the yard is entered again, because that destroys the old player along
        // with his inventory.
        FpsGameMode.SavePersistentData();
        var inventory = Carrier.InYard(m_World);

        Assert.False(old.Exists());
        Assert.Equal((1, inventory.InHand()), (inventory.Count(FpsInventoryKey.ThrownFragGrenade), inventory.Shown()));
        Assert.True(Vector3.Distance(YardScene.Start, m_World.Player.Transform.Position) < 0.2f);
    }

    private void Play(DeathAction action)
    {
        // The objects are built inside the delegate, so that a reload gets new ones. There is no
        // floor, and the tests that use this scene do not look at where the character stands.
        Scenes.Define(new(k_Arena, () =>
        [
            new("Spawn", s_Spawn, components: [new SpawnPoint { m_OverlapTest = SpawnPoint.OverlapTest.None }]),
            new("Mode", components:
            [
                new FpsSoloGameMinimal
                {
                    m_PlayerPrefab = new SceneObject("Controller").Add(new FpsSoloPlayerController()),
                    m_CharacterPrefab = PlayerTemplate.Build(new FpsInventoryQuickSwitch()).Require<FpsSoloCharacter>(),
                    m_StartingLoadout = FpsInventoryLoadout.CreateLoadout(Carrier.Stack(7)),
                    m_DeathAction = action,
                    m_DeathSequenceDuration = 0.5f,
                },
            ]),
        ]));
        m_World.Enter(k_Arena);
    }
}
