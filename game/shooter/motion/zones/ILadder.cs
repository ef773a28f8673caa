namespace Vantrel.Shooter;

/// <summary>A ladder, as the climbing states see it. Directions are in world space.</summary>
public interface ILadder
{
    Transform localTransform { get; }

    /// <summary>The ladder's solid shape.</summary>
    Collider? boxCollider { get; }

    /// <summary>The top of the climbing surface, in the ladder's own axes.</summary>
    Vector3 top { get; }

    /// <summary>From one rung to the next.</summary>
    float spacing { get; }

    /// <summary>From the top downwards.</summary>
    float length { get; }

    float width { get; }

    Vector3 worldTop => localTransform.Position + localTransform.DirectionToWorld(top);
    Vector3 up => localTransform.Up;
    Vector3 forward => localTransform.Forward;

    /// <summary>To the ladder's left, which is the right of someone who faces it.</summary>
    Vector3 across => -localTransform.Right;
}
