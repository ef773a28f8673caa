namespace Vantrel.App;

/// <summary>Moves a repeating picture sideways by its own width each second.</summary>
public sealed class Scrol : Component
{
    internal float speed = 0.3f; // despite its name, the offset so far
    internal UiImage scrollMaterial = null!;

    protected override void OnFrame(float dt) => scrollMaterial.TextureOffset = new(-(speed += dt), 0f);
}
