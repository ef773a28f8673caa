/*
 * Checks small scripts that stand alone in a scene, such as the distance switch, the wind vane,
 * the fading message, the reticle, the rotor and the title menu. The simpler ones are put on bare
 * objects and given a few frames; the others need Stand, the yard or the menu scene around them.
 * Expected numbers are values at a given moment, so the running times are part of each check.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Survival;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Tests;

public sealed class SceneScriptTests : KitTest
{
    [Theory]
    [InlineData(50f, true)]
    [InlineData(50.1f, false)]
    public void AnObjectIsActiveUpToItsDistance(float distance, bool isActive)
    {
        // The script finds its player by this name, so a bare object will do; distance counts from
        // the origin, and 50 itself is still near enough.
        World.Add(new SceneObject("Player", Vector3.Right * distance));
        var script = World.Add(new DistanceDisable { objToDisable = new("Far") });

        World.RunFrames(3);

        Assert.Equal(isActive, script.objToDisable.Active);
    }

    [Fact]
    public void AHelperMeshIsNotSeenAndMarkersDoNothing()
    {
        var (view, steps) = (new MeshView(), new EmptyAnimationEventFix());
        World.Add(new SceneObject("Helper").With(view, new DisableRendererOnStart(), steps, new Shell(), new Testing()));

        steps.PlayFootstep();
        World.RunFrames();

        Assert.Equal((false, 0), (view.Enabled, World.Sounds.Count));
    }

    [Fact]
    public void TheVaneVeersFortyDegreesFromTheRipples()
    {
        // Ripples along +X point to yaw 90, and forty degrees off that is 50.
        GlobalVariables.Set(WindZoneRot.RippleX, 2f);
        var vane = World.Add(new WindZoneRot());

        World.RunFrames();

        Assert.Equal(50f, vane.Transform.Angles.Y, 0.01f);
    }

    [Fact]
    public void AMessageIsGoneAfterAThirdOfASecond()
    {
        World.Add(Canvas("Screen", [Label("Message", "", Fill).With(new FadeMessage())]));

        FadeMessage.Show("Hello");
        World.Run(0.3f);
        Assert.Equal("Hello", Me.Message);
        // Opacity falls by 3 a second: 1 - 3 × 0.3 = 0.1. It reaches zero after a third of a
        // second, when the text is emptied and its colour restored for the next message.
        Assert.Equal(0.1f, FadeMessage._text!.Opacity, 0.001f);
        World.Run(0.05f);

        Assert.Equal(("", Color.White), (Me.Message, FadeMessage._text.Color));
    }

    [Fact]
    public void F1HidesTheHelpWithItsPlateAndAShotSpreadsTheReticle()
    {
        Stand();
        var left = Scenes.FindFirst<ReticleAnimation>()!.left.UiRect;

        World.Tap(Key.F1);
        Assert.All(World.Widget("Help").GetAllInChildren<UiGraphic>([]), graphic => Assert.Equal(0f, graphic.Opacity));
        ReticleAnimation.shot = true;
        World.RunFrames();
        // A shot throws the left bar out to -64 at once, and within a second it settles back to
        // -40.
        Assert.Equal(new(-64f, 0f), left.AnchoredPosition);
        World.Run(1f);

        Assert.Equal(-40f, left.AnchoredPosition.X, 0.05f);
    }

    [Fact]
    public void TheRotorStartsWhenThePlayerComesNear()
    {
        Me.Enter(DepotYardScene.Name);
        var rotor = Scenes.FindByName("Rotor")!.Transform;
        Assert.Equal(0f, TurnInAFrame(), 0.01f);

        Me.StandAt(DepotYardScene.HelicopterAt + Vector3.Left * 4f);
        World.Run(4f);

        Assert.Equal(12f, TurnInAFrame(), 0.1f);

        // Measuring runs a frame itself, so each call also moves the world on.
        float TurnInAFrame()
        {
            var before = rotor.Rotation;
            World.RunFrames();
            return Quaternion.Angle(before, rotor.Rotation);
        }
    }

    [Fact]
    public void TheTitleSetsTheWindowsSizeGoesBackAndQuits()
    {
        Device.SetWindowSize(1280, 720);
        World.Load(DepotMenuScene.Name);

        World.Press("Window size");
        Assert.Equal("1280x720", World.TextOf("Resolution/Value"));
        World.ClickOn("Resolution/Next");
        Assert.Equal((1600, 900, false), (Device.Width, Device.Height, Device.FullScreen));
        World.Press("Quit");
        // Quitting is just a request here, so the menu can still be used afterwards.
        Assert.True(Device.QuitRequested);
        World.Press("Back");

        Assert.Equal(MainMenuScene.Name, Scenes.Current.Name);
    }
}
