/*
 * Checks the effects that move the player's eyes or the item in his hand: leaning, tilting,
 * peeking, landing nods, bobbing, swaying and impacts. The constructor puts a player on a floor
 * for each test. InHand hangs an effect on an item of its own, and Largest runs the world while it
 * looks for the peak of a swing. Effects need time to build up and fade, so most checks run the
 * world before they measure.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>The effects that follow what the player's body does.</summary>
public sealed class ViewEffectTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly FpsSoloCharacter m_Player;

    public ViewEffectTests()
    {
        Ground.Floor();
        m_Player = m_World.SpawnPlayer();
    }

    public void Dispose() => m_World.Dispose();

    [Theory] // the body's radius is 0.4, and a full lean asks for 1 more
    [InlineData(5f, 1f, 1f)]
    [InlineData(0.7f, 1f, 0.3f)]
    [InlineData(1.2f, 0.5f, 0.5f)] // room for more than is asked
    [InlineData(0.44f, 1f, 0f)]
    public void ALeanGoesAsFarAsThereIsRoom(float wall, float asked, float reached)
    {
        // The box is 1 m thick, so its face is at x = -wall. At 0.7 the body's side has 0.3 left
        // to lean into, while the 0.04 left at 0.44 counts as no room.
        Ground.Box(new(-wall - 0.5f, 1f, 0f), new(1f, 3f, 3f));
        // The character's own input would otherwise set the lean again and override the one asked
        // for here.
        m_Player.Require<InputCharacterMotion>().Enabled = false;
        var lean = m_Player.RequireInChildren<BodyLean>();
        lean.m_RequiredClearance = 1f;

        lean.LeanLeft(asked);
        m_World.Run(1.5f);

        Assert.Equal(-reached, lean.currentLean, 0.01f);
    }

    [Fact]
    public void LeaningMovesTheEyesAsideAndKeepsThemHalfLevelUntilHeSprints()
    {
        var (eyes, angle) = (m_Player.fpCamera!.cameraTransform, m_Player.RequireInChildren<BodyLean>().m_MaxLeanAngle);
        m_World.Hold(1.5f, Key.E);
        // The eyes move as if they stood 1 m above the pivot of the lean. They roll by half its
        // angle, and since angles are read from 0 to 360, a small negative roll shows up just
        // below 360.
        Assert.Equal(Maths.Sin(angle), eyes.Position.X, 0.01f);
        Assert.Equal(360f - angle / 2f, eyes.Angles.Z, 0.2f);

        // The lean key is still held, so it is the sprint that brings the eyes back to the middle.
        m_World.Hold(1.5f, Key.E, Key.W, Key.LeftShift);
        Assert.Equal(0f, eyes.Position.X, 0.03f);
    }

    [Fact]
    public void ALeanDoesNotDipTheEyesIntoADeskThatItsProbePassesOver()
    {
        // The desk's near side touches the body and its top is at 0.84 m, low enough for a
        // crouching player to lean over.
        var desk = Ground.Box(new(Walker.Radius + 0.5f, 0.42f, 0f), new(1f, 0.84f, 2f));
        desk.Object.Layer = PhysicsFilter.LayerIndex.EnvironmentRough;
        var camera = m_Player.RequireInChildren<Camera>();

        m_World.Hold(1.5f, Key.LeftControl, Key.E);

        // The lower bound proves that he does lean. The upper one keeps the camera's near plane
        // out of the desk.
        Assert.InRange(camera.Transform.Position.X, 0.3f, Walker.Radius - camera.Near);
    }

    [Fact]
    public void TiltPeekAndDuckReachTheirLimits()
    {
        var (tilt, peek) = (m_Player.RequireInChildren<BodyTilt>(), m_Player.RequireInChildren<PeekVertical>());
        var graph = m_Player.motionController!.motionGraph;
        // Each request goes beyond its limit: 30 degrees ends at 20, and a peek of 2 at 0.15.
        tilt.SetTilt(Vector2.UnitY, angle: 30f, normalisedHeight: 0f);
        peek.SetPeek(2f);
        graph.SetFloat("jumpCharge", 1.5f);
        m_World.Run(1.5f);
        Assert.Equal(20f, tilt.rotation.Angles.X, 0.1f);
        Assert.Equal(0.15f, peek.position.Y, 0.001f);
        Assert.Equal(-0.05f, m_Player.RequireInChildren<HeadDuck>().position.Y);

        // The face is 0.9 m ahead, which is 0.5 m from the body, and the tilt falls from 20
        // degrees to 10.
        Ground.Box(new(0f, 1f, 1.4f), new(3f, 3f, 1f)); // half the clearance is left
        graph.SetSwitch("canPeek", false);
        m_World.Run(1.5f);
        Assert.Equal(10f, tilt.rotation.Angles.X, 0.1f);
        Assert.Equal(0f, peek.position.Y, 0.001f);
    }

    [Fact]
    public void TheLookOverTheShoulderObeysTheGraph()
    {
        var behind = m_Player.Object.AddChild(new("Behind", angles: new(0f, 150f, 0f))).Transform;
        var look = InHand(new OverShoulder { m_ReferenceTransform = m_Player.Transform, m_OverShoulderTarget = behind });
        look.LookOverShoulder(true);
        m_World.Run(0.3f);
        Assert.Equal(150f, look.rotation.Angles.Y, 0.01f);

        // The look is still being asked for, so the switch alone must end it.
        m_Player.motionController!.motionGraph.SetSwitch("canPeek", false);
        m_World.Run(0.3f);
        Assert.Equal(Quaternion.Identity, look.rotation);
    }

    [Fact]
    public void ALandingNodsTheViewByItsSpeed()
    {
        var kicker = m_Player.headTransformHandler!.GetAdditiveTransform<AdditiveKicker>()!;
        // The jump comes first, and the run after each landing is long enough for the kick to
        // return to zero. A fall from 8 m takes about 1.3 of the 2.5 s.
        var afterJump = DeepestDip(() => InputFeed.Tap(Key.Space));
        var afterFall = DeepestDip(() => m_World.WalkFrom(new(0f, 8f, 0f), yaw: 0f, seconds: 0f));

        Assert.InRange(afterJump, 0.01f, afterFall / 3f);
        Assert.Equal(Vector3.Zero, kicker.position);

        float DeepestDip(Action leaveGround)
        {
            leaveGround();
            return Largest(() => -kicker.position.Y, seconds: 2.5f);
        }
    }

    [Theory]
    [InlineData(typeof(HeadBob), 0.01f)]
    [InlineData(typeof(WeaponBob), 0.005f)]
    [InlineData(typeof(HeadBobV2), 0.075f)]
    [InlineData(typeof(PositionBob), 0.01f)]
    public void ABobSwingsAsLongAsHeWalksAndThenDiesAway(Type kind, float range)
    {
        FpsSettings.gameplay.headBob = 1f;
        var bob = InHand((AdditiveEffect)Activator.CreateInstance(kind)!);
        InputFeed.KeyDown(Key.W);
        // Gives the bob time to reach its full swing before the peak is taken.
        m_World.Run(5f);
        Assert.Equal(range, Largest(() => MathF.Abs(bob.position.X), seconds: 2f), range / 10f);

        InputFeed.KeyUp(Key.W);
        m_World.Run(4f);
        Assert.Equal(0f, bob.position.Length(), range / 100f);
    }

    [Fact]
    public void TheHeadBobSettingMovesTheBobFromTheHeadToTheItem()
    {
        var head = m_Player.RequireInChildren<HeadBobV2>();
        var item = InHand(new PositionBob { m_BobType = PositionBob.BobType.Item });
        var rock = InHand(new RotationBob());
        InputFeed.KeyDown(Key.W);

        // No frame runs between the setting and the check, so the change must take effect at once.
        // At 1 the head bobs and the item's bob is not registered with its handler; at 0 it is the
        // other way round.
        FpsSettings.gameplay.headBob = 1f;
        Assert.Equal((true, null), (head.Enabled, item.transformHandler.GetAdditiveTransform<PositionBob>()));
        FpsSettings.gameplay.headBob = 0f;
        Assert.Equal((false, item), (head.Enabled, item.transformHandler.GetAdditiveTransform<PositionBob>()));
        // The item's rotation goes on whatever the setting. The yaw is taken as a difference from
        // 0, because a swing to the negative side would otherwise read as nearly 360.
        Assert.Equal(0.25f, Largest(() => Maths.DeltaAngle(0f, rock.rotation.Angles.Y), seconds: 3f), 0.03f);
    }

    [Fact]
    public void AWeaponSwaysWithTurningAndStrafing()
    {
        var (amplifier, momentum) = (InHand(new WeaponAimAmplifier()), InHand(new WeaponMomentumSway()));
        var movement = InHand(new CharacterMovementSway { m_LeftSway = new(Vector3.Right, roll: 15f, speed: 6f) });
        // Turns by the same amount each frame until both sways have settled at the value for that
        // speed.
        for (var frame = 0; frame < 120; frame++)
        {
            m_Player.aimController!.AddYaw(10f);
            m_World.RunFrames();
        }
        Assert.Equal(MathF.Log(1.55f) * 7.5f, amplifier.rotation.Angles.Y, 0.02f);
        Assert.Equal(MathF.Log(1.425f) * 0.75f * 0.25f, momentum.position.X, 0.001f);

        m_World.Hold(2.5f, Key.A); // at 3 m/s, half the limit
        // The turning has stopped, so this sway is gone, while the one that follows movement shows
        // half of its offset and half of its 15 degrees.
        Assert.Equal(0f, momentum.position.X, 0.001f);
        Assert.Equal(0.5f, movement.position.X, 0.02f);
        Assert.Equal(7.5f, movement.rotation.Angles.Z, 0.3f);
    }

    [Theory]
    [InlineData(100f, 250f)]
    [InlineData(1000f, 2000f)]
    public void AnImpactThrowsHimOffTheGroundUpToALimit(float force, float impulse)
    {
        m_Player.Object.Add(new CharacterImpactHandler()).HandlePointImpact(Vector3.Zero, Vector3.Up * force);
        m_World.RunSteps();

        // The impulse is 2.5 times the force, so 1000 would give 2500 but is held at 2000. One
        // physics step of gravity has already been taken off the speed.
        Assert.Equal(impulse / Walker.Mass - 9.8f * Clock.StepTime,
            m_Player.motionController!.characterController.velocity.Y, 0.01f);
    }

    /// <summary>
    /// The item has its own transform handler, so the effect moves the item and leaves the head
    /// alone.
    /// </summary>
    private T InHand<T>(T effect) where T : Component =>
        m_Player.RequireChild("Pitch").AddChild(new("Item", components: [new AdditiveTransformHandler()])).Add(effect);

    /// <summary>
    /// Each element runs one frame before it measures, so calling this also moves the world on by
    /// that many seconds. The time must cover at least one frame, since Max throws on an empty
    /// sequence.
    /// </summary>
    private float Largest(Func<float> measure, float seconds) => Enumerable.Range(0, (int)(seconds / m_World.FrameTime)).Max(_ =>
    {
        m_World.RunFrames();
        return measure();
    });
}
