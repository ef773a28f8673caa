/*
 * Checks which body sounds a character starts, and when, by comparing the names the test world
 * records. Heard strips the take numbers, since the take played is not what matters, and keeps the
 * order of starting. Unarmed supplies a player with a fresh inventory for tests that compare the
 * whole list. Loudest advances the world while it listens, so movement happens during the call and
 * a second call goes on where the first ended.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Shooter.FpsCharacterAudioSource;
using static Vantrel.Shooter.FpsSurfaceMaterial;

namespace Vantrel.Tests;

public sealed class BodySoundTests : IDisposable
{
    private readonly TestWorld m_World = new();

    /// <summary>The sounds that were started, without the numbers of their takes.</summary>
    private string[] Heard => [.. m_World.Sounds.Select(name => name.TrimEnd("-1234".ToCharArray()))];

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// A null material leaves the floor without a surface component, and the step is then reported
    /// as Default and sounds like stone. The stride is the distance in metres between two steps.
    /// </summary>
    [Theory]
    [InlineData(null, Key.None, "step-stone-walk", 2f)]
    [InlineData(Wood, Key.None, "step-wood-walk", 2f)]
    [InlineData(Dirt, Key.LeftControl, "step-carpet-walk", 1.4f)]
    [InlineData(Treadplate, Key.LeftShift, "step-metal-run", 2.6f)]
    public void EachStrideIsHeardByFloorAndPace(byte? material, Key key, string sound, float stride)
    {
        var floor = Ground.Floor();
        if (material is { } surface)
            floor.Object.Add(new SimpleSurface { m_Surface = surface });
        var player = Unarmed();
        List<byte> reported = [];
        player.Require<SurfaceFootstepAudioSystem>().onFootStep += step => reported.Add(step);
        Assert.Equal(0f, Loudest(0.5f));

        // The pace key goes down a moment before W, so that the first step is already taken
        // crouched or sprinting. Without a pace key, W simply goes down earlier.
        InputFeed.KeyDown(key == Key.None ? Key.W : key);
        m_World.Run(0.1f);
        InputFeed.KeyDown(Key.W);
        Assert.InRange(Loudest(4f), 0.01f, 1.5f);

        Assert.Equal([sound], Heard.Distinct());
        Assert.Equal(Enumerable.Repeat(material ?? Default, Heard.Length), reported);
        // Distance walked over stride length gives the expected number of steps. The tolerance
        // allows for the unfinished stride at either end.
        Assert.Equal(player.Transform.Position.Z / stride, Heard.Length, 1.5f);
    }

    [Theory]
    [InlineData(0, "step-stone-walk")]
    [InlineData(1, "step-carpet-walk")]
    [InlineData(3, "step-metal-walk")]
    public void TheTowersFloorsSoundAsTheyLook(int floor, string sound)
    {
        m_World.EnterMission(floor);
        var steps = m_World.Player.Require<SurfaceFootstepAudioSystem>();
        List<string> own = [];
        // Taking the latest sound at the moment of the step leaves out whatever else the mission
        // plays. It relies on the step's sound being started before the event is raised.
        steps.onFootStep += _ => own.Add(Heard[^1]);

        m_World.Hold(1f, Key.W);

        Assert.Equal([sound], own.Distinct());
    }

    [Fact]
    public void JumpsLandingsPainAndDeathAreHeard()
    {
        Ground.Floor();
        var health = Unarmed().healthManager!;

        m_World.Tap(Key.Space);
        m_World.Run(1.2f);
        m_World.MovePlayer(Vector3.Up * 4f);
        m_World.Run(1.2f);
        health.AddDamage(4f);
        m_World.Run(0.1f);
        health.AddDamage(4f); // too soon for another cry
        m_World.Run(1f);
        m_World.KillPlayer();

        // A drop of 4 metres lands hard but does no damage, so it adds no cry. The second pain
        // belongs to the killing blow, not to the damage that came 0.1 s after the first.
        Assert.Equal(["jump", "land-soft", "land-hard", "pain", "pain", "collapse"], Heard);
    }

    [Fact]
    public void OnlyANamedSoundIsHeardFromASourceThatIsOffAndNoneFromAMissingOne()
    {
        var head = m_World.Add(new SoundSource { Enabled = false });
        var handler = m_World.Add(new FpsCharacterAudioHandler { m_AudioData = BodySounds.Voice, m_OneShotSources = [head] });

        handler.PlayClip(MissionSounds.Clip("jump-1"));
        handler.PlayAudio(FpsCharacterAudio.Pain, Feet);
        handler.PlayAudio(FpsCharacterAudio.Undefined);
        handler.StartLoop(MissionSounds.Clip("heartbeat"), Head, volume: 0.5f);
        handler.PlayAudio(FpsCharacterAudio.Pain);

        Assert.Equal(["pain"], Heard);
        // The loop never started, so its volume reads 1 and not the 0.5 that was asked for.
        Assert.Equal(1f, handler.GetLoopVolume(Head));
    }

    [Fact]
    public void AnAnimationEventPlaysItsClipsInTurn()
    {
        var bolts = new AnimationEventAudioPlayer.AudioClipSet
        {
            key = "Bolt",
            clips = [null, .. MissionSounds.Takes("bolt", 2)],
        };
        var source = m_World.Add(new SoundSource());
        var player = m_World.Add(new AnimationEventAudioPlayer { m_AudioSource = source, m_ClipSets = [bolts] });

        Array.ForEach(["Bolt", "Bolt", "bolt", "Bolt"], player.PlayClip);

        // The null clip is skipped and the turn wraps after bolt-2. Keys are case-sensitive: the
        // unknown "bolt" logs a line and does not use up a turn, or the last clip would be bolt-2.
        Assert.Equal(["bolt-1", "bolt-2", "bolt-1"], m_World.Sounds);
        Assert.Contains(m_World.Logged, line => line.Contains("Audio clip set key not found: bolt"));
    }

    private FpsSoloCharacter Unarmed() => m_World.SpawnPlayer(template: PlayerTemplate.Build(new FpsInventoryQuickSwitch()));

    private float Loudest(float seconds) => m_World.Listen(seconds).Max(sample => sample.Length());
}
