/*
 * Checks how a Camera turns points into viewport, screen and clip space and back, how the main
 * camera is found, and which boxes a Sight aimed from it can see. The constructor runs before each
 * test and places one camera at height 1 with a 90 degree view. The expected numbers rest on that
 * setup and on a window twice as wide as high.
 */
namespace Vantrel.Tests;

public sealed class CameraTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly Camera m_Camera = new() { FieldOfView = 90f };

    public CameraTests()
    {
        // With 90 degrees from top to bottom and a 2:1 window, the view at depth d reaches d up
        // and down and 2d to each side.
        Device.SetWindowSize(200, 100);
        m_World.Add(m_Camera, at: new(0f, 1f, 0f));
    }

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void PointsGoBetweenWorldViewportAndScreen()
    {
        // The turn makes world X the camera's forward. At depth 2 the view reaches 4 to the side
        // and 2 up, so a point 4 right and 1 up lands at viewport (1, 0.75), or pixel (200, 75).
        // The third number stays the depth in world units, which ScreenToWorld needs to find the
        // point again.
        m_Camera.Transform.Angles = new(0f, 90f, 0f);
        var point = new Vector3(2f, 2f, -4f); // 2 ahead, 1 up, 4 to the right

        Assert.True(Vector3.Distance(new(1f, 0.75f, 2f), m_Camera.WorldToViewport(point)) < 1e-4f);
        Assert.True(Vector3.Distance(new(200f, 75f, 2f), m_Camera.WorldToScreen(point)) < 1e-3f);
        Assert.True(Vector3.Distance(point, m_Camera.ScreenToWorld(new(200f, 75f, 2f))) < 1e-4f);
        Assert.True(Vector3.Angle(point - m_Camera.Transform.Position, m_Camera.ScreenRay(new(200f, 75f)).Direction) < 0.05f);
    }

    [Fact]
    public void APointInHandAndItsPlaceInTheWorldAreDrawnAtTheSameSpot()
    {
        static Vector2 Spot(Vector3 point, Matrix4x4 toClip) =>
            Vector4.Transform(point, toClip) is var clip ? clip.AsVector2() / clip.W : default;
        var muzzle = new Vector3(0.2f, 0.9f, 0.8f);
        var inHand = Spot(muzzle, m_Camera.WorldToClip(inHand: true));

        // The point lies right of and below the camera, so its clip position must too. This also
        // rules out two equal but meaningless results in the comparison that follows.
        Assert.True(inHand is { X: > 0f, Y: < 0f });
        Assert.True(Vector2.Distance(inHand, Spot(m_Camera.HandToWorld(muzzle), m_Camera.WorldToClip(inHand: false))) < 1e-5f);
    }

    /// <summary>
    /// Both conditions count: an enabled camera without the tag isn't found, nor is a tagged one
    /// that is switched off.
    /// </summary>
    [Fact]
    public void TheMainCameraIsTaggedAndSwitchedOn()
    {
        Assert.Null(Camera.Main);
        m_Camera.Object.Tag = Camera.MainTag;
        Assert.Same(m_Camera, Camera.Main);
        m_Camera.Enabled = false;
        Assert.Null(Camera.Main);
    }

    /// <summary>
    /// The wall reaches x = 2 at depth 5, so its shadow ends at x = 4 at depth 10, and a box
    /// centred there sticks out by half. At depth 10 the view ends at x = 20: the box at 20.9 has
    /// its centre outside but still reaches in, while the one at 23 doesn't.
    /// </summary>
    [Theory]
    [InlineData(0f, 3f, true)] // before the wall
    [InlineData(0f, 5f, true)] // in it
    [InlineData(0f, 10f, false)] // behind it
    [InlineData(4f, 10f, true)] // looks out beside it
    [InlineData(0f, -3f, false)] // behind the camera
    [InlineData(20.9f, 10f, true)] // reaches into the view
    [InlineData(23f, 10f, false)]
    public void ABoxIsSeenUnlessOutOfViewOrWhollyBehindABlocker(float x, float z, bool seen)
    {
        m_World.Add(new ViewBlocker { Size = new(4f, 4f) }, at: new(0f, 1f, 5f));
        var sight = new Sight();
        sight.Aim(m_Camera);
        Assert.Equal(seen, sight.Sees(Bounds.Around(new(x, 1f, z), Vector3.One)));
    }
}
