namespace Vantrel.Survival;

/// <summary>For a mesh that only helps to lay a scene out.</summary>
public sealed class DisableRendererOnStart : Component
{
    protected override void OnFirstFrame() => Require<MeshView>().Enabled = false;
}
