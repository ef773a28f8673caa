/*
 * Turns the position that a derived state names into the displacement for one step, without going
 * through a velocity. Update asks NextPosition once and moveVector hands out the result, while
 * entry and exit frame the stay by switching collisions off and putting them back.
 */
namespace Vantrel.Shooter;

/// <summary>A state that says where the character is to be after each step, and may take it there through walls.</summary>
public abstract class CarriedState : MotionGraphState
{
    protected static readonly TolvSerializationKey k_LerpKey = new("lerp");

    private static readonly TolvSerializationKey k_CollisionsKey = new("collisions");

    internal bool m_DisableCollisions = true;

    private Vector3 m_OutMove;
    private bool m_CollisionsEnabled = true; // before the entry

    public override bool applyGravity => false;

    public override bool applyGroundingForce => false;

    public override Vector3 moveVector => m_OutMove;

    public override void OnEnter()
    {
        base.OnEnter();
        // The right side is read in full before anything is assigned, so the old setting is stored
        // before it is overwritten.
        if (m_DisableCollisions)
            (m_CollisionsEnabled, characterController.collisionsEnabled) = (characterController.collisionsEnabled, false);
    }

    public override void Update()
    {
        base.Update();
        // The subtraction binds tighter than the fallback: no position makes the difference null,
        // and the move becomes zero.
        m_OutMove = NextPosition() - controller.localTransform.Position ?? Vector3.Zero;
    }

    public override void OnExit()
    {
        base.OnExit();
        m_OutMove = Vector3.Zero;
        if (m_DisableCollisions)
            characterController.collisionsEnabled = m_CollisionsEnabled;
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        // After loading, the exit still needs the setting from before the entry, which the
        // character's current one no longer shows.
        writer.WriteValue(k_CollisionsKey, m_CollisionsEnabled);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_CollisionsKey, ref m_CollisionsEnabled);
    }

    /// <summary>None leaves the character where it is.</summary>
    protected abstract Vector3? NextPosition();
}
