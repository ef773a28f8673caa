namespace Vantrel.Survival;

/// <summary>Four ticks around the middle of the screen, which jump apart at a shot and close in again.</summary>
public sealed class ReticleAnimation : Component
{
    public static bool shot;

    public UiImage top = null!, bottom = null!, left = null!, right = null!;

    /// <summary>Their distance from the middle at rest, and right after a shot.</summary>
    public float startPosValue = 40f, shiftAmount;

    public float coolSpeed;

    protected override void OnFrame(float dt)
    {
        Move(top, Vector2.UnitY);
        Move(bottom, -Vector2.UnitY);
        Move(left, -Vector2.UnitX);
        Move(right, Vector2.UnitX);
        shot = false;
    }

    protected override void OnDestroyed() => shot = false;

    private void Move(UiImage tick, Vector2 outwards)
    {
        var at = tick.UiRect.AnchoredPosition;
        var rest = at + outwards * (startPosValue - Vector2.Dot(at, outwards));
        tick.UiRect.AnchoredPosition = shot ? outwards * shiftAmount : Vector2.LerpClamped(at, rest, Clock.FrameTime * coolSpeed);
    }
}
