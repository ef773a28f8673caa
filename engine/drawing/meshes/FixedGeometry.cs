namespace Vantrel.Engine;

/// <summary>Makes many small fixed meshes cheap to draw.</summary>
public static class FixedGeometry
{
    /// <summary>
    /// Replaces the fixed mesh views at and below <paramref name="root"/> by at most two: what casts a shadow and what does not.
    /// Their objects and colliders stay.
    /// </summary>
    public static SceneObject Merge(SceneObject root)
    {
        var views = root.GetAllInChildren<MeshView>([]).Where(view => view is { IsFixed: true, Enabled: true, Mesh.Skin: null });
        foreach (var group in views.ToLookup(view => view.CastsShadow))
        {
            var builder = new MeshBuilder();
            foreach (var view in group)
            {
                builder.Add(view.Mesh!, view.Transform.LocalToWorld * root.Transform.WorldToLocal, view.Material);
                (view.Enabled, view.Mesh) = (false, null);
            }
            root.Add(new MeshView { Mesh = builder.Build(), IsFixed = true, CastsShadow = group.Key });
        }
        return root;
    }
}
