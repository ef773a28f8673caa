using Vantrel.Player;

namespace Vantrel.Mission;

/// <summary>
/// Reads a floor's mesh in the background, and lets it go while the player is a metre or more above this object.
/// </summary>
public sealed class LoadMatAndMesh : Component
{
    private const float k_LookUpDelay = 1f;

    /// <summary>Names of models; the first is the one that is streamed.</summary>
    internal string[] assetReferences = [];

    internal MeshView mesh = null!;
    internal bool heightOn = true;
    internal int distance;

    private Transform? player;
    private bool m_IsLoading;
    private bool m_IsWanted;

    public bool isLoaded { get; private set; }

    /// <summary>Starts to load one of the references, unless a load is running.</summary>
    public void Spawn(int index)
    {
        m_IsWanted = true;
        if (!m_IsLoading)
            StartRoutine(Load(assetReferences[index]));
    }

    /// <summary>During a load, this takes effect when it ends.</summary>
    public void ReleaseObject() => (mesh.Mesh, isLoaded, m_IsWanted) = (null, false, false);

    protected override void OnCreated() => Spawn(0);

    protected override void OnFirstFrame() => Every(k_LookUpDelay, FindPlayer, first: k_LookUpDelay);

    protected override void OnFrame(float dt)
    {
        if (!player.Exists())
            return;
        if (!heightOn)
            Log.Info($"Distance from enemy : {Vector3.Distance(player.Position, Transform.Position)} {distance}");
        else if (player.Position.Y - Transform.Position.Y >= 1f)
            ReleaseObject();
        else if (!isLoaded)
            Spawn(0);
    }

    private void FindPlayer()
    {
        if (!player.Exists() || !player.Object.IsActiveInScene)
            player = Scenes.FindByTag(PlayerTemplate.Tag)?.Transform;
    }

    private IEnumerator<Wait> Load(string model)
    {
        m_IsLoading = true;
        var reading = ModelFile.ReadInBackground(model);
        yield return Wait.For(reading);
        var loaded = reading.Result.Mesh; // a damaged file throws here, once: the load then never counts as ended
        m_IsLoading = false;
        if (m_IsWanted)
            (mesh.Mesh, isLoaded) = (loaded, true);
    }
}
