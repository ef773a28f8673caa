namespace Vantrel.Shooter;

/// <summary>Moves the head in a figure of eight while the character walks.</summary>
public class HeadBob() : IntervalBob(BobCurves.Wave, horizontalRange: 0.01f)
{
    protected override (float Seconds, float Share) Fade => (1f, 0.05f);
}
