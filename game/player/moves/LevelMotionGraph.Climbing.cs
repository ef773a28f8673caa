/*
 * Adds ladders, the mantle over an edge, the run up a wall and the run along one to the motion
 * graph. Complete calls AddLadder for each ladder parameter, then AddWallMoves, which ends with
 * AddWallRun. The wall moves share the vector "wallNormal": a cast or climbable check in a
 * transition writes it, the conditions listed after it read it, and the state that follows works
 * with it. So a condition that reads the normal has to stay behind the one that writes it.
 */
using Vantrel.Shooter;

namespace Vantrel.Player;

// Ladders and walls.
internal sealed partial class LevelMotionGraph
{
    private const float k_WallRunReach = 0.7f; // from his axis

    private VectorParameter WallNormal => Named<VectorParameter>("wallNormal");

    // A ladder state that is not active is always completed, so its way out asks the parameter.
    private void AddLadder(string name, LadderState climb, string parameter, MotionGraph swim)
    {
        // A transform in this parameter is what puts him on the ladder, so it is emptied on exit.
        // One left behind would take him straight back from the ground or the air.
        var ladder = climb.m_TransformParameter = Named<TransformParameter>(parameter);
        var rungs = new LadderAudioBehaviour { m_AudioData = BodySounds.Rungs, m_LadderTransform = ladder };
        Add(m_Graph.rootNode, name, climb, [rungs, .. HandsBusy(), EmptiedOnExit(ladder)]);

        var held = new TransformCondition { m_Property = ladder };
        FromGroundAndAir(climb, held);
        swim.Connect(climb, held);
        climb.Connect(m_Air, new TransformCondition { m_Property = ladder, m_IsNull = true });
        // Entered fails at the moment of arrival, so a jump that is still triggered cannot carry
        // him through the ladder in the same search.
        climb.Connect(m_Jump, Triggered("jump"), Entered());
        EndOnTeleport(climb);
    }

    private void AddWallMoves(MotionGraph swim)
    {
        // Move already leads to "Air" on completion. The way added below is a second one, for a
        // mantle that finds level ground sooner.
        var mantle = Move("Mantle", new MantleState { m_WallNormal = WallNormal }, Sound(BodySounds.Mantles),
            new CameraKickSpringBehaviour { m_RotationKick = new(5f, 0f, 2f), m_PositionKick = Vector3.Down * 0.05f });
        // Who comes over the edge fast is a hand's breadth above it, and the state would let him sink there slowly.
        mantle.Connect(m_Air, new GroundContactCondition(), NormalRise(ComparisonType.GreaterThan, 0.98f));

        var forward = new InputVectorCondition { m_Compare = InputVectorCondition.InputComponent.InputY };
        // From the air he has to push forward. Out of the water a jump takes the place of that,
        // and the edge may be higher, 1.8 instead of 1.5.
        m_Air.Connect(mantle, [forward, .. Ledge(height: 1.5f)]);
        swim.Connect(mantle, [Triggered("jump"), .. Ledge(height: 1.8f)]);

        var climb = Add(m_Graph.rootNode, "WallClimb",
            new VerticalWallRunState { m_WallNormal = WallNormal, m_MaxBoostSpeed = 5f }, StepsOnWall(stride: 0.9f));
        // The capsule cast writes the normal that Upright and FacesWall read, so it stands before
        // them. FacesWall wants at least 135 degrees between his look and the normal. Head on is
        // 180, so he may look up to 45 degrees past the wall's face.
        m_Air.Connect(climb, Is("sprintHold", true), Faster(VelocityCondition.VelocityType.VerticalVelocity, 0f),
            WallAtFeet(reach: 0.1f),
            new EnhancedCapsuleCastCondition { m_CastVector = Vector3.Forward * 0.05f, m_OutputNormal = WallNormal }, Upright(),
            FacesWall());
        // Added with Add, not Move, so the climb needs its own way out. It is tested before the
        // mantle, but no edge is lost: "Air" leads to the mantle on the same conditions.
        climb.Connect(m_Air, new CompletedCondition());
        climb.Connect(mantle, [forward, .. Ledge(height: 1.5f)]);

        AddWallRun();
    }

