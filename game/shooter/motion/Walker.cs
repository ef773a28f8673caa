namespace Vantrel.Shooter;

/// <summary>What makes an object a character that walks, sprints, crouches and jumps.</summary>
public static class Walker
{
    public const float Height = 1.8f;
    public const float Radius = 0.4f;
    public const float Mass = 80f;

    /// <summary>Gives a template its capsule, body and two controllers, and returns it.</summary>
    /// <param name="root">Its origin is the character's feet.</param>
    /// <param name="upperBody">Moves down when the character crouches.</param>
    /// <param name="graph">Without one, <see cref="CharacterMotionGraph"/>.</param>
    public static SceneObject Add(SceneObject root, Transform? upperBody = null, MotionGraphContainer? graph = null)
    {
        root.Layer = PhysicsFilter.LayerIndex.CharacterControllers;

        // Loose things give way to the capsule. If it gave way to them, the lightest ball would shove it along.
        var loose = PhysicsFilter.LayerFilter.DynamicProps.AddFilter(PhysicsFilter.LayerFilter.SmallDynamicObjects);
        return root.With(
            new CapsuleCollider { Radius = Radius, Height = Height, Center = new Vector3(0f, Height / 2f, 0f) },
            new Body { IsKinematic = true, Mass = Mass },
            new TolvCharacterController { m_DepenetrationMask = ((PhysicsFilter)Physics.DefaultLayers).RemoveFilter(loose) },
            new MotionController { m_MotionGraph = graph ?? CharacterMotionGraph.Build(), m_UpperBodyRoot = upperBody });
    }
}
