/*
 * Offers itself to the motion graph of a character that enters its trigger zone, by storing its
 * Transform under m_PropertyKey, and withdraws when the character leaves. It also answers the
 * ILadder measurements from its own fields.
 */
namespace Vantrel.Shooter;

/// <summary>A ladder that a character takes hold of by touching it.</summary>
public sealed class ContactLadder : Component, ILadder
{
    internal CharacterTriggerZone? m_TriggerZone;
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

    /// <summary>
    /// An assigned zone is kept; the children are searched only when there is none.
    /// </summary>
    protected override void Validate() => m_TriggerZone ??= GetInChildren<CharacterTriggerZone>();

    protected override void OnCreated()
    {
        m_TriggerZone?.onTriggerEnter += AttachToLadder;
        m_TriggerZone?.onTriggerExit += DetachFromLadder;
    }

    /// <summary>
    /// Removes the same two handlers that OnCreated added, so the zone does not go on calling a
    /// destroyed ladder.
    /// </summary>
    protected override void OnDestroyed()
    {
        m_TriggerZone?.onTriggerEnter -= AttachToLadder;
        m_TriggerZone?.onTriggerExit -= DetachFromLadder;
    }

    /// <summary>
    /// Replaces whatever ladder the parameter held, which is why detaching first checks who holds
    /// it.
    /// </summary>
    private void AttachToLadder(ICharacter character) =>
        character.motionController?.motionGraph.SetTransform(m_PropertyKey, Transform);

    // A character that has stepped over to the next ladder stays on that.
    private void DetachFromLadder(ICharacter character)
    {
        if (character.motionController?.motionGraph.GetTransformProperty(m_PropertyKey) is { } held && held.value == Transform)
            held.value = null;
    }
}
