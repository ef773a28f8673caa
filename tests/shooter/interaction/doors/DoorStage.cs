/*
 * Gives the door tests their common ground: a world with a floor, door templates, key rings, a
 * player with items and a filtered record of sounds. Template and Ring build objects outside the
 * world, and Put brings them in and runs a frame so that they have started before a test acts.
 * Heard empties the record on reading, so a second read tells of later sounds alone.
 */
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>A floor on which the Facility's doors stand at the origin, one at a time.</summary>
public abstract class DoorStage : IDisposable
{
    protected DoorStage()
    {
        ShooterStartUp.Run();
        Ground.Floor();
    }

    protected TestWorld World { get; } = new();

    /// <summary>The sounds since this was last asked, but for the player's own.</summary>
    protected string Heard
    {
        get
        {
            // Cuts the path and a trailing variant number, so a name ending in "/door-open-2" is
            // heard as "door-open".
            var heard = World.Sounds.Select(sound => sound.Split('/')[^1].TrimEnd("-123".ToCharArray()))
                .Where(sound => !sound.StartsWith("step") && !sound.StartsWith("weapon") && !sound.StartsWith("land")).ToArray();
            World.Sounds.Clear();
            return string.Join(' ', heard);
        }
    }

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static DoorBase Template(string kind) => (kind switch
    {
        "hinged" => FacilityDoors.Hinged(new InteractiveObject(), out _),
        "physical" => FacilityDoors.Physical("Door"),
        _ => FacilityDoors.Sliding(new DoorTrigger(), out _),
    }).Require<DoorBase>();

    protected static KeyRing Ring(params string[] keys) => new SceneObject("Ring").Add(new KeyRing { m_StartingKeys = keys });

    protected T Put<T>(T thing) where T : Component
    {
        // Adds the root, since the component asked for may sit on a child of its template.
        World.Add(thing.Transform.Root.Object);
        World.RunFrames();
        return thing;
    }

    protected FpsSoloCharacter Carrying(params FpsInventoryItemBase[] items)
    {
        var player = World.SpawnPlayer(Vector3.Back * 5f);
        Array.ForEach(items, item => player.inventory!.AddItemFromPrefab(item.Object));
        // Drops whatever spawning and picking up items sounded, so that later checks hear the door
        // and its lock.
        World.Sounds.Clear();
        return player;
    }
}
