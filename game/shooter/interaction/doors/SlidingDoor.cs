/*
 * Slides sections between their closed places and those places plus an offset. OnCreated records
 * the closed places, from which Pose works out the positions whenever normalisedOpen is set.
 */
namespace Vantrel.Shooter;

/// <summary>A door whose sections slide aside together.</summary>
public sealed class SlidingDoor : SwingingDoor
{
    internal Curve m_AnimationCurve = Curve.Eased(0f, 0f, 1f, 1f);
    internal DoorSection[] m_Sections = [];

    protected override void Pose(float opening)
    {
        // Closed skips the curve, so the sections return exactly to their recorded places even if
        // the curve does not start at 0.
        var weight = opening == 0f ? 0f : Maths.Clamp01(m_AnimationCurve.Evaluate(opening));
        foreach (var section in m_Sections)
            section.transform.OrNone()?.LocalPosition = section.originalPosition + weight * section.offset;
    }

    protected override void OnOpen(bool reverse)
    {
        base.OnOpen(reverse);
        Play(m_AudioOpen);
    }

    protected override void OnClose()
    {
        base.OnClose();
        Play(m_AudioClose);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // DoorSection is a struct, so it takes a ref to write into the array's own elements.
        foreach (ref var section in m_Sections.AsSpan())
            section.originalPosition = section.transform?.LocalPosition ?? Vector3.Zero;
    }

    /// <summary>A moving part, and its way from closed to open in its parent's axes.</summary>
    public record struct DoorSection(Transform? transform, Vector3 offset)
    {
        public Vector3 originalPosition { get; internal set; }
    }
}
