/*
 * Deals with contacts in both directions: bodies that strike the character knock it through
 * AddForce, and what the capsule runs into is pushed away. Push handles another character first
 * and a movable body otherwise, through the caller's handler if one is set. Knocks and pushes
 * share m_HitRigidbodies, so a body listed by one is passed over by the other. ReportHit
 * separately tells this controller's handlers, then those on the collider that was hit, then the
 * event.
 */
using static Vantrel.Shooter.TolvCharacterControllerDelegates;

namespace Vantrel.Shooter;

// Pushing what is in the way, being knocked back, and telling others of contacts.
public sealed partial class TolvCharacterController
{
    private const int k_MaxRigidbodyHits = 8;
    private const float k_MinRigidbodyKnockMass = 5f;
    /// <summary>
    /// A scratch list shared by all controllers: ReportHit fills it and empties it again before
    /// raising the event.
    /// </summary>
    private static readonly List<ITolvCharacterControllerHitHandler> s_TargetHitHandlers = new(4);

    internal bool m_PushRigidbodies = true;
    internal float m_RigidbodyPush = 20f; // the acceleration of a light body
    internal float m_LowRigidbodyPushMass = 10f; // from here the push fades ...
    internal float m_MaxRigidbodyPushMass = 200f; // ... to nothing here
    internal bool m_PushedByCharacters = true;
    internal bool m_PushCharacters = true;
    internal float m_CharacterPush = 2.5f; // the acceleration of a character that is not heavier

    private readonly List<ITolvCharacterControllerHitHandler> m_EventHandlers = [];
    private readonly List<Body> m_HitRigidbodies = new(k_MaxRigidbodyHits); // those dealt with in this step

    public event OnCharacterControllerHit? onControllerHit;

    public bool pushRigidbodies { get => m_PushRigidbodies; set => m_PushRigidbodies = value; }
    public bool pushCharacters { get => m_PushCharacters; set => m_PushCharacters = value; }
    public bool pushedByCharacters { get => m_PushedByCharacters; set => m_PushedByCharacters = value; }
    public OnHitCharacter? characterCollisionHandler { get; set; }
    public OnHitRigidbody? rigidbodyCollisionHandler { get; set; }

    /// <summary>
    /// The force goes through AddForce's default mode, which scales it by step time over mass. A
    /// body of mass 10 at speed 4 gives 40; with a step of 0.02 and a character of mass 80, that
    /// adds 0.01 to the velocity.
    /// </summary>
    protected override void OnCollisionBegan(in Collision collision)
    {
        if (collision.Body is { } body && AddRigidbodyHit(body) && body.Mass >= k_MinRigidbodyKnockMass)
            AddForce(collision.Normal * (body.Mass * collision.RelativeVelocity.Length()));
    }

    private void Push(Hit hit, TolvCharacterCollisionFlags side)
    {
        // A handler replaces the default completely, its mass limits included. AddRigidbodyHit
        // stands last in the body test because it records the body: kinematic bodies, or any while
        // pushing is off, must not use up a place.
        if (m_PushCharacters && hit.Collider.Get<ITolvCharacterController>() is { } other)
        {
            if (characterCollisionHandler != null)
                characterCollisionHandler(other, hit.Normal, side);
            else
                DefaultCharacterCollisionHandler(other, hit.Normal);
        }
        else if (m_PushRigidbodies && hit.Body is { IsKinematic: false } body && AddRigidbodyHit(body))
        {
            if (rigidbodyCollisionHandler != null)
                rigidbodyCollisionHandler(body, hit.Point, hit.Normal, side);
            else
                DefaultRigidbodyCollisionHandler(body, hit.Point, hit.Normal);
        }
    }

    /// <summary>
    /// Multiplying by the other's mass cancels the division in AddForce, so light and heavy
    /// characters gain the same speed: 2.5 * 0.02 = 0.05 for a step of 0.02. Equal mass still
    /// counts as pushable.
    /// </summary>
    private void DefaultCharacterCollisionHandler(ITolvCharacterController other, Vector3 normal)
    {
        if (other.pushedByCharacters && other.mass <= mass)
            other.AddForce(-normal * (m_CharacterPush * other.mass));
    }

    private void DefaultRigidbodyCollisionHandler(Body body, Vector3 point, Vector3 normal)
    {
        if (body.Mass > m_MaxRigidbodyPushMass)
            return;
        // The push is an acceleration, so it is multiplied by the mass to become a force. Where
        // the ramp gives 0.5, a body of mass 100 gets 20 * 0.5 * 100 = 1000.
        var push = m_RigidbodyPush * (1f - MotionMaths.Ramp(m_LowRigidbodyPushMass, m_MaxRigidbodyPushMass, body.Mass));
        body.AddForceAt(-normal * (push * body.Mass), point);
    }

    /// <summary>
    /// False means leave the body alone: it was dealt with already, or eight others fill the list.
    /// </summary>
    private bool AddRigidbodyHit(Body body)
    {
        if (m_HitRigidbodies.Count == k_MaxRigidbodyHits || m_HitRigidbodies.Contains(body))
            return false;
        m_HitRigidbodies.Add(body);
        return true;
    }

    private void ReportHit(Hit hit, TolvCharacterCollisionFlags side, Vector3 direction)
    {
        var report = new TolvCharacterControllerHit(this, side, hit.Collider, hit.Body, hit.Transform,
            hit.Point, hit.Normal, direction);
        Tell(m_EventHandlers, report);
        Tell(hit.Collider.GetAll(s_TargetHitHandlers), report);
        s_TargetHitHandlers.Clear();
        onControllerHit?.Invoke(report);
    }

    /// <summary>
    /// Handlers must not add to or remove from the list being walked, since foreach over a List
    /// throws once it has changed.
    /// </summary>
    private static void Tell(List<ITolvCharacterControllerHitHandler> handlers, TolvCharacterControllerHit hit)
    {
        foreach (var handler in handlers)
        {
            if (handler.Exists() && handler.Enabled)
                handler.OnTolvCharacterControllerHit(hit);
        }
    }
}
