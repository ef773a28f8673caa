namespace Vantrel.Shooter;

/// <summary>A ladder that a character takes hold of, and lets go of, by using it.</summary>
public class InteractiveLadder : InteractiveObject, ILadder
{
    internal Collider? m_RoughCollider;
    internal string m_PropertyKey = "ladder";
    internal Vector3 m_Top;
    internal float m_Spacing = 0.25f;
    internal float m_Length = 4f;
    internal float m_Width = 1f;

    public Transform localTransform => Transform;
    public Collider? boxCollider => m_RoughCollider;
    public Vector3 top => m_Top;
    public float spacing => m_Spacing;
    public float length => m_Length;
    public float width => m_Width;

    /// <summary>A ladder that cannot be used is still solid.</summary>
    protected override Collider? UseCollider => null;

    public override void Interact(ICharacter character)
    {
        base.Interact(character);
        if (character.motionController is not { } motion
            || motion.motionGraph.GetTransformProperty(m_PropertyKey) is not { } held)
            return;
        if (held.value == Transform)
            held.value = null;
        else if (!IsBlocked(motion))
            held.value = Transform;
    }

    /// <summary>Lets a derived ladder refuse a climber.</summary>
    protected virtual bool IsBlocked(IMotionController controller) => false;
}
