using Jitter2.Dynamics;

namespace Vantrel.Engine;

/// <summary>What colliders and bodies both do to the solver's bodies.</summary>
internal static class RigidBodyExtensions
{
    /// <summary>Sets a pose with at most one update of the tree.</summary>
    public static void Teleport(this RigidBody rigid, Vector3 position, Quaternion rotation)
    {
        if (rigid.Position.ToVector() == position && rigid.Orientation.ToQuaternion() == rotation)
            return;
        (rigid.Data.Position, rigid.Data.Orientation) = (position.ToJitter(), rotation.ToJitter());
        if (!MovesUnnoticed(rigid))
            rigid.Position = position.ToJitter(); // the setter tells the tree, drops the contacts and wakes whom it concerns
    }

    /// <summary>Sleepers notice no change of a shape or joint by themselves.</summary>
    public static void WakeWithNeighbours(this RigidBody rigid)
    {
        rigid.SetActivationState(true);
        foreach (var contact in rigid.Contacts)
            (contact.Body1 == rigid ? contact.Body2 : contact.Body1).SetActivationState(true);
    }

    private static bool MovesUnnoticed(RigidBody rigid)
    {
        foreach (var shape in rigid.Shapes)
        {
            if (shape is not ConvexPiece { IsWithinPlay: true })
                return false;
        }

        return rigid.MotionType != MotionType.Dynamic && rigid.Constraints.Count == 0;
    }
}