    private void AddWallRun()
    {
        // The lean follows the wall's normal, so one behaviour serves walls on either side.
        var lean = new BodyTiltBehaviour
        {
            m_TiltMode = BodyTiltBehaviour.TiltMode.WorldSpace,
            m_DirectionVector = WallNormal,
            m_TiltAngle = 10f,
            m_VelocityBased = false,
        };
        var run = Move("WallRun", new WallRunState { m_WallNormal = WallNormal }, [lean, .. StepsOnWall(stride: 2f)]);
        var pushOff = Move("WallJump", new PushOffState { m_PushDirection = WallNormal, m_PushUpAngle = 45f, m_PushSpeed = 6f },
            new CameraJiggleSpringBehaviour(), Sound(BodySounds.Jumps));

        // Each side needs its own transition, as both rays write the same normal. The left is
        // tested first, and if it leads to the run, the right ray no longer gets the chance to
        // miss and wipe the normal.
        foreach (var side in new[] { Vector3.Left, Vector3.Right })
        {
            var wall = new EnhancedRayCastCondition
            {
                m_NormalisedHeight = 0.25f, // where the run itself looks for it
                m_CastVector = side * k_WallRunReach,
                m_OutputNormal = WallNormal,
            };
            // He must have been in the air for 0.2 seconds, so a hop beside a wall does not become
            // a run at once. The ray comes late because it is a cast, but before Upright, which
            // reads its normal.
            m_Air.Connect(run, After(0.2f), Is("sprintHold", true), Faster(VelocityCondition.VelocityType.HorizontalSpeed, 5f),
                wall, Upright());
        }

        // Tested before the two below, so a jump wins over touching the ground or letting go of
        // the sprint in the same frame.
        run.Connect(pushOff, Triggered("jump"));
        run.Connect(m_Ground, Grounded());
        run.Connect(m_Air, Is("sprintHold", false));
    }

    /// <summary>
    /// The climbable check has to come before Upright, which tests the normal it puts out.
    /// </summary>
    private MotionGraphCondition[] Ledge(float height) =>
    [
        WallAtFeet(reach: 0.25f),
        new ClimbableCondition { m_OutputWallNormal = WallNormal, m_MaxClimbHeight = height },
        Upright(),
    ];

    /// <summary>The states feel for the wall with the feet. At a roof's edge they would end at once, and begin again.</summary>
    private static SphereCastCondition WallAtFeet(float reach) => new() { m_CastVector = Vector3.Forward * reach };

    /// <summary>A steep slope is no wall.</summary>
    private VectorCondition Upright() => NormalRise(ComparisonType.LessThan, 0.2f);

    /// <summary>Who looks along the wall wants to run.</summary>
    private DirectionCondition FacesWall() => new() { m_VectorParameter = WallNormal, m_Angle = 180f - 45f, m_LessThan = false };

    /// <summary>
    /// The y of a normal is the cosine of the slope: more than 0.98 is ground within about 11
    /// degrees of level, less than 0.2 a wall steeper than about 78. A wiped normal has a y of 0
    /// and passes for a wall too, so Upright proves nothing without the cast or check before it.
    /// </summary>
    private VectorCondition NormalRise(ComparisonType comparison, float y) => new()
    {
        m_Property = WallNormal,
        m_What = VectorCondition.VectorComponent.y,
        m_ComparisonType = comparison,
        m_CompareValue = y,
    };

    private static VelocityCondition Faster(VelocityCondition.VelocityType measure, float speed) =>
        new() { m_VelocityType = measure, m_CompareValue = speed };

    /// <summary>
    /// The surface is probed against the normal, into the wall, so the steps sound of the wall and
    /// not of what lies below him.
    /// </summary>
    private MotionGraphBehaviour[] StepsOnWall(float stride) =>
    [
        new TrackStepsBehaviour { m_StrideLength = stride },
        new SurfaceFootstepAudioBehaviour
        {
            m_AudioData = BodySounds.Running,
            m_CastDirection = SurfaceProbeBehaviour.Direction.WorldParameterInverse,
            m_VectorParameter = WallNormal,
        },
    ];
}
