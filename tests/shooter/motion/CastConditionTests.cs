/*
 * Checks the motion graph conditions that look at the surroundings: casts along a vector,
 * lookaheads along the motion, climbable walls and scripted components. Each test places solid
 * boxes around the character, sets up conditions with their parameters, and asks Holds, which
 * initialises a condition and evaluates it against the current state. Output parameters start with
 * values that no hit would give, so a written, an emptied and an untouched output can be told
 * apart.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

using Cast = Vantrel.Shooter.EnhancedCastCondition.CastType;

public sealed class CastConditionTests : StateTest
{
    /// <summary>
    /// A surface normal has length 1, so 9s that remain mean that nothing was written.
    /// </summary>
    private readonly VectorParameter m_Normal = Vector(9, 9, 9);

    // A slab ahead of him: his skin is 0.4 from his axis, and he is 1.8 tall.
    [Theory]
    [InlineData(0.9f, 0f, 0f, true, true, true)]
    [InlineData(1.2f, 0f, 0f, false, true, true)]
    [InlineData(1.5f, 0f, 0f, false, false, false)]
    [InlineData(0.9f, 1.2f, 0f, false, false, true)]
    [InlineData(0.9f, 1.2f, 1f, true, true, true)]
    public void EveryKindCastsItsOwnShape(float away, float from, float height, bool ray, bool sphere, bool capsule)
    {
        // The near face is at the distance away and the lower edge at from - 0.1. With 1.2 the
        // slab begins at 1.1, above a ray or sphere cast at foot height but within the whole
        // capsule.
        Ground.Box(new(0, from + 1.9f, away + 0.5f), new(4, 4, 1));
        // The lookahead kinds cast along the motion and would find nothing for a character at
        // rest.
        Capsule.SetVelocity(Vector3.Forward);
        // Each row keeps the order ray, sphere, capsule, which the expected lists below rely on.
        CastCondition[][] kinds =
        [
            [new RayCastCondition(), new SphereCastCondition(), new CapsuleCastCondition()],
            [new EnhancedRayCastCondition(), new EnhancedSphereCastCondition(), new EnhancedCapsuleCastCondition()],
            [new RayLookaheadCondition(), new SphereLookaheadCondition(), new CapsuleLookaheadCondition()],
            [new EnhancedRayLookaheadCondition(), new EnhancedSphereLookaheadCondition(),
                new EnhancedCapsuleLookaheadCondition()],
        ];

        foreach (var shapes in kinds)
        {
            Array.ForEach(shapes, cast => cast.m_NormalisedHeight = height);
            Assert.Equal([ray, sphere, capsule], shapes.Select(Holds));
            // The same casts with the hit unwanted must give the exact opposite.
            Array.ForEach(shapes, cast => cast.m_DoesHit = false);
            Assert.Equal([!ray, !sphere, !capsule], shapes.Select(Holds));
        }
    }

    // He faces +x, where a wall is 1.3 away.
    [Theory]
    [InlineData(Cast.LocalVector, 0, 1.4f, true)]
    [InlineData(Cast.LocalVector, 0, 1.2f, false)]
    [InlineData(Cast.WorldVector, 0, 1.4f, false)]
    [InlineData(Cast.WorldVector, 1.4f, 0, true)]
    [InlineData(Cast.LocalParameter, 0, 0.5f, true)]
    [InlineData(Cast.LocalParameter, 0, 0.4f, false)]
    [InlineData(Cast.LocalParameterInverse, 0, -1, true)]
    [InlineData(Cast.WorldParameter, 1, 0, true)]
    [InlineData(Cast.WorldParameterInverse, 1, 0, false)]
    [InlineData(Cast.WorldParameterInverse, -1, 0, true)]
    public void AnEnhancedCastReportsItsHitOrEmptiesItsOutputs(Cast type, float x, float z, bool hits)
    {
        var wall = Ground.Box(new(1.8f, 0, 0), new(1, 4, 4));
        Place(default, yaw: 90);
        // His own transform serves as the old value, so the null expected after a miss shows that
        // the output was cleared.
        var (point, thing) = (Vector(9, 9, 9), new TransformParameter { value = m_Motion.Transform });
        var cast = new EnhancedRayCastCondition
        {
            m_CastType = type,
            m_CastVector = new(x, 0, z),
            m_CastVectorParameter = Vector(x, 0, z),
            m_OutputPoint = point,
            m_OutputNormal = m_Normal,
            m_OutputTransform = thing,
        };

        Assert.Equal(hits, Holds(cast));
        AssertNear(hits ? new(1.3f, 0, 0) : default, point.value);
        AssertNear(hits ? Vector3.Left : default, m_Normal.value);
        Assert.Equal(hits ? wall.Transform : null, thing.value);
    }

    // In a room whose walls, floor and ceiling are 2 from his feet, he faces +x, moves at (3, -4, 0) and steers right.
    [Theory]
    [InlineData(LookaheadType.VelocityAllAxes, 0.51f, 1.5f, -2, 0)]
    [InlineData(LookaheadType.VelocityHorizontalPlane, 0.68f, 2, 0, 0)]
    [InlineData(LookaheadType.VelocityVertical, 0.51f, 0, -2, 0)]
    [InlineData(LookaheadType.DirectionAllAxes, 2.55f, 1.5f, -2, 0)]
    [InlineData(LookaheadType.DirectionHorizontalPlane, 2.04f, 2, 0, 0)]
    [InlineData(LookaheadType.DirectionVertical, 2.04f, 0, -2, 0)]
    [InlineData(LookaheadType.InputDirection, 2.04f, 0, 0, -2)]
    public void ALookaheadFollowsWhereHeIsHeading(LookaheadType type, float justEnough, float x, float y, float z)
    {
        foreach (var side in new[] { Vector3.Right, Vector3.Down, Vector3.Back })
            Ground.Box(side * 7, new(10));
        // Facing +x, a step to his right leads along -z, to the box at the back.
        Place(default, yaw: 90);
        var point = Vector(0, 0, 0);
        // Velocity kinds scale the velocity itself: 4 * 0.51 = 2.04 just reaches the floor at 2.
        // Direction kinds scale a unit vector, (0.6, -0.8) here, and so need 2.55 for the same
        // 2.04.
        var cast = new EnhancedRayLookaheadCondition { m_Lookahead = type, m_MultiplyValue = justEnough, m_OutputPoint = point };
        // This has to come before the velocity and the steering are set: without a direction, no
        // type finds anything.
        Assert.False(Holds(new RayLookaheadCondition { m_Lookahead = type, m_DoesHit = false })); // he stands
        Capsule.SetVelocity(new(3, -4, 0));
        Steer(right: 0.5f, forward: 0);

        Assert.True(Holds(cast));
        AssertNear(new(x, y, z), point.value, 0.001f);
        // The reach drops from 2.04 to 1.94, short of 2, which shows that the hit depended on the
        // length.
        cast.m_MultiplyValue *= 0.95f;
        Assert.False(Holds(cast));
    }

    [Theory]
    [InlineData(1.4f, 0.6f, 9f, true, true)]
    [InlineData(1.6f, 0.6f, 9f, false, true)]
    [InlineData(1f, 0.6f, 2.5f, false, true)]
    [InlineData(1f, 0.6f, 2.9f, true, true)]
    [InlineData(1f, 0.7f, 9f, false, false)]
    public void AWallIsClimbableIfHeFitsBeyondItsEdge(float height, float away, float ceiling, bool climbable, bool found)
    {
        // The edge is at the given height and the ceiling's underside at the given ceiling. Over
        // an edge at 1, a ceiling at 2.5 leaves 1.5, too little for his 1.8, while 2.9 leaves 1.9.
        Ground.Box(new(0, height / 2, away + 2), new(4, height, 4));
        Ground.Box(new(0, ceiling + 0.5f, 0), new(9, 1, 9));

        Assert.Equal(climbable, Holds(new ClimbableCondition { m_OutputWallNormal = m_Normal }));
        // A wall that is found but cannot be climbed still gives its normal; with no wall in reach
        // the old value stays, unlike the enhanced casts, which empty theirs.
        AssertNear(found ? Vector3.Back : new(9), m_Normal.value, 0.001f);
    }

    [Theory]
    [InlineData(1f, true)]
    [InlineData(0.4f, false)]
    public void AKnownWallIsClimbableWhereverHeFaces(float normalLength, bool climbable)
    {
        // The wall's face is at x = -0.5, to the side of where he looks, so the stored normal
        // alone can lead the check to it. A normal of length 0.4 is not accepted.
        Ground.Box(new(-2.5f, 0.5f, 0), new(4, 1, 4));

        Assert.Equal(climbable, Holds(new ClimbableCondition
        {
            m_OutputWallNormal = Vector(normalLength, 0, 0),
            m_CheckDirection = ClimbableCondition.CheckDirection.InverseWallNormal,
        }));
    }

    [Theory]
    [InlineData("ready", true)]
    [InlineData("Ready", false)]
    [InlineData("tired", false)]
    public void TheFirstComponentWithTheKeyDecides(string key, bool holds)
    {
        // Two components share the key with opposite answers, so the result shows that the first
        // one counts. Keys are compared with case.
        m_Motion.Object.With(new Answer("tired", false), new Answer("ready", true), new Answer("ready", false));

        Assert.Equal(holds, Holds(new ScriptedComponentCondition { m_Key = key }));
    }

    private bool Holds(MotionGraphCondition condition)
    {
        // Initialising on each call lets a test change a condition's fields and ask again.
        condition.Initialise(m_Motion);
        return condition.CheckCondition(m_Motion.currentState!);
    }

    private sealed class Answer(string name, bool holds) : Component, IScriptedComponentCondition
    {
        public string key => name;

        public bool CheckCondition() => holds;
    }
}
