/*
 * Checks how PoseHandler blends a transform towards a pose, and that a half-done blend can be
 * saved and taken up by another handler. No component drives the handler here, so Advance moves
 * the clock and calls UpdatePose itself, at 0.05 s a frame.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class PoseHandlerTests : IDisposable
{
    private readonly TestWorld m_World = new() { FrameTime = 0.05f };
    private readonly Transform m_Posed = new SceneObject("Posed").Transform;

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// Without given transitions the curve eases in and out: 5 frames are a quarter of the second,
    /// and 2 * 0.25 * 0.25 = 0.125. The linear row gives 0.25 for the same time. In the last row
    /// one frame outlasts the whole blend, which must stop at 1.
    /// </summary>
    [Theory]
    [InlineData(1f, 5, false, 0.125f)]
    [InlineData(1f, 10, false, 0.5f)]
    [InlineData(1f, 30, false, 1f)]
    [InlineData(1f, 5, true, 0.25f)]
    [InlineData(0.0005f, 1, false, 1f)]
    public void APoseIsBlendedAlongItsCurve(float duration, int frames, bool linear, float share)
    {
        var pose = new PoseHandler(m_Posed);
        pose.SetPose(Vector3.Right, linear ? PoseTransitions.PositionLerp : null,
            Quaternion.FromAngles(0f, 80f, 0f), linear ? PoseTransitions.RotationSlerp : null, duration);

        Advance(pose, frames);

        Assert.Equal(share, m_Posed.LocalPosition.X, 0.001f);
        Assert.Equal(80f * share, m_Posed.LocalAngles.Y, 0.1f);
    }

    [Fact]
    public void ALoadedBlendGoesOnAndDisablingEndsIt()
    {
        var saved = new PoseHandler(new SceneObject("Other").Transform);
        saved.SetPose(Vector3.Right, Quaternion.Identity, 1f);
        Advance(saved, 10);
        var pose = new PoseHandler(m_Posed, Vector3.Up, Quaternion.Identity);

        pose.ReadProperties(SaveData.Write(saved.WriteProperties));
        Assert.Equal(0.5f, m_Posed.LocalPosition.X, 0.001f);
        // Five more frames make 0.75 s in all, so the eased share is 1 - 2 * 0.25 * 0.25 = 0.875.
        Advance(pose, 5);
        Assert.Equal(0.875f, m_Posed.LocalPosition.X, 0.001f);
        pose.OnDisable();
        Assert.Equal(Vector3.Right, m_Posed.LocalPosition);
        // The reset goes to the pose given to the constructor, not to the loaded one.
        pose.ResetInstant();
        Assert.Equal(Vector3.Up, m_Posed.LocalPosition);
    }

    private void Advance(PoseHandler pose, int frames)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            m_World.RunFrames();
            pose.UpdatePose();
        }
    }
}
