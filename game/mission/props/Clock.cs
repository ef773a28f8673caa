// The props have a namespace of their own, or this class would hide the engine's clock from the whole mission.
namespace Vantrel.Mission.Props;

/// <summary>A wall clock that shows the device's time. Its hands point at 12 when they are not turned.</summary>
public sealed class Clock : Component
{
    private const float hoursToDegrees = 30f, minutesToDegrees = 6f, secondsToDegrees = 6f;

    internal Transform hours = null!, minutes = null!, seconds = null!;

    /// <summary>Whether the hands glide; otherwise they step.</summary>
    internal bool analog = true;

    protected override void OnFrame(float dt)
    {
        var time = Engine.Clock.Now.TimeOfDay;
        Turn(hours, (analog ? time.TotalHours : time.Hours) * hoursToDegrees);
        Turn(minutes, (analog ? time.TotalMinutes : time.Minutes) * minutesToDegrees);
        Turn(seconds, (analog ? time.TotalSeconds : time.Seconds) * secondsToDegrees);
    }

    private static void Turn(Transform hand, double degrees) => hand.LocalAngles = new Vector3(0f, 0f, (float)(degrees % 360d));
}
