namespace Vantrel.Engine;

/// <summary>The enabled components that make up the 3D picture. They enter and leave by themselves.</summary>
internal static class Stage
{
    public static readonly List<Camera> Cameras = [];
    public static readonly List<Lighting> Lightings = [];
    public static readonly HashSet<PointLight> Lights = [];
    public static readonly HashSet<MeshView> Meshes = [];
    public static readonly HashSet<EffectView> Effects = [];
    public static readonly HashSet<ViewBlocker> Blockers = [];
    public static readonly HashSet<ConesAndLenses> Announcements = [];

    public static void Reset()
    {
        Cameras.Clear();
        Lightings.Clear();
        Lights.Clear();
        Meshes.Clear();
        Effects.Clear();
        Blockers.Clear();
        Announcements.Clear();
    }
}
