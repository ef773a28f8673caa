/*
 * Checks the first-person camera's field of view, its offsets and which camera is current,
 * including how a cutscene takes over and gives back. Eyes follows the world's latest player, so a
 * test that spawns a second one must keep the first camera in a variable. Blends advance with the
 * world's time in frames of 0.02 s.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class FirstPersonCameraTests : IDisposable
{
    private const float k_Fov = 50.625f;

    private readonly TestWorld m_World = new() { FrameTime = 0.02f };

    public FirstPersonCameraTests() => Ground.Floor();

    private FirstPersonCameraBase Eyes => m_World.Player.fpCamera!;

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void ZoomSlowsTheTurningAndAPulseDoesNot()
    {
        var aim = m_World.SpawnPlayer().aimController!;
        Eyes.SetFov(0.5f, aimTime: 0.4f);
        m_World.Run(0.1f);
        // The zoom is eased: a quarter of the time covers an eighth of the way.
        Assert.Equal(k_Fov * (1f - 0.5f * 0.125f), Camera.Main!.FieldOfView, 0.01f);

        m_World.Run(0.4f);
        Eyes.PulseFoV(Curve.Constant(1f), fovMultiplier: 1.5f, duration: 0.2f);
        m_World.Run(0.1f);
        // The pulse widens the picture, 0.5 times 1.5 being 0.75, while the turn rate stays with
        // the zoom's 0.5.
        Assert.Equal((k_Fov * 0.75f, 0.5f), (Camera.Main.FieldOfView, aim.turnRateMultiplier));

        m_World.Run(0.2f);
        FpsSettings.graphics.verticalFoV = 45f;
        // No frame runs after the setting changes, so camera and turn rate must follow it at once.
        Assert.Equal(22.5f, Camera.Main.FieldOfView, 0.01f);
        Assert.Equal(0.5f * 45f / k_Fov, aim.turnRateMultiplier, 0.001f);
    }

    [Fact]
    public void BlendsThatWereSavedHalfWayGoOn()
    {
        m_World.SpawnPlayer();
        var saved = Eyes;
        saved.SetOffset(new(0.2f, 0f, 0f), Quaternion.Identity, aimTime: 0.4f);
        saved.SetFov(0.5f, aimTime: 0.4f);
        m_World.Run(0.2f);
        m_World.SpawnPlayer(new(5, 0, 0));

        SaveData.Copy(saved, Eyes);
        m_World.Run(0.1f);

        // Half the blend ran before the copy and a quarter after it. At three quarters the linear
        // offset is 0.15, while the eased zoom has covered seven eighths.
        Assert.Equal(0.15f, Eyes.m_OffsetTransform!.LocalPosition.X, 0.001f);
        Assert.Equal(0.5f + 0.5f * 0.125f, Eyes.fovMultiplier, 0.001f);
    }

    [Fact]
    public void ThePlayersEyesReplaceTheScenesCamera()
    {
        var lobby = m_World.Add(new SceneObject("Lobby", components: [new Camera()]) { Tag = Camera.MainTag });
        var player = m_World.SpawnPlayer();
        Assert.False(lobby.Active);
        Assert.Same(player.fpCamera, FirstPersonCameraBase.current);

        player.controller!.currentCharacter = null;
        // Letting the character go does not bring the lobby camera back.
        Assert.Equal((null, null), (FirstPersonCameraBase.current, Camera.Main));
    }

    [Fact]
    public void ACutsceneTakesViewAndInputUntilUseIsHeldLongEnough()
    {
        var player = m_World.SpawnPlayer();
        var cutscene = m_World.Add(new CutsceneCamera { m_CanSkip = true });
        m_World.Hold(1.5f, Key.F, Key.W);
        // The frame without keys ends the first hold, so its 1.5 s do not count towards the next.
        // The holds of 1.9 and 0.2 s have no such gap and add up to 2.1, measured although the
        // clock stands still.
        m_World.RunFrames();
        Clock.Scale = 0f;
        m_World.Hold(1.9f, Key.F);
        Assert.Null(FirstPersonCameraBase.current);
        Assert.Equal(0f, player.Transform.Position.Z);

        m_World.Hold(0.2f, Key.F);
        Assert.Same(player.fpCamera, FirstPersonCameraBase.current);

        cutscene.Object.DestroyNow();
        Assert.Null(CutsceneCamera.current);
    }

    [Fact]
    public void ThePostProcessFixLeavesACamerasOwnChoice()
    {
        var (plain, own) = (new Camera(), new Camera { AntiAliasing = AntiAliasing.None });
        m_World.Add(plain).Object.Add(new PostProcessLayerFix());
        m_World.Add(own).Object.Add(new PostProcessLayerFix());

        Assert.Equal((AntiAliasing.Fast, AntiAliasing.None), (plain.AntiAliasing, own.AntiAliasing));
    }
}
