/*
 * Measures each step how far the local player is from the world's origin and punishes staying
 * outside. The first frame pairs each turret with its firearm and begins to follow changes of the
 * player's character. From then on every step first lets go of a trigger that has been held long
 * enough, then turns the turrets, tests the bounds, tells listeners of a change and runs the timer
 * that leads to a shot.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Guards a square around the world's origin. Whoever leaves it is warned, and then fired at by the nearest turret.
/// </summary>
public sealed class JetpacksMissilesOutOfBounds : Component
{
    /// <summary>
    /// A trigger pressed in one step is let go in the fiftieth step after it, unless another shot
    /// comes first.
    /// </summary>
    private const int k_HeldSteps = 50;

    internal float m_BoundsWidth = 480f;
    internal float m_WarningDuration = 5f;
    internal float m_ShotSpacing = 5f;
    internal Transform[] m_TurretTransforms = []; // each turns its back on the player, and has a firearm on or above it
    internal float m_TurnAngle = 0.5f; // degrees a step

    /// <summary>
    /// Runs parallel to m_TurretTransforms, so an index is good for both; an entry is null where no
    /// firearm was found.
    /// </summary>
    private ModularFirearm?[] m_TurretFirearms = [];
    private Transform? m_CharacterTransform;
    private bool m_OutOfBounds;
    private float m_OutOfBoundsTimer;
    private int m_TriggerCounter;
    private ModularFirearm? m_TriggeredTurret;

    public static event Action<bool>? onIsOutOfBoundsChanged;

    /// <summary>Of two that are equally near, the earlier.</summary>
    public ModularFirearm? GetClosestTurretFirearm()
    {
        // MinBy throws on an empty sequence of value tuples, so having no turrets must be ruled
        // out first.
        if (!m_CharacterTransform.Exists() || m_TurretFirearms.Length == 0)
            return null;
        var player = m_CharacterTransform.Position;
        var closest = m_TurretTransforms.Index().MinBy(turret => Vector3.DistanceSquared(turret.Item.Position, player));
        // The nearest turret decides alone: if it has no firearm the result is null, and the next
        // nearest is not tried.
        return m_TurretFirearms[closest.Index].OrNone();
    }

    protected override void OnFirstFrame()
    {
        m_TurretFirearms = Array.ConvertAll(m_TurretTransforms, turret => turret.GetInParents<ModularFirearm>());
        m_OutOfBoundsTimer = m_WarningDuration; // a player who is loaded outside is warned anew
        FpsSoloCharacter.onLocalPlayerCharacterChange += OnPlayerChanged;
        // The event tells only of later changes, so the character that is already there is taken
        // by hand.
        OnPlayerChanged(FpsSoloCharacter.localPlayerCharacter);
    }

    /// <summary>
    /// The event is static and would otherwise keep calling a destroyed component.
    /// </summary>
    protected override void OnDestroyed() => FpsSoloCharacter.onLocalPlayerCharacterChange -= OnPlayerChanged;

    protected override void OnStep(float dt)
    {
        if (m_TriggeredTurret != null && --m_TriggerCounter <= 0)
            ReleaseTrigger();

        // Without a character the player counts as inside, which ends the warning and refills the
        // timer.
        var isOutside = false;
        if (m_CharacterTransform.OrNone()?.Position is { } player)
        {
            TurnTurrets(player);
            // The larger of the two distances makes the area a square, and height plays no part.
            // With a width of 480, X = 240 is still inside and X = 241 is outside.
            isOutside = MathF.Max(MathF.Abs(player.X), MathF.Abs(player.Z)) > m_BoundsWidth / 2f;
        }
        if (isOutside != m_OutOfBounds)
        {
            m_OutOfBounds = isOutside;
            onIsOutOfBoundsChanged?.Invoke(isOutside);
        }

        // With the default values the first shot comes five seconds after leaving, and another
        // every five seconds. One step inside restores the full warning.
        m_OutOfBoundsTimer = isOutside ? m_OutOfBoundsTimer - dt : m_WarningDuration;
        if (isOutside && m_OutOfBoundsTimer <= 0f)
            Fire();
    }

    private void OnPlayerChanged(FpsSoloCharacter? character) => m_CharacterTransform = character?.Transform;

    private void TurnTurrets(Vector3 player)
    {
        foreach (var turret in m_TurretTransforms)
        {
            // Points from the player to the turret, and is flattened so that turrets turn but do
            // not tilt.
            var away = Quaternion.Looking((turret.Position - player) with { Y = 0f });
            if (!Quaternion.Approximately(turret.Rotation, away))
                turret.Rotation = Quaternion.RotateTowards(turret.Rotation, away, m_TurnAngle);
        }
    }

    private void Fire()
    {
        m_OutOfBoundsTimer = m_ShotSpacing;
        // The old trigger must go first, because the next line overwrites the only reference to
        // it.
        ReleaseTrigger();
        (m_TriggeredTurret, m_TriggerCounter) = (GetClosestTurretFirearm(), k_HeldSteps);
        m_TriggeredTurret?.trigger?.Press();
    }

    private void ReleaseTrigger()
    {
        // The firearm may have been destroyed while its trigger was held; the reference is dropped
        // in either case.
        m_TriggeredTurret.OrNone()?.trigger?.Release();
        m_TriggeredTurret = null;
    }
}
