/*
 * Shows the pop-up lane at chosen times after its button is used, and the demo dummies after they
 * have been hit. Watch starts the lane and waits, and the score script then shoots and turns to
 * the readout.
 */
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>The yard's lane of pop-up targets.</summary>
internal static class TargetShots
{
    public static readonly Shot[] All =
    [
        Shot.InLevel(YardScene.Name, "targets second wave", d => Watch(d, seconds: 27.5f)),
        Shot.InLevel(YardScene.Name, "targets third wave", d => Watch(d, seconds: 46f)),
        Shot.InLevel(YardScene.Name, "targets score", d =>
        {
            Watch(d, seconds: 8f);
            // Single throws unless exactly one target is up, so the 8 s above must fall where that
            // is true.
            d.FireAt(Scenes.FindAll<FiringRangeTarget>([]).Single(target => !target.hidden).Transform, Vector3.Up * 0.68f);
            d.LookAt(Scenes.FindFirst<FiringRangeReadout>()!.Transform.Position + Vector3.Left);
            d.Run(0.8f);
        }),
        Shot.InLevel(YardScene.Name, "targets dummies", d =>
        {
            d.WalkFrom(TargetStation.Lane.ToWorld(Vector3.Left * 2f), yaw: 0f, seconds: 0.8f);
            foreach (var dummy in Scenes.FindAll<DemoFacilityTarget>([]))
            {
                // The hits grow with the index: none for 0, two for 1 and four for 2, so the
                // dummies show different damage.
                for (var i = 0; i < dummy.m_TargetIndex * 2; i++)
                    d.FireAt(dummy.Transform, Vector3.Up * 1.3f);
            }
            d.LookAt(Scenes.FindFirst<DemoFacilityTargetDamageTracker>()!.Transform.Position + Vector3.Down);
            d.Run(0.8f);
        }),
    ];

    /// <summary>
    /// The wait is the walk's seconds, which start once Use has returned. The look comes last and
    /// turns the view down the lane.
    /// </summary>
    private static void Watch(Driver d, float seconds)
    {
        d.Use(TargetStation.Button);
        d.WalkFrom(TargetStation.Lane.Origin, yaw: 0f, seconds);
        d.LookAt(TargetStation.Lane.ToWorld(new(0f, 1f, 20f)));
    }
}
