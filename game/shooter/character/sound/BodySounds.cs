/*
 * Builds the tables that pair surfaces, or kinds of cry, with clips, volumes and spacing. Dry
 * footsteps vary by floor through s_Floors and Steps, while the other body sounds go through
 * OnEveryFloor with one set of clips. Each property builds its table anew on every read, so a
 * caller that needs one often should keep it.
 */
using static Vantrel.Shooter.FpsSurfaceMaterial;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Shooter;

/// <summary>What the player's own body sounds like.</summary>
public static class BodySounds
{
    /// <summary>
    /// Each floor needs this many walk takes and as many run takes, and wading needs them too.
    /// </summary>
    private const int k_StepTakes = 4;

    /// <summary>
    /// A row's name becomes part of the clip name: running on Grass asks for step-carpet-run. A
    /// material in no row gets no entry, and one in two rows would keep the later.
    /// </summary>
    private static readonly (string Sound, byte[] Materials)[] s_Floors =
    [
        ("stone",  [Default]),
        ("carpet", [Dirt, Grass, Flesh]),
        ("wood",   [Wood, Plastic]),
        ("metal",  [MetalSolid, MetalHollowLight, MetalHollowHeavy, Treadplate, TinCan, PaintTin]),
    ];

    public static SurfaceAudioData Walking => Steps("walk", volume: 1f);

    public static SurfaceAudioData Running => Steps("run", volume: 1f);

    public static SurfaceAudioData Creeping => Steps("walk", volume: 0.45f);

    public static SurfaceAudioData Wading => OnEveryFloor("step-water-walk", k_StepTakes);

    public static SurfaceAudioData Jumps => OnEveryFloor("jump", 3);

    public static SurfaceAudioData SoftLandings => OnEveryFloor("land-soft", 2);

    public static SurfaceAudioData HardLandings => OnEveryFloor("land-hard", 2);

    public static SurfaceAudioData Dashes => OnEveryFloor("dash", 2);
    public static SurfaceAudioData Boosts => OnEveryFloor("boost-pad");
    public static SurfaceAudioData Mantles => OnEveryFloor("mantle", 2);
    public static SurfaceAudioData Rungs => OnEveryFloor("ladder-step", 4);
    public static SurfaceAudioData Sliding => OnEveryFloor("slide");

    public static SurfaceAudioData Splashes => OnEveryFloor("splash", 2);
    public static SurfaceAudioData LeavingWater => OnEveryFloor("water-leave");
    public static SurfaceAudioData Strokes => OnEveryFloor("swim-stroke", 3);
    public static SurfaceAudioData StrokesUnderWater => OnEveryFloor("swim-under", 3);

    /// <summary>
    /// Oof and Pain share clips but are separate kinds, so each has its own spacing: the default
    /// 0.25 seconds for Oof, 0.8 for Pain.
    /// </summary>
    public static FpsCharacterAudioData Voice => new()
    {
        [FpsCharacterAudio.Oof] = new(Takes("pain", 4), volume: 0.6f),
        [FpsCharacterAudio.Pain] = new(Takes("pain", 4), minSpacing: 0.8f), // one cry for a burst, not one for each shot
        [FpsCharacterAudio.Collapse] = new(Takes("collapse", 2)),
        [FpsCharacterAudio.BoneBreak] = new(Takes("land-hard", 2)),
        [FpsCharacterAudio.Negative] = new([Clip("keypad-error")], volume: 0.5f),
    };

    /// <summary>
    /// Only Default is filled; what other materials sound like rests on how SurfaceAudioData looks
    /// up a missing entry.
    /// </summary>
    private static SurfaceAudioData OnEveryFloor(string sound) => new() { [Default] = new(1f, Clip(sound)) };

    private static SurfaceAudioData OnEveryFloor(string sound, int takes) => new() { [Default] = new(1f, Takes(sound, takes)) };

    private static SurfaceAudioData Steps(string pace, float volume)
    {
        var steps = new SurfaceAudioData();
        foreach (var (sound, materials) in s_Floors)
        {
            var clips = Takes($"step-{sound}-{pace}", k_StepTakes);
            Array.ForEach(materials, material => steps[material] = new(volume, clips));
        }

        return steps;
    }
}
