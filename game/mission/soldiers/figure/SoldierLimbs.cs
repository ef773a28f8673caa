using Vantrel.Shooter;

namespace Vantrel.Mission;

/// <summary>The capsules on a soldier's bones: what bullets hit while he lives, and his ragdoll afterwards.</summary>
internal static class SoldierLimbs
{
    // In metres from the bone's joint at rest. A name that ends in "_" is a pair; these are the right ones.
    // Parents come first.
    private static readonly Limb[] s_Limbs =
    [
        //  bone          hangs on      from                      to                          radius kg  joint, in degrees
        new("hips",       null,         new(0, -.05f, 0),         new(0, .08f, 0),            .150f, 12),
        new("spine",      "hips",       new(0, .02f, .008f),      new(0, .12f, .008f),        .150f, 10, Ball: (25, 25)),
        new("chest",      "spine",      new(-.06f, .08f, .012f),  new(.06f, .08f, .012f),     .160f, 12, Ball: (25, 30)),
        new("head",       "chest",      new(0, .1f, .015f),       new(0, .18f, .015f),        .115f, 5,  Ball: (35, 50)),
        new("upper_arm_", "chest",      default,                  new(.12f, -.258f, -.005f),  .062f, 3,  Ball: (100, 70)),
        new("lower_arm_", "upper_arm_", default,                  new(.14f, -.3f, .008f),     .050f, 2,  Hinge: (-140, 0)),
        new("thigh_",     "hips",       default,                  new(.007f, -.43f, .012f),   .090f, 8,  Ball: (55, 20)),
        new("shin_",      "thigh_",     default,                  new(.006f, -.415f, -.032f), .068f, 4,  Hinge: (0, 125)),
        new("foot_",      "shin_",      new(.002f, -.04f, -.03f), new(.006f, -.05f, .16f),    .045f, 2,  Hinge: (-30, 40)),
    ];

    /// <summary>Adds them to a figure that still stands in its rest pose.</summary>
    public static void AddTo(SceneObject figure)
    {
        foreach (var limb in s_Limbs)
        {
            foreach (var side in limb.Bone.EndsWith('_') ? (string[])["r", "l"] : [""])
                Add(figure, limb, side);
        }
    }

    private static void Add(SceneObject figure, Limb limb, string side)
    {
        var mirror = new Vector3(side == "l" ? -1f : 1f, 1f, 1f);
        var along = (limb.To - limb.From) * mirror;
        var stiffness = limb.Bone == "head" ? 25f : 3f; // or the helmet would roll to and fro for ever
        var bone = figure.RequireChild(limb.Bone + side).With(
            new CapsuleCollider
            {
                Center = (limb.From + limb.To) / 2f * mirror,
                Axis = along.Normalized,
                Radius = limb.Radius,
                Height = along.Length() + 2f * limb.Radius,
            },
            new Body { IsKinematic = true, Mass = limb.Mass, Interpolates = true, Drag = 0.2f, AngularDrag = stiffness },
            new PlayerHitTarget(),
            new EventDamageHandler());
        (bone.Layer, bone.Tag) = (PhysicsFilter.LayerIndex.CharacterPhysics, "Flesh");
        if (limb.Parent is not { } parent)
            return;

        Joint joint = limb.Hinge is { } bend
            ? new HingeJoint { Axis = Vector3.Right, Limits = bend }
            : new BallJoint { Axis = along.Y == 0f ? Vector3.Up : along, MaxSwing = limb.Ball.Swing, MaxTwist = limb.Ball.Twist };
        joint.ConnectedTo = figure.RequireChild(parent.EndsWith('_') ? parent + side : parent).Require<Body>();
        bone.Add(joint).TakeRestPose();
    }

    private sealed record Limb(
        string Bone, string? Parent, Vector3 From, Vector3 To, float Radius, float Mass,
        (float Swing, float Twist) Ball = default, (float Min, float Max)? Hinge = null);
}
