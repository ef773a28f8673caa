/*
 * Checks which targets the blink and grapple modules accept, how they show them, and what they
 * write to the wielder's motion graph. Blink tests go through HoldBlinkAt, which returns with the
 * button still held and the markers up to date; releasing it and running a frame then hands over
 * the trigger. Grapple tests build their tool themselves and read the point and the rope after the
 * press. Since the graph does not act on its values, a test can read them afterwards or change
 * them in its place.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>What the two modules find and hand to the motion graph. This wielder's graph does nothing with it.</summary>
public sealed class BlinkAndGrappleTests : WieldableTest
{
    private readonly BlinkToolModule m_Blink = new() { m_MaxClimbHeight = 1f };

    private MotionGraphContainer Graph => Wielder.motionController!.motionGraph;

    /// <summary>
    /// A ledge marker without a ground marker would give " and ledge", which matches no expected
    /// text.
    /// </summary>
    private string Markers => (m_Blink.m_GroundMarker!.Object.Active ? "ground" : "")
        + (m_Blink.m_LedgeMarker!.Object.Active ? " and ledge" : "");

    [Theory]
    [InlineData(10f, 9f, true)]
    [InlineData(26f, 9f, false)]
    [InlineData(6f, 1.7f, false)]
    [InlineData(6f, 1.95f, true)]
    public void AFloorIsATargetWithinReachAndWithRoomToStand(float distance, float ceiling, bool found)
    {
        // The ceiling covers only z from 5 to 7, so it matters for the target at 6 and not for
        // those at 10 and 26.
        Box(new(-2f, ceiling, 5f), new(2f, ceiling + 0.2f, 7f));
        var tool = HoldBlinkAt(Vector3.Forward * distance);
        Assert.Equal(found ? "ground" : "", Markers);

        tool.PrimaryRelease();
        World.RunFrames();

        Assert.Equal((found, ""), (Graph.GetTriggerProperty("blink")!.PeekTrigger(), Markers));
        // Without a target the vector is never written and stays zero.
        Assert.Equal(found ? distance : 0f, Graph.GetVector("blinkTarget").Z, 0.25f);
    }

    /// <summary>
    /// The top may lie at most m_MaxClimbHeight, here 1, above the aimed point: 6 − 5.2 = 0.8
    /// passes and 6 − 4.8 = 1.2 does not. The yaw limit is the whole angle, half to either side, so
    /// a turn of 50 fails at 90 (45) and passes at 180 (90).
    /// </summary>
    [Theory]
    [InlineData(1.5f, 0.7f, 0f, 0f, 90f, true)]
    [InlineData(6f, 5.2f, 0f, 0f, 90f, true)]
    [InlineData(6f, 4.8f, 0f, 0f, 90f, false)]
    [InlineData(2f, 1.5f, 4f, 0f, 90f, true)]
    [InlineData(2f, 1.5f, 10f, 0f, 90f, false)]
    [InlineData(2f, 1.5f, 0f, 50f, 90f, false)]
    [InlineData(2f, 1.5f, 0f, 50f, 180f, true)]
    public void ALedgeIsATargetJustAboveTheAimOnAnUprightWallThatFacesTheWielder(
        float height, float aimedAt, float lean, float turn, float yawLimit, bool found)
    {
        // The centre is shifted so that the object's origin lies at the foot of the front face.
        // The wall then leans and turns about that edge, and local z = 0 is the face itself.
        var wall = new BoxCollider { Size = new(4f, height, 3f), Center = new(0f, height / 2f, 1.5f) };
        World.Add(new SceneObject("Wall", Vector3.Forward * 10f, new(lean, turn, 0f), components: [wall]));
        m_Blink.m_YawLimit = yawLimit;

        HoldBlinkAt(new(0f, aimedAt, 10f));

        Assert.Equal(found ? "ground and ledge" : "", Markers);
        if (!found)
            return;
        Assert.Equal(height, m_Blink.m_GroundMarker!.Position.Y, 0.05f);
        Assert.Equal(0f, wall.Transform.PointToLocal(m_Blink.m_LedgeMarker!.Position).Z, 0.001f);
        // The ledge marker looks out of the wall, back towards the wielder.
        Assert.True(Vector3.Angle(-wall.Transform.Forward, m_Blink.m_LedgeMarker.Forward) < 0.1f);
    }

    [Theory]
    [InlineData(0.2f, false, true)]
    [InlineData(0.3f, false, false)]
    [InlineData(0.04f, true, false)]
    public void ATargetThatIsLostIsKeptForAMomentUnlessItsWayIsBarred(float seconds, bool barred, bool blinks)
    {
        var tool = HoldBlinkAt(Vector3.Forward * 10f);

        // Shrinking the reach loses the target without moving the aim. It is kept for somewhere
        // between 0.2 and 0.3 seconds.
        m_Blink.maxDistance = 1f;
        if (barred)
            Box(new(-1f, 1f, 4f), new(1f, 2f, 5f));
        // With a box in the way, two steps are enough to lose the target, well within that time.
        World.Run(seconds);
        tool.PrimaryRelease();
        World.RunFrames();

        Assert.Equal(blinks, Graph.GetTriggerProperty("blink")!.PeekTrigger());
    }

    [Fact]
    public void ABlinkThatEndsWithoutSuccessOnlyHidesItsMarkers()
    {
        // The charge needs 50 seconds, so the early release makes the action fail, and the blink
        // with it.
        var tool = HoldBlinkAt(Vector3.Forward * 10f, new ChargeToolAction { m_ChargeDuration = 50f });
        Assert.Equal((Vector3.One * 2f, "ground"), (m_Blink.m_GroundMarker!.LocalScale, Markers));

        tool.PrimaryRelease();
        World.RunFrames();

        Assert.Equal((false, ""), (Graph.GetTriggerProperty("blink")!.PeekTrigger(), Markers));
    }

    /// <summary>
    /// Reach ends between 49 and 51. One matching tag in the list is enough, and a blank entry
    /// accepts a collider with any tag, as the " " row shows on Wood.
    /// </summary>
    [Theory]
    [InlineData(49f, "", true)]
    [InlineData(51f, "", false)]
    [InlineData(9f, "Metal, ,Wood", true)]
    [InlineData(9f, "Metal", false)]
    [InlineData(9f, " ", true)]
    public void AHookHoldsWithinReachOnAnyOfItsTagsOrEndsTheActionAtOnce(float distance, string tags, bool holds)
    {
        Box(new(-9f, 0f, distance), new(9f, 9f, distance + 1f)).Tag = "Wood";
        var (grapple, rope) = (new GrappleToolModule { m_GrappleTags = tags.Split(',') }, new LineView());
        var tool = Held(new WieldableTool { m_PrimaryModules = [grapple] }, grapple, rope);

        tool.PrimaryPress();
        World.RunFrames();

        Assert.Equal((holds, holds), (tool.primaryState != WieldableTool.InputState.None, rope.Enabled));
        Assert.Equal(holds ? distance : 0f, Graph.GetVector("grapplePoint").Z, 0.001f);
    }

    [Fact]
    public void TheRopeComesInWhenTheGraphClearsItsPoint()
    {
        Box(new(-9f, 0f, 5f), new(9f, 9f, 6f));
        var (grapple, rope) = (new GrappleToolModule(), new LineView());
        var tool = Held(new WieldableTool { m_PrimaryModules = [grapple] }, grapple, rope);
        tool.PrimaryPress();
        World.RunFrames(3);

        // A zero point is how the graph says that the pull is over; the test does it here in the
        // graph's place.
        Graph.SetVector("grapplePoint", Vector3.Zero);
        World.RunFrames();

        Assert.Equal((WieldableTool.InputState.None, false), (tool.primaryState, rope.Enabled));
    }

    /// <summary>
    /// Each extra module goes both into the tool's module list and onto its object. Three frames
    /// after the press give the blink time to find its target and place the markers.
    /// </summary>
    private WieldableTool HoldBlinkAt(Vector3 point, params BaseWieldableToolModule[] more)
    {
        (m_Blink.m_GroundMarker, m_Blink.m_LedgeMarker) = (World.Add(new("Ground")).Transform, World.Add(new("Ledge")).Transform);
        var tool = Held(new WieldableTool { m_PrimaryModules = [m_Blink, .. more] }, [m_Blink, .. more]);
        World.LookAt(point);
        tool.PrimaryPress();
        World.RunFrames(3);
        return tool;
    }
}
