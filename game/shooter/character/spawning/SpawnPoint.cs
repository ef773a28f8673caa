/*
 * Keeps one place on SpawnManager's shared list, tells whether it is free, and puts a character
 * there. SpawnManager picks a point, asking CanSpawnCharacter unless forced, and then calls
 * SpawnCharacter with force, so that the test is not repeated. A spawn starts the cooldown, and
 * disabling the point clears it. The point leaves the list when it is disabled or destroyed.
 */
namespace Vantrel.Shooter;

/// <summary>A place where a character comes into the world, when nothing stands there.</summary>
public class SpawnPoint : Component
{
    private const float k_Tolerance = 0.005f; // the floor and the walls that it touches do not block it

    internal bool m_RegisterOnAwake = true;
    internal float m_ReuseDelay;
    internal OverlapTest m_OverlapTest;
    internal float m_BoundsHeight = 2.5f;
    internal float m_BoundsHorizontal = 1.2f;
    internal bool m_ReorientGravity; // the character's down becomes this point's
    internal readonly WiredEvent m_OnSpawn = new();

    private float m_ReusableAt = float.NegativeInfinity;

    public event Action onSpawn { add => m_OnSpawn.Add(value); remove => m_OnSpawn.Remove(value); }

    public enum OverlapTest
    {
        Box,
        Capsule,
        None,
    }

    public Transform spawnTransform => Transform;
    public Vector3 up => m_ReorientGravity ? Transform.Up : Vector3.Up;
    public Quaternion rotation => Transform.Rotation;
    public bool cooldownActive => Clock.Time < m_ReusableAt;
    public bool registered => SpawnManager.spawnPoints.Contains(this);

    public void Register()
    {
        // AddSpawnPoint appends without looking for duplicates, and both OnCreated and OnEnabled
        // lead here, so this check keeps the point from being listed twice. A point that is
        // enabled again goes to the end of the list, which shifts the places that SpawnManager
        // counts by.
        if (!registered)
            SpawnManager.AddSpawnPoint(this);
    }

    public void Unregister() => SpawnManager.RemoveSpawnPoint(this);

    public virtual bool CanSpawnCharacter()
    {
        var (feet, radius, blockers) = (Transform.Position, m_BoundsHorizontal / 2f, PhysicsFilter.Masks.SpawnBlockers);
        var halfSize = new Vector3(radius, m_BoundsHeight / 2f, radius);
        // The cooldown holds even where the overlap test is None. With the default size the box
        // reaches from 0.005 to 2.495 above the feet, and the capsule spans the same height with
        // its end centres at 0.6 and 1.9.
        return !cooldownActive && m_OverlapTest switch
        {
            OverlapTest.Box => !Physics.AnyInBox(
                feet + up * halfSize.Y, halfSize - new Vector3(k_Tolerance), rotation, blockers, TriggerMode.Never),
            OverlapTest.Capsule => !Physics.AnyInCapsule(
                feet + up * radius, feet + up * (m_BoundsHeight - radius), radius - k_Tolerance, blockers, TriggerMode.Never),
            _ => true,
        };
    }

    public virtual ICharacter? SpawnCharacter(ICharacter prototype, IController player, bool force, TolvSerializedScene? scene)
    {
        if (!(force || CanSpawnCharacter()) || CreateCharacterFromPrototype(prototype, scene) is not { } character)
            return null;

        // Gravity is turned from the direction that the new character brings along, so a point
        // rolled by 180 degrees makes a downward pull point upward.
        if (m_ReorientGravity && character.Get<ITolvCharacterController>()?.characterGravity is { } gravity)
        {
            gravity.gravity = rotation * gravity.gravity;
            if (!gravity.orientUpWithGravity)
                gravity.up = rotation * Vector3.Up;
        }
        // The controller is set before the event, so listeners find the character already owned.
        character.controller = player;
        m_OnSpawn.Raise();
        m_ReusableAt = Clock.Time + m_ReuseDelay;
        return character;
    }

    /// <summary>A copy that stands on this point before any of its hooks runs.</summary>
    protected virtual ICharacter? CreateCharacterFromPrototype(ICharacter prototype, TolvSerializedScene? scene) =>
        prototype is not Component component ? null
        : scene.Exists() ? scene.InstantiatePrefab(component, Transform.Position, rotation).Get<ICharacter>()
        : component.Object.Spawn(Transform.Position, rotation).Get<ICharacter>();

    protected override void OnCreated() => RegisterIfWanted();

    protected override void OnEnabled() => RegisterIfWanted();

    protected override void OnDisabled()
    {
        Unregister();
        m_ReusableAt = float.NegativeInfinity;
    }

    protected override void OnDestroyed() => Unregister();

    private void RegisterIfWanted()
    {
        if (m_RegisterOnAwake)
            Register();
    }
}
