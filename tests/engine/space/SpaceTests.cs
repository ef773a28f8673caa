/*
 * Pins down the engine's maths of space and time: quaternions, vectors, parented transforms,
 * damping, curves and name hashes. The rows and asserts fix the conventions that callers depend
 * on, namely that forward is +z, positive yaw turns right and positive pitch looks down. The tests
 * share no state, and vectors are compared through AssertNear because the results carry rounding
 * errors.
 */
namespace Vantrel.Tests;

public sealed class SpaceTests
{
    /// <summary>
    /// Angles read back lie between 0 and 360, so -90 returns as 270 and -30 as 330. In the third
    /// row a pitch of -30 lifts forward to (0, 0.5, 0.866), and the yaw of 180 then flips z.
    /// </summary>
    [Theory]
    //          pitch yaw roll  forward becomes   read back as
    [InlineData(0, 90, 0, 1, 0, 0, 0, 90, 0)]
    [InlineData(0, -90, 30, -1, 0, 0, 0, 270, 30)]
    [InlineData(-30, 180, 0, 0, 0.5f, -0.8660f, 330, 180, 0)]
    [InlineData(90, 40, 0, 0, -1, 0, 90, 40, 0)]
    public void YawTurnsRightAndPitchDown(float pitch, float yaw, float roll, float x, float y, float z, float readX, float readY,
        float readZ)
    {
        var rotation = Quaternion.FromAngles(pitch, yaw, roll);

        AssertNear(new(x, y, z), rotation * Vector3.Forward);
        AssertNear(new(readX, readY, readZ), rotation.Angles);
        // Forward and up together must be enough to rebuild the turn, even in the last row, where
        // forward points straight down.
        Assert.Equal(0f, Quaternion.Angle(rotation, Quaternion.Looking(rotation * Vector3.Forward, rotation * Vector3.Up)),
            0.01f);
    }

    [Fact]
    public void AChildFollowsItsParentAndKeepsItsPoseWhenItLeaves()
    {
        var child = new SceneObject("Child", at: Vector3.Forward).Transform;
        var parent = new SceneObject("Parent", angles: new(0, 90, 0), scale: new(2), children: [child.Object]).Transform;
        // The parent doubles (0, 0, 1) to (0, 0, 2), and its yaw of 90 swings that to (2, 0, 0).
        AssertNear(new(2, 0, 0), child.Position);

        parent.Position = Vector3.Up;
        AssertNear(Vector3.Forward, parent.PointToLocal(child.Position));
        child.SetParent(null);

        // Without a parent, local values are world values, so the parent's lift, turn and scale
        // must now be in the child's own.
        AssertNear(new(2, 1, 0), child.LocalPosition);
        AssertNear(Vector3.Right, child.Forward);
        AssertNear(new(2), child.LocalScale);
    }

    [Fact]
    public void OppositeAndZeroDirectionsGiveSoundTurns()
    {
        // Opposite vectors have a zero cross product, which gives no axis to turn about, so one
        // has to be chosen.
        AssertNear(Vector3.Down, Quaternion.Between(Vector3.Up, Vector3.Down) * Vector3.Up);
        Assert.Equal(Quaternion.Identity, Quaternion.Looking(Vector3.Zero));
        Assert.Equal(30f, Vector3.Angle(Vector3.Forward, Vector3.RotateTowards(Vector3.Forward, Vector3.Back, 30f)), 0.01f);
        Assert.Equal(-90f, Vector3.SignedAngle(Vector3.Forward, Vector3.Left, Vector3.Up), 0.01f);
    }

    [Fact]
    public void SmoothDampKeepsItsSpeedLimitAndNeverPassesItsTarget()
    {
        var (value, velocity) = (0f, 0f);
        for (var i = 0; i < 200; i++)
        {
            var next = Maths.SmoothDamp(value, 5f, ref velocity, smoothTime: 0.1f, maxSpeed: 2f, dt: 0.02f);
            // A step may cover 2 x 0.02 = 0.04; the 2.01 leaves room for rounding. The lower bound
            // also forbids moving backwards.
            Assert.InRange(next, value, MathF.Min(5f, value + 2.01f * 0.02f));
            value = next;
        }
        Assert.Equal(5f, value, 1e-3f);
    }

    /// <summary>
    /// Time 2 still gives the last key's 4 and does not wrap to 0, while 5 wraps to 1, halfway,
    /// which gives 2.
    /// </summary>
    [Theory]
    [InlineData(-1f, 0f)]
    [InlineData(0.5f, 0.625f)] // 4 x (3t² - 2t³) at a quarter
    [InlineData(2f, 4f)]
    [InlineData(5f, 2f)]
    public void ACurveIsConstantBeforeAndRepeatsAfter(float time, float value) =>
        Assert.Equal(value, new Curve(new(0, 0), new(2, 4)) { After = CurveEnd.Repeat }.Evaluate(time), 1e-5f);

    [Fact]
    public void NamesHashAsFnv1a() => Assert.Equal(unchecked((int)0xBF9CF968), NameHash.Of("foobar"));

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual}");
}
