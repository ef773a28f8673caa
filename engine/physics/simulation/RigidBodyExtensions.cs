using Jitter2.Dynamics;

namespace Vantrel.Engine;

/// <summary>What colliders and bodies both do to the solver's bodies.</summary>
internal static class RigidBodyExtensions
{
    /// <summary>Sets a pose with one update of the tree, and with none if it is the present one.</summary>
    public static void Teleport(this RigidBody rigid, Vector3 position, Quaternion rotation)
    {
        if (rigid.Position.ToVector() != position)
        {
            rigid.Data.Orientation = rotation.ToJitter();
            rigid.Position = position.ToJitter();
        }
        else if (rigid.Orientation.ToQuaternion() != rotation)
        {
            rigid.Orientation = rotation.ToJitter();
        }
    }

    /// <summary>Sleepers notice no change of a shape or joint by themselves.</summary>
    public static void WakeWithNeighbours(this RigidBody rigid)
    {
        rigid.SetActivationState(true);
        foreach (var contact in rigid.Contacts)
            (contact.Body1 == rigid ? contact.Body2 : contact.Body1).SetActivationState(true);
    }
}
