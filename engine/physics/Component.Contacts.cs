namespace Vantrel.Engine;

// The contact hooks run after a step's simulation, on the objects of both colliders and of their bodies, also for a component
// that is disabled. Triggers report where at least one of the two colliders has a body, kinematic or not.
public abstract partial class Component
{
    protected virtual void OnTriggerEntered(Collider other) { }

    /// <summary>After every step but the one of entering.</summary>
    protected virtual void OnTriggerStayed(Collider other) { }

    /// <summary>
    /// Also when either collider has been switched off or destroyed inside; a destroyed one still finds its components.
    /// </summary>
    protected virtual void OnTriggerLeft(Collider other) { }

    /// <summary>Once for a pair of bodies, of which at least one is dynamic, until they have parted again.</summary>
    protected virtual void OnCollisionBegan(in Collision collision) { }

    internal void Hear(ContactNews news, in Collision contact)
    {
        if (!IsCreated || IsDestroyed || !(Object.IsActiveInScene || news == ContactNews.Left))
            return;
        try
        {
            switch (news)
            {
                case ContactNews.Entered: OnTriggerEntered(contact.Collider); break;
                case ContactNews.Stayed: OnTriggerStayed(contact.Collider); break;
                case ContactNews.Left: OnTriggerLeft(contact.Collider); break;
                case ContactNews.Collided: OnCollisionBegan(contact); break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }
}
