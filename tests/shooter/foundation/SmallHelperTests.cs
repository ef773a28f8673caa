/*
 * Exercises small helpers of the shooter one at a time: numbered constants, vector and rotation
 * helpers, debug markers, moving water, a floor sign and the time scale. The value tests call the
 * helper and compare at once. The others build a TestWorld, act in it, run frames or seconds where
 * the result needs time, and dispose it on leaving.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class SmallHelperTests
{
    /// <summary>
    /// 29 is a known number, while 30 and -1 are not. The cast turns those two into Undefined; the
    /// constructor keeps the raw number, which ToString then prints as digits.
    /// </summary>
    [Theory]
    [InlineData(29, "Lockpick", "Lockpick")]
    [InlineData(30, "Undefined", "30")]
    [InlineData(-1, "Undefined", "-1")]
    public void ConvertingToAConstantChecksTheRangeAndConstructingDoesNot(int id, string converted, string constructed)
    {
        Assert.Equal(converted, ((FpsInventoryKey)id).ToString());
        Assert.Equal(constructed, new FpsInventoryKey(id).ToString());
    }

    [Fact]
    public void AConstantEqualsItsNumberAndHasAName()
    {
        FpsSurfaceMaterial wood = FpsSurfaceMaterial.Wood;

        Assert.True(wood == 6 && wood.Equals((byte)6) && !wood.Equals((byte)7) && !wood.Equals(null));
        // The last name must sit at count - 1, so a constant added without its name, or the
        // reverse, fails here.
        Assert.Equal((FpsSurfaceMaterial.count, "PaintTin"), (FpsSurfaceMaterial.names.Length, FpsSurfaceMaterial.names[^1]));
        Assert.Equal("Default", ((SaveMode)5).ToString());
    }

    [Fact]
    public void VectorsAreSeenFromAboveAndRotationsScaled()
    {
        // Dropping the height 9 leaves (3, 4) of length 5, hence (0.6, 0.8). A purely vertical
        // vector leaves length zero and must give zero, not NaN.
        Assert.Equal(new Vector2(0.6f, 0.8f), new Vector3(3f, 9f, 4f).TopDownDirection());
        Assert.Equal(Vector2.Zero, new Vector3(0f, 5f, 0f).TopDownDirection());
        Assert.Equal(45f, Quaternion.FromAngles(0f, 90f, 0f).ScaleRotation(0.5f).Angles.Y, 0.01f);
    }

    [Fact]
    public void MarkersAreDrawnForOneFrame()
    {
        using var world = new TestWorld();
        var view = world.Add(new DebugLines());

        DebugGeo.DrawCubeMarker(Vector3.Zero, size: 2f);
        // A cube has twelve edges, here of length 2. Distinct keeps an edge that is drawn twice
        // from counting twice.
        Assert.Equal(12, view.Lines.Distinct().Count(line => Vector3.Distance(line.From, line.To) == 2f));
        world.RunFrames();
        DebugGeo.DrawSphereMarker(Vector3.One, radius: 3f);
        Assert.Equal(48, view.Lines.Count);
        Assert.All(view.Lines, line => Assert.Equal(3f, Vector3.Distance(line.To, Vector3.One), 0.01f));
        world.RunFrames();
        DebugGeo.DrawArrowMarker2D(Vector3.Zero, Vector3.Right, size: 2f);
        Assert.Equal(2f, view.Lines.Max(line => line.To.X), 0.001f);
    }

    /// <summary>
    /// The water starts to sink after two seconds: at 4.5 it is 2.5 seconds into a move of 5, so
    /// halfway to -10. With duration 0 it jumps between 1.9 and 2.1.
    /// </summary>
    [Theory]
    [InlineData(5f, 2f, 0f)]
    [InlineData(5f, 4.5f, -5f)]
    [InlineData(5f, 11f, -10f)]
    [InlineData(5f, 16f, 0f)]
    [InlineData(0f, 1.9f, 0f)]
    [InlineData(0f, 2.1f, -10f)]
    public void WaterRestsAndMovesBelowItsParentWithOrWithoutABody(float moveDuration, float seconds, float offset)
    {
        using var world = new TestWorld { FrameTime = 0.02f };
        var plain = new SceneObject("Plain", components: [new WaterZoneMover { m_MoveDuration = moveDuration }]);
        var withBody = plain.Copy().With(new Body { IsKinematic = true });
        // The parent stands at height 100, so a mover that took its offsets for world heights
        // would fail.
        world.Add(new SceneObject("Basin", new Vector3(0f, 100f, 0f), children: [plain, withBody]));

        world.Run(seconds);

        Assert.Equal(100f + offset, plain.Transform.Position.Y, 0.05f);
        Assert.Equal(100f + offset, withBody.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void TheElevatorCountsItsFloorsFromOne()
    {
        using var world = new TestWorld();
        var sign = world.Add(Kit.Widgets.Canvas("Sign", [Kit.Widgets.TagLabel("Floor", "", Kit.Widgets.Centered(200f, 50f))]));
        var readout = sign.Add(new DoorsDemoElevatorReadout());

        readout.OnFloorChange(0);

        Assert.Equal("Floor: 1", sign.RequireInChildren<UiText>().Text);
    }

    [Fact]
    public void TimeIsSlowedWithinLimitsAndResumesAtTheSpeedItWasFrozenAt()
    {
        using var world = new TestWorld();
        var told = new List<float>();
        TolvaneTimeScale.onTimeScaleChanged += told.Add;

        foreach (var scale in new[] { 0f, 25f, 0.5f, 0.5f })
            TolvaneTimeScale.timeScale = scale;
        // The second freeze must not store the frozen speed as the one to return to; one resume
        // then brings back 0.5.
        TolvaneTimeScale.FreezeTime();
        TolvaneTimeScale.FreezeTime();
        Assert.True(TolvaneTimeScale.isPaused);
        TolvaneTimeScale.ResumeTime();

        Assert.Equal(0.5f, Clock.Scale);
        // 0 is raised to 0.001 and 25 lowered to 10. Setting 0.5 again tells nobody, and neither
        // does freezing or resuming.
        Assert.Equal([0.001f, 10f, 0.5f], told);
    }
}
