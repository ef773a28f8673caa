namespace Vantrel.Shooter;

/// <summary>
/// Measures a character's capsule against a water surface: always in the world's y, whichever way up it stands.
/// </summary>
public static class WaterZoneHelpers
{
    /// <summary>The water that a graph parameter points at, if any.</summary>
    public static IWaterZone? ZoneIn(TransformParameter? parameter) => parameter?.value?.Get<IWaterZone>();

    public static Vector3 GetHighestSphereCenter(IMotionController controller) => SphereCenter(controller, highest: true);

    public static Vector3 GetLowestSphereCenter(IMotionController controller) => SphereCenter(controller, highest: false);

    public static float GetHighestPoint(IMotionController controller) =>
        GetHighestSphereCenter(controller).Y + controller.characterController.radius;

    public static float GetLowestPoint(IMotionController controller) =>
        GetLowestSphereCenter(controller).Y - controller.characterController.radius;

    /// <summary>Positive while the top of the capsule is out of the water.</summary>
    public static float CompareHighestToSurface(IMotionController controller, IWaterZone zone) =>
        GetHighestPoint(controller) - zone.SurfaceInfoAtPosition(GetHighestSphereCenter(controller)).height;

    /// <summary>Negative while the bottom of the capsule is under water.</summary>
    public static float CompareLowestToSurface(IMotionController controller, IWaterZone zone) =>
        GetLowestPoint(controller) - zone.SurfaceInfoAtPosition(GetLowestSphereCenter(controller)).height;

    private static Vector3 SphereCenter(IMotionController controller, bool highest)
    {
        var capsule = controller.characterController;
        var head = highest == capsule.up.Y >= 0f;
        return controller.localTransform.Position + capsule.up * (head ? capsule.height - capsule.radius : capsule.radius);
    }
}
