namespace Vantrel.Engine;

/// <summary>How agents keep out of each other's way. Flat vectors hold x and z.</summary>
internal static class Avoidance
{
    private const float k_Distance = 2f * WalkerSize.Radius;
    private const float k_LookAhead = 1.2f; // seconds
    private const float k_Notice = 3f; // metres

    /// <summary>Bends a wished velocity away from those that it would run into soon, the more the sooner.</summary>
    public static Vector2 Steer(NavigationAgent agent, Vector2 wish)
    {
        var speed = wish.Length();
        if (speed == 0f)
            return wish;

        var swerve = Vector2.Zero;
        foreach (var other in Navigation.Agents)
        {
            if (OffsetTo(agent, other, k_Notice) is not { } offset)
                continue;
            var closing = wish - Spot.Flatten(other.Velocity);
            var time = Vector2.Dot(offset, closing) / (closing.LengthSquared() + 1e-6f);
            var miss = offset - closing * time;
            if (time is <= 0f or > k_LookAhead || miss.Length() > k_Distance)
                continue;

            // Head on, both turn to their right.
            var away = miss.Length() > 0.05f ? -miss.Normalized : new Vector2(closing.Y, -closing.X).Normalized;
            swerve += away * ((1f - time / k_LookAhead) * (1f - 0.5f * miss.Length() / k_Distance));
        }

        return Vector2.ClampLength(wish + Vector2.ClampLength(swerve * 1.5f, 1f) * speed, speed);
    }

    /// <summary>The step that takes an agent his half of the way out of all those he overlaps.</summary>
    public static Vector2 Separation(NavigationAgent agent)
    {
        var step = Vector2.Zero;
        foreach (var other in Navigation.Agents)
        {
            if (OffsetTo(agent, other, k_Distance) is not { } offset)
                continue;
            var towards = offset == Vector2.Zero ? Chance.InsideCircle() : offset;
            step -= towards.Normalized * ((k_Distance - offset.Length()) / 2f);
        }

        return step;
    }

    private static Vector2? OffsetTo(NavigationAgent agent, NavigationAgent other, float within)
    {
        if (other == agent || other.LastFooting is not { } there || agent.LastFooting is not { } here)
            return null;
        var offset = there.Flat - here.Flat;
        var isOnSameFloor = MathF.Abs(there.Height - here.Height) < WalkerSize.Height;
        return isOnSameFloor && offset.LengthSquared() < within * within ? offset : null;
    }
}
