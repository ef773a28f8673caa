/*
 * Covers the settings from the stored preference to its effect on sound, window and input. Values
 * go in either through the FpsSettings properties, to test what is written, or straight into
 * Preferences, to test how a bad stored value is read. Sound tests run 0.2 seconds before they
 * rely on the audio manager listening. Each test works in its own TestWorld, and one restarts it
 * to show what survives the program.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class SettingsTests
{
    /// <summary>
    /// Decibels are 20 * log10 of the volume: 0.5 gives -6.02 and 0.001 gives -60. Below 0.001 the
    /// level drops to a floor of -80, which also spares the logarithm of 0.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 1f, 0f)]
    [InlineData(0.5f, 0.5f, -6.02f)]
    [InlineData(0.001f, 0.001f, -60f)]
    [InlineData(0.0009f, 0.0009f, -80f)]
    [InlineData(-0.2f, 0f, -80f)]
    public void VolumesAreClampedAndReachTheMixerInDecibels(float set, float stored, float decibels)
    {
        using var world = new TestWorld();
        ShooterStartUp.Run();
        // Volumes must reach the mixer even while game time stands still.
        TolvaneTimeScale.FreezeTime();

        FpsSettings.audio.musicVolume = set; // before the manager listens
        world.Run(0.2f);
        // Set after the wait, this volume takes the other route, as a change the manager hears and
        // not as a value it reads when it begins.
        FpsSettings.audio.effectsVolume = set;

        Assert.Equal(stored, Preferences.GetFloat("as.musicVolume", -1f));
        Assert.Equal(decibels, Audio.GetDecibels(SoundGroup.Music), 0.01f);
        Assert.Equal(decibels, Audio.GetDecibels(SoundGroup.Effects), 0.01f);
        Assert.Equal(0f, Audio.GetDecibels(SoundGroup.Master));
    }

    /// <summary>
    /// Three sounds share two sources, so the third moves the first source on and the positions
    /// read 3 and 2. Ambience has no source and plays nothing, which leaves the count at 3. With no
    /// mixer, a master volume of 0 has no effect on the level.
    /// </summary>
    [Fact]
    public void SoundsTakeTurnsOnTheirSourcesAlsoWithoutAMixer()
    {
        using var world = new TestWorld();
        ShooterResources.Replace("FpsManager_Audio",
            () => new TolvaneAudioManager { m_NumSpatialEffectSources = 2, m_NumAmbienceOneShotSources = 0 });
        TolvaneAudioManager.LoadAudioManager();
        world.Run(0.2f);
        FpsSettings.audio.masterVolume = 0f;
        var clip = SoundClip.Load("mission/sounds/impact-wood-1");

        for (var x = 1f; x <= 3f; x++)
            TolvaneAudioManager.PlayEffectAudioAtPosition(clip, new(x, 0f, 0f));
        TolvaneAudioManager.PlayAmbienceAudioAtPosition(clip, Vector3.Zero);

        Assert.Equal([3f, 2f], Scenes.FindAll<SoundSource>([]).Select(source => source.Transform.Position.X));
        Assert.Equal((3, 0f), (world.Sounds.Count, Audio.GetDecibels(SoundGroup.Master)));
    }

    /// <summary>
    /// Profiles run from 0 to 2, and a stored number outside that range moves to the nearer end.
    /// </summary>
    [Theory]
    [InlineData(7, 2)]
    [InlineData(1, 1)]
    [InlineData(-1, 0)]
    public void TheGamepadProfileIsOneThatExists(int stored, int read)
    {
        using var world = new TestWorld();
        ShooterStartUp.Run();
        Preferences.SetInt("gpad.profile", stored);

        Assert.Equal(read, FpsSettings.gamepad.profile);
    }

    /// <summary>
    /// The values bypass the setters, so the getters have to repair them. Volumes and head bob
    /// clamp finite values to 0 and 1, but a field of view out of range returns to its default of
    /// 50.625. Anything not finite gives the default too: negative infinity for the music volume
    /// reads 1, not the lower limit 0.
    /// </summary>
    [Theory]
    [InlineData("gs.verticalFoV", 0f, 50.625f)]
    [InlineData("gs.verticalFoV", 200f, 50.625f)]
    [InlineData("gs.verticalFoV", float.NaN, 50.625f)]
    [InlineData("gs.verticalFoV", 120f, 120f)]
    [InlineData("as.masterVolume", 80f, 1f)]
    [InlineData("as.masterVolume", -1f, 0f)]
    [InlineData("as.musicVolume", float.NegativeInfinity, 1f)]
    [InlineData("ps.headBob", 1000f, 1f)]
    [InlineData("ps.headBob", float.NaN, 0.75f)]
    [InlineData("is.horizontalSensitivity", float.NaN, 0.5f)]
    [InlineData("gpad.analogSensitivityV", float.PositiveInfinity, 0.75f)]
    public void AStoredDecimalThatMakesNoSenseIsPutRight(string key, float stored, float read)
    {
        using var world = new TestWorld();
        ShooterStartUp.Run();
        Preferences.SetFloat(key, stored);

        // The last arm catches the analog sensitivity key; a new row with another key needs an arm
        // of its own.
        Assert.Equal(read, key switch
        {
            "gs.verticalFoV" => FpsSettings.graphics.verticalFoV,
            "as.masterVolume" => FpsSettings.audio.masterVolume,
            "as.musicVolume" => FpsSettings.audio.musicVolume,
            "ps.headBob" => FpsSettings.gameplay.headBob,
            "is.horizontalSensitivity" => FpsSettings.input.horizontalMouseSensitivity,
            _ => FpsSettings.gamepad.verticalAnalogSensitivity,
        });
    }

    /// <summary>
    /// Save comes before the kill, so the stored values are there for the next start. The Boot
    /// scene asks for 60 frames a second while it is built, and the stored cap of 144 must win over
    /// it.
    /// </summary>
    [Fact]
    public void TheWindowHasTheStoredGraphicsAtTheNextStart()
    {
        var first = new TestWorld();
        ShooterStartUp.Run();
        var graphics = FpsSettings.graphics;
        (graphics.resolution, graphics.quality, graphics.vSync, graphics.frameRateCap) = (new(1280, 720, 0), 2, 0, 144);
        FpsSettings.Save();

        using var world = first.KillAndRestart();
        Scenes.Define(new("Boot", () =>
        {
            Clock.TargetFrameRate = 60;
            return [];
        }));
        world.Load("Boot");

        Assert.Equal((1280, 720, false), (Device.Width, Device.Height, Device.FullScreen));
        Assert.Equal((2, 0, 144), (Quality.Level, Device.VSyncInterval, Clock.TargetFrameRate));
    }

    /// <summary>
    /// A colour is stored as separate components, and the red one decides whether there is a colour
    /// at all. The other three are still stored here, yet the default white is returned.
    /// </summary>
    [Fact]
    public void AColourWithoutItsRedCountsAsNotStored()
    {
        using var world = new TestWorld();
        var color = new Color(0.1f, 0.2f, 0.3f, 0.4f);

        FpsSettings.gameplay.crosshairColor = color;
        Assert.Equal(color, FpsSettings.gameplay.crosshairColor);
        Preferences.Remove("ps.crosshairColor.r");
        Assert.Equal(Color.White, FpsSettings.gameplay.crosshairColor);
    }

    /// <summary>
    /// An array is kept as a count and one key per component, such as "k.1.x". Writing one element
    /// over three must remove the keys of the other two, and writing null removes the count and the
    /// rest.
    /// </summary>
    [Fact]
    public void AShorterArrayLeavesNothingOfTheLongerOne()
    {
        using var world = new TestWorld();

        SettingsStore.SetVector2Array("k", [new(1f), new(2f), new(3f)]);
        SettingsStore.SetVector2Array("k", [new(4f, 5f)]);
        Assert.Equal([new(4f, 5f)], SettingsStore.GetVector2Array("k", null)!);
        Assert.False(Preferences.Has("k.1.x") || Preferences.Has("k.2.y"));

        SettingsStore.SetVector2Array("k", null);
        Assert.False(Preferences.Has("k.count") || Preferences.Has("k.0.y"));
    }

    /// <summary>
    /// A negative count falls back in silence, whereas 65,537 is also logged as an error. The
    /// fallback comes back as the same instance, not as a copy.
    /// </summary>
    [Theory]
    [InlineData(-7, 0)]
    [InlineData(65_537, 1)]
    public void AnAbsurdArrayCountGivesTheDefault(int count, int errors)
    {
        using var world = new TestWorld();
        Preferences.SetInt("k.count", count);
        int[] fallback = [1];

        Assert.Same(fallback, SettingsStore.GetIntArray("k", fallback));
        Assert.Equal(errors, world.TakeErrors().Length);
    }
}
